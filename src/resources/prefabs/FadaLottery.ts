import { g } from '../../core/context';
import { Button, display, Node, type Prefab, RichText } from '../../engine';
import { button, COLOR, frame, RunningLight, TEXT_FONT, text } from '../../kit';
import { purse } from '../../payments/shop/purse';
import { shopBarButton, shopWindow } from '../../payments/shop/shopWindow';
import { FadaLottery } from '../../payments/topUpDraw/FadaLottery';
import { fadaLotteryItem } from '../../payments/topUpDraw/FadaLotteryItem';
import { spin } from '../../payments/topUpDraw/topUpDrawRequests';
import { marquee } from '../../shell/lists/Marquee';
import { busyCover } from '../../shell/loading/busyCover';
import { spinner } from '../../shell/loading/spinner';
import { ownHead } from '../../shell/people/ownLooks';
import { TransparentCover } from '../../shell/windows/TransparentCover';

/** Clockwise from the upper left, four cells wide and three high. */
const RING = [
  [0, 0],
  [1, 0],
  [2, 0],
  [3, 0],
  [3, 1],
  [3, 2],
  [2, 2],
  [1, 2],
  [0, 2],
  [0, 1],
] as const;
const PITCH = { x: 217, y: 120 };
const MIDDLE = 8;
const RULES = [-201, -228, -255];

function ring(): { cells: ReturnType<typeof fadaLotteryItem>[]; light: RunningLight } {
  const cells = RING.map(([column, row]) => {
    const cell = fadaLotteryItem();
    cell.node.setPosition((column - 1.5) * PITCH.x, (1 - row) * PITCH.y);
    return cell;
  });
  const light = new RunningLight(cells.map((cell) => cell.light));
  new Node({ name: 'ring', y: MIDDLE, components: [light], children: cells });
  return { cells, light };
}

function ruleLine(y: number): RichText {
  const rule = new RichText({ font: TEXT_FONT, weight: '800', size: 19, color: COLOR.ink });
  new Node({ name: 'rule', y, components: [rule] });
  return rule;
}

const prefab: Prefab = {
  create() {
    const { height } = display;
    const { cells, light } = ring();
    const goBtn = button({
      ...{ name: 'goBtn', label: g.lang.getContent('fadaLottery.chongQianBa'), tone: 'amber', size: 'hero' },
      ...{ width: 300, y: MIDDLE + 12, fontSize: 30 },
      click: () => view.onRecordClick(),
    });
    const small = { size: 16, color: COLOR.lost };
    const period = text('', { ...small, name: 'period', y: -293 });
    const rules = [ruleLine(RULES[0]!), ruleLine(RULES[1]!), ruleLine(RULES[2]!)] as const;
    const winners = marquee({ y: height / 2 - 108, width: 860 });
    const miniLoading = spinner({ y: RULES[1] });
    const cover = new Node({ name: 'cover', active: false, components: [new TransparentCover()] });
    const view = new FadaLottery({ cells, light, goBtn, period, rules, winners, miniLoading, cover });
    const head = ownHead({
      ...{ name: 'self_head', size: 54, x: 42 },
      components: [new Button({ click: () => view.onSelfHead() })],
    });
    return shopWindow({
      component: view,
      title: 'Putar Hadiah',
      content: [
        ...[winners, light, goBtn],
        frame('row', 520, 96, { y: RULES[1] }),
        ...[...rules, period],
        text(g.lang.getContent('fadaLottery.resetingTimes'), { ...small, y: MIDDLE - 42 }),
        busyCover(() => spin.isAwaited, { y: RULES[1] }),
      ],
      left: [head, purse('chips', 142, { x: 148 }), purse('ticket', 104, { x: 278 })],
      right: [
        shopBarButton('history_button', 'icon/history', 2, () => view.onHistroyClick()),
        shopBarButton('top_up_button', 'icon/shop', 1, () => view.onTelInfoClick()),
      ],
      above: [miniLoading, cover],
    });
  },
};
export default prefab;
