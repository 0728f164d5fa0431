import { rouletteGetPrizeItem } from '../../../activities/roulette/RouletteGetPrizeItem';
import { RouletteView } from '../../../activities/roulette/RouletteView';
import { Wheel } from '../../../activities/roulette/Wheel';
import { Button, Node, type Prefab, RichText, Skeleton } from '../../../engine';
import { button, COLOR, frame, picture, text, title } from '../../../kit';
import { longList } from '../../../shell/lists/LongList';
import { spinner } from '../../../shell/loading/spinner';
import { TransparentCover } from '../../../shell/windows/TransparentCover';
import { windowPrefab } from '../../../shell/windows/windowPrefab';

const WHEEL = { x: -202, y: -26 };
const RIGHT = { x: 225, width: 366 };
const WINNERS = { y: 111, height: 182 };
const RULE = { y: -30, step: 84, height: 76 };
const BUTTON_WIDTH = 104;
const ON_GLAZE = { color: COLOR.white, outline: 0x7a2a10 };

function wheelNode(): Wheel {
  const disc = picture('wheel/disc', { name: 'rouletteNode' }).node;
  // turns round the stud it hangs from
  const tongue = picture('wheel/pointer', { name: 'roulette_node_pointer', y: 221, anchorY: 0.71, z: 1 }).node;
  const wheel = new Wheel(disc, tongue);
  new Node({
    name: 'wheel',
    ...WHEEL,
    width: 436,
    height: 436,
    components: [wheel],
    children: [
      picture('light/glow', { width: 540, height: 540, opacity: 150 }),
      picture('wheel/rim', { y: -5 }),
      disc,
      tongue,
    ],
  });
  return wheel;
}

/** How one comes by turns, and the way there. */
function ruleRow(place: number, end: Node, endWidth = BUTTON_WIDTH): RichText {
  const { x, width } = RIGHT;
  const row = frame('row', width, RULE.height, { name: `rule${place}`, x, y: RULE.y - place * RULE.step }).node;
  const rule = new RichText({
    size: 17,
    lineHeight: 20,
    weight: '800',
    align: 'left',
    color: COLOR.ink,
    maxWidth: width - endWidth - 40,
  });
  row.addChild(new Node({ name: 'ruleStr', anchorX: 0, x: -width / 2 + 16, components: [rule] }));
  end.x = width / 2 - endWidth / 2 - 10;
  row.addChild(end);
  return rule;
}

const prefab: Prefab = {
  create() {
    const wheel = wheelNode();
    const turnTimesLabel = text('', { name: 'turnTimes', y: -18, size: 17, ...ON_GLAZE, outlineWidth: 3.5 });
    const rotateBtn = new Button({ click: () => view.goBtnClick(), pressed: 'wheel/go-down', sink: 3 });
    const lights = new Skeleton('spine/RouletteLights/RouletteLights_1');
    const wonLight = picture('wheel/won', { y: 97 }).node;
    const go = picture('wheel/go', {
      name: 'go_button',
      components: [rotateBtn],
      children: [title('PUTAR', { y: 9, size: 29, ...ON_GLAZE }), turnTimesLabel],
    });
    wheel.node.addChildren([wonLight, new Node({ name: 'rouletteAnimNode', components: [lights] }), go]);

    const small = { size: 'small', width: BUTTON_WIDTH } as const;
    const play = button({
      ...small,
      name: 'paly_button',
      label: 'Main',
      tone: 'blue',
      click: () => view.onPlayClick(),
    });
    const pay = button({
      ...small,
      name: 'pay_button',
      label: 'Top Up',
      tone: 'amber',
      click: () => view.onFadaClick(),
    });
    const daily = ruleRow(0, picture('signin/check', { scale: 0.62 }).node, 40);
    const playing = ruleRow(1, play.node);
    const paying = ruleRow(2, pay.node);

    const winners = longList({
      name: 'winners',
      x: RIGHT.x,
      y: WINNERS.y,
      width: RIGHT.width - 6,
      height: WINNERS.height - 6,
      pitch: 58,
      row: rouletteGetPrizeItem,
    });
    const miniLoading = spinner({ x: RIGHT.x, y: WINNERS.y });
    const miniLoadingUp = spinner({ ...WHEEL, y: WHEEL.y + 110 });
    const windowCover = new Node({ name: 'windowCover', z: 20, components: [new TransparentCover()] });
    const view = new RouletteView({
      wheel,
      rotateBtn,
      turnTimesLabel,
      ruleStr: [daily, playing, paying],
      winners,
      rouletteAnimNode: lights,
      wonLight,
      miniLoading,
      miniLoadingUp,
      windowCover,
    });
    return windowPrefab({
      component: view,
      title: 'Roda Keberuntungan',
      width: 880,
      head: 66,
      content: [
        wheel,
        frame('well', RIGHT.width, WINNERS.height, { x: RIGHT.x, y: WINNERS.y }),
        winners,
        ...[daily, playing, paying].map((rule) => rule.node.parent!),
        miniLoading,
        miniLoadingUp,
        windowCover,
      ],
    });
  },
};
export default prefab;
