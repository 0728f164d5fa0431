import { g } from '../../core/context';
import { Node, type NodeOptions, type Prefab, RichText } from '../../engine';
import { exampleHand, SPECIAL_HANDS } from '../../games/vindle/exampleHands';
import { VindleGuideView } from '../../games/vindle/guide/VindleGuideView';
import { pointsBadge } from '../../games/vindle/PointsBadge';
import { button, COLOR, frame, picture, TEXT_FONT, text, title } from '../../kit';
import type { Card } from '../../shared/cards';
import { taemOf } from '../../shared/vindle';
import { windowPrefab } from '../../shell/windows/windowPrefab';

const WIDTH = 900;
const CARD = { scale: 0.62, gap: 44 };

const HANDS: readonly { cards: Card[]; x: number; y: number }[] = [
  { cards: [0x3e, 0x13, 0x35, 0x49], x: -238, y: 38 },
  { cards: [0x43, 0x46, 0x48, 0x38, 0x2a], x: 168, y: 38 },
  { cards: [0x44, 0x2a, 0x4b, 0x3c, 0x2d], x: -35, y: -92 },
];

const CELL = { width: 272, height: 128 };

const hand = (cards: readonly Card[], place: NodeOptions): Node => exampleHand(cards, CARD.scale, CARD.gap, place);

function rewardPage(): Node {
  const { chips = 0 } = g.user.newPlayerGuide?.vindle.reward ?? {};
  const isDue = g.guideInfo.canRewardNoviceGuide();
  const words = isDue ? g.func.formatThousands(chips) : g.lang.getContent('mail.rewardAccepted');
  return new Node({
    name: 'page1',
    children: [
      picture('light/glow', { y: 10, width: 340, height: 250, opacity: 170 }),
      picture('icon/gift', { y: 34, scale: 2 }),
      title(words, { name: 'reward', y: -84, size: 46, color: COLOR.amount }),
    ],
  });
}

function pointsPage(): Node {
  const hands = HANDS.map(({ cards, x, y }) => {
    const row = hand(cards, { x, y });
    const badge = pointsBadge();
    row.addChild(badge.node);
    badge.show({ cards, taem: taemOf(cards), cardType: 0 }, (cards.length / 2) * CARD.gap + 46);
    return row;
  });
  return new Node({ name: 'page2', children: hands });
}

function specialPage(): Node {
  const cells = SPECIAL_HANDS.map(({ name, cards }, i) => {
    const words = g.lang.getContent(`noviceGuide.specialCardText${name}`);
    return new Node({
      x: ((i % 3) - 1) * (CELL.width + 6),
      y: i < 3 ? 62 : -71,
      children: [
        frame('row', CELL.width, CELL.height),
        hand(cards, { y: 14 }),
        title(words, { y: -46, size: 22, color: COLOR.tabOn }),
      ],
    });
  });
  const order = text(g.lang.getContent('noviceGuide.specialCardCompareText'), { y: -154, size: 19 });
  return new Node({ name: 'page3', children: [...cells, order.node] });
}

const prefab: Prefab = {
  create() {
    const words = new RichText({
      ...{ font: TEXT_FONT, size: 21, weight: '800', color: COLOR.ink, align: 'center', maxWidth: WIDTH - 200 },
    });
    const pages = [rewardPage(), pointsPage(), specialPage()];
    const row = { y: -214, width: 230 };
    const quitBtn = button({
      ...{ ...row, name: 'btn_quit', x: -134, tone: 'blue' },
      label: g.lang.getContent('noviceGuide.iCanPlay'),
      click: () => view.onQuitClick(),
    });
    const startBtn = button({
      ...{ ...row, name: 'btn_start', x: 134 },
      label: g.lang.getContent('noviceGuide.startGuide'),
      click: () => view.onNextClick(),
    });
    const nextBtn = button({
      ...{ ...row, name: 'btn_next' },
      label: g.lang.getContent('noviceGuide.continue'),
      click: () => view.onNextClick(),
    });
    const view = new VindleGuideView({ words, pages, quitBtn, startBtn, nextBtn });
    return windowPrefab({
      component: view,
      title: 'Tutorial Pemula',
      width: WIDTH,
      content: [new Node({ name: 'richText', y: 158, components: [words] }), ...pages, quitBtn, startBtn, nextBtn],
    });
  },
};
export default prefab;
