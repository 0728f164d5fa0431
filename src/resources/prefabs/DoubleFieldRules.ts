import { g } from '../../core/context';
import { Node, type Prefab } from '../../engine';
import { COLOR, frame, text, title } from '../../kit';
import { heading, helpPage, PAGE_WIDTH, paragraph } from '../../table/help/helpPage';

/** A stake of 500, three tiles left, one pass, and a last tile that fitted one end. */
const FACTORS: [value: string, meaning: string][] = [
  ['500', 'taruhan meja'],
  ['3', 'sisa kartu'],
  ['2', 'pass 1 kali'],
  ['2', 'Double'],
  ['6,000', 'chip dibayar'],
];
const SIGNS = ['x', 'x', 'x', '='];
const PITCH = PAGE_WIDTH / FACTORS.length;

/** What a loser pays in the rooms where tiles and passes count. */
function sum(): Node {
  const x = (i: number) => (i - (FACTORS.length - 1) / 2) * PITCH;
  return new Node({
    name: 'sum',
    width: PAGE_WIDTH,
    height: 90,
    children: [
      ...FACTORS.flatMap(([value, meaning], i) => [
        frame(i === FACTORS.length - 1 ? 'row-on' : 'row', PITCH - 26, 56, { x: x(i), y: 14 }),
        title(value, { x: x(i), y: 14, size: 28, color: COLOR.amount }),
        text(meaning, { x: x(i), y: -30, size: 17, color: COLOR.inkSoft }),
      ]),
      ...SIGNS.map((sign, i) => title(sign, { x: x(i) + PITCH / 2, y: 14, size: 24, color: COLOR.inkSoft })),
    ],
  });
}

const prefab: Prefab = {
  create() {
    const { lang } = g;
    const passes = [1, 2, 3] as const;
    return helpPage(
      'DoubleFieldRules',
      heading(lang.getContent('help.doubelFieldRulerCompute')),
      paragraph(lang.getContent('help.doubelFieldRulerComputeLose')),
      sum(),
      paragraph(lang.getContent('help.doubelFieldRulerComputeWin')),
      heading(lang.getContent('help.doubelFieldRulerBlind')),
      paragraph(lang.getContent('help.doubelFieldRulerBlindField')),
      heading(lang.getContent('help.doubelFieldRulerPass')),
      ...passes.map((i) => paragraph(lang.getContent(`help.doubelFieldRulerPassDesc${i}`))),
    );
  },
};
export default prefab;
