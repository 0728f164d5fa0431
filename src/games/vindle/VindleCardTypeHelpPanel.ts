import { g } from '../../core/context';
import { Layout, Mask, Node, ScrollView, Shape } from '../../engine';
import { COLOR, foldingRow, frame, picture, type SlidePanel, tabs, text, title } from '../../kit';
import { PAPER_WIDTH, paperHeight, sidePanel } from '../../table/panels/sidePanel';
import { exampleHand, SPECIAL_HANDS } from './exampleHands';

/** What can happen in a hand, in the order of the texts. */
const CASE_ICONS = ['call', 'openwin', 'openlose', 'fangpao', 'zimo', 'special'];
const TABS = 62;
const PAGE_WIDTH = PAPER_WIDTH - 16;
const LINE = 24;
const CASE_PADDING = 18;
const LEAST_CASE = 50;
const EXAMPLE_ROW = 62;
const DOT_GAP = 7;

/** What is paid for what, and how the game goes. */
export function vindleCardTypeHelpPanel(): SlidePanel {
  const pages = [chipsRules(), playRules()];
  const show = (chosen: number): void => {
    pages.forEach((page, i) => {
      page.active = i === chosen;
    });
  };
  show(0);
  const labels = [g.lang.getContent('help.chipsRule'), g.lang.getContent('help.playRule')];
  const top = paperHeight() / 2 - TABS;
  const row = tabs({ labels, width: PAGE_WIDTH, x: -PAGE_WIDTH / 2, y: top, changed: show });
  return sidePanel('CardTypeHelpPanel', [row.node, ...pages]);
}

const pageHeight = (): number => paperHeight() - TABS - 10;

const page = (name: string, children: readonly Node[]): Node =>
  new Node({ name, y: -TABS / 2, width: PAGE_WIDTH, height: pageHeight(), children });

// ---- what is paid ----

function chipsRules(): Node {
  const cases = g.lang.getContent('help.tableOdd');
  const names = g.lang.getContent('help.tableOddCases');
  let top = pageHeight() / 2 - 4;
  return page(
    'chips_rules',
    CASE_ICONS.map((icon, i) => {
      const lines = cases[i]!;
      const height = Math.max(LEAST_CASE, lines.length * LINE + CASE_PADDING);
      top -= height;
      return chipsRule({ icon, name: names[i]! }, lines, { y: top + height / 2, height, isDark: i % 2 === 0 });
    }),
  );
}

function chipsRule(
  { icon, name }: { icon: string; name: string },
  lines: readonly { text: string; odd: string }[],
  { y, height, isDark }: { y: number; height: number; isDark: boolean },
): Node {
  const right = PAGE_WIDTH / 2 - 12;
  const rows = lines.flatMap((line, i) => {
    const lineY = ((lines.length - 1) / 2 - i) * LINE;
    const odds = g.lang.getContent('help.odd').replace('{odd}', line.odd);
    const words = text(line.text, { x: -right + 104, y: lineY, size: 16, align: 'left', maxWidth: 200 });
    const price = title(odds, { x: right, y: lineY, size: 17, color: COLOR.amount, align: 'right' });
    return [words, price, leader(words.node.x + words.node.width, right - price.node.width, lineY - 4)];
  });
  const sign = picture(`vindle/case-${icon}`, { x: -right + 16 });
  const heading = title(name, { x: -right + 69, size: 15, lineHeight: 17, wrapWidth: 64, color: COLOR.tabOn });
  const back = isDark ? [frame('row', PAGE_WIDTH, height)] : [];
  return new Node({ name: 'VindleChipsRuleItem', y, children: [...back, sign, heading, ...rows] });
}

/** Dots that lead the eye from the words to their price. */
function leader(from: number, to: number, y: number): Node {
  const count = Math.max(0, Math.floor((to - from) / DOT_GAP) - 1);
  const dots = Array.from({ length: count }, (_, i) => ({
    ...{ kind: 'circle' as const, radius: 1.2, fill: COLOR.inkSoft },
    x: to - (i + 1) * DOT_GAP,
  }));
  return new Node({ name: 'leader', y, components: [new Shape(...dots)] });
}

// ---- how it is played ----

function playRules(): Node {
  const rows = g.lang.getContent('help.tableRule').map((rule, i) =>
    foldingRow({
      name: 'VindlePlayRuleItem',
      title: rule.title,
      content: i === 0 ? specialHands : rule.content,
      width: PAGE_WIDTH - 8,
    }),
  );
  const content = new Node({ name: 'content', width: PAGE_WIDTH, anchorY: 1, children: rows });
  content.addComponent(new Layout({ gap: 6, padding: 4 })).arrange();
  const list = page('play_rules', [content]);
  list.addComponent(new ScrollView({ content }));
  list.addComponent(new Mask());
  return list;
}

function specialHands(): Node {
  const rows = SPECIAL_HANDS.map(({ name, cards }, i) => {
    const words = g.lang.getContent(`noviceGuide.specialCardText${name}`);
    return new Node({
      y: -(i + 0.5) * EXAMPLE_ROW,
      children: [
        exampleHand(cards, 0.46, 34, { x: -92 }),
        title(words, { x: 16, size: 22, color: COLOR.tabOn, align: 'left' }),
      ],
    });
  });
  return new Node({ name: 'content', height: SPECIAL_HANDS.length * EXAMPLE_ROW, children: rows });
}
