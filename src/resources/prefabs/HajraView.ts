import { hajraItem } from '../../activities/prayer/HajraItem';
import { HajraView } from '../../activities/prayer/HajraView';
import { type PrayerBox, PrayerBoxes } from '../../activities/prayer/PrayerBoxes';
import { BAR_LENGTH, BOXES, barLength } from '../../activities/prayer/progress';
import { g } from '../../core/context';
import { Button, DESIGN_HEIGHT, display, Label, Node, type Prefab, repeatForever, rotateBy } from '../../engine';
import {
  button,
  COLOR,
  frame,
  goldTitle,
  helpButton,
  picture,
  pill,
  progressBar,
  RunningLight,
  roundButton,
  text,
  title,
} from '../../kit';
import { spinner } from '../../shell/loading/spinner';
import { atEdge } from '../../shell/windows/atEdge';
import { fullWindow } from '../../shell/windows/fullWindow';

/** The light runs from the left to the right and back. */
const CELLS = [
  [-315, 160],
  [-445, 50],
  [-315, -60],
  [-185, 50],
  [-5, 160],
  [-5, -60],
  [165, 50],
  [305, 160],
  [435, 50],
  [305, -60],
] as const;
/** The cells need this much; on narrower displays everything is smaller. */
const WIDTH = 1080;
const BAR = { x: -502, y: -262 };
const BOX = { y: -222, scale: 0.5 };
const TIP = -160;
const FOOT = { height: 172, below: 30 };
const PRAY = { x: 265, apart: 105, y: -236 };
const ON_SCENE = { color: COLOR.light, outline: COLOR.outline };

function prayerBoxes(): PrayerBoxes {
  const boxes = BOXES.map((prayers, i): PrayerBox & { caption: Label } => {
    const x = BAR.x + barLength(prayers - 1);
    const place = { x, y: BOX.y };
    const rays = picture('events/rays', { scale: 0.8 });
    rays.node.run(repeatForever(rotateBy(8, 360)));
    const box = (state = '') => picture(`activity/box-gold${state}`, { scale: BOX.scale });
    const sun = new Node({
      name: `btn_box${i + 1}`,
      ...place,
      width: 84,
      height: 76,
      components: [new Button({ click: () => view.onGetAccumulate(i) })],
      children: [rays, box()],
    });
    const closed = new Node({ name: `box${i + 1}`, ...place, width: 84, height: 76, children: [box()] });
    const opened = new Node({ name: `box${i + 1}_opened`, ...place, children: [box('-open')] });
    const words = `${prayers}${g.lang.getContent('IslamNewYear.islamNewYearTimes')}`;
    return { closed, sun, opened, caption: text(words, { x, y: BAR.y - 26, size: 18, ...ON_SCENE }) };
  });
  const bar = progressBar({
    width: BAR_LENGTH,
    height: 20,
    tone: 'amber',
    dark: true,
    x: BAR.x + BAR_LENGTH / 2,
    y: BAR.y,
  });
  const tip = pill({ name: 'tip', width: 130, height: 38, size: 23, icon: 'kit/coin', y: TIP, z: 1 });
  const view = new PrayerBoxes({ bar, boxes, tip, tipLabel: tip.get('label').component(Label) });
  const parts = boxes.flatMap(({ closed, sun, opened, caption }) => [closed, sun, opened, caption]);
  new Node({ name: 'prayer_boxes', components: [view], children: [bar, ...parts, tip] });
  return view;
}

const prefab: Prefab = {
  create() {
    const { width } = display;
    const { lang } = g;
    const cells = CELLS.map(([x, y]) => {
      const cell = hajraItem();
      cell.node.setPosition(x, y);
      return cell;
    });
    const light = new RunningLight(cells.map((cell) => cell.light));
    const boxes = prayerBoxes();
    const words = { size: 20, ...ON_SCENE };
    const countY = -172;
    const count = title('', { name: 'count', x: PRAY.x + 40, y: countY, size: 28, ...ON_SCENE, color: COLOR.gold });
    const beforeCount = text(lang.getContent('IslamNewYear.islamNewYearLeftTimes').trim(), {
      ...words,
      ...{ x: PRAY.x, y: countY, align: 'right' },
    });
    const afterCount = text(lang.getContent('IslamNewYear.islamNewYearTimes'), {
      ...words,
      ...{ x: PRAY.x + 80, y: countY, align: 'left' },
    });
    const prayBtns = ([1, 10] as const).map((times, i) =>
      button({
        ...{ name: `btn_pray${times}`, tone: times === 1 ? 'green' : 'amber', width: 196, fontSize: 24 },
        label: lang.getContent(
          times === 1 ? 'IslamNewYear.islamNewYearParyOnce' : 'IslamNewYear.islamNewYearParyTenTimes',
        ),
        ...{ x: PRAY.x + (i ? 1 : -1) * PRAY.apart, y: PRAY.y },
        click: () => view.onRunClick(times),
      }),
    );
    const costs = prayBtns.map(({ node }) => text('', { x: node.x, y: BAR.y - 26, size: 18, ...ON_SCENE }));
    const period = text('', { name: 'period', size: 20, ...ON_SCENE, color: COLOR.pill });
    const miniLoading = spinner();
    const view = new HajraView({
      ...{ cells, light, boxes, count, period, prayBtns, costs, miniLoading },
      beforeCount: beforeCount.node,
      afterCount: afterCount.node,
    });
    const scale = Math.min(1, width / WIDTH);
    const ring = new Node({ name: 'ring', scale, components: [light], children: cells });
    const foot = new Node({
      name: 'foot',
      scale,
      children: [boxes, count, beforeCount, afterCount, ...prayBtns, ...costs],
    });
    return fullWindow({
      component: view,
      background: 'events/night',
      content: () => [
        atEdge(frame('panel-flat', 2 * width, FOOT.height + FOOT.below), {
          bottom: (FOOT.height - FOOT.below) / 2,
        }),
        atEdge(goldTitle('Malam Berkah', { name: 'label_title', size: 42 }), { top: 36 }),
        atEdge(period, { top: 74 }),
        ring,
        atEdge(foot, { bottom: (DESIGN_HEIGHT / 2) * scale }),
        atEdge(roundButton({ name: 'btn_back', icon: 'icon/back', click: () => view.onBackClick() }), {
          left: 48,
          top: 44,
        }),
        atEdge(helpButton({ name: 'btn_help', click: () => view.onHelpClick() }), { right: 48, top: 44 }),
        miniLoading,
      ],
    });
  },
};
export default prefab;
