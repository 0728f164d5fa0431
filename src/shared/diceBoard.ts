export type DiceFieldKind = 'half' | 'triple' | 'anyTriple' | 'total' | 'single';

/** One field of the dice table, from the middle of the table. */
export interface DiceField {
  /** As the server numbers it. */
  regionId: number;
  kind: DiceFieldKind;
  /** What the dice have to show: a face, a total, or for the halves their lowest total. */
  value: number;
  x: number;
  y: number;
  width: number;
  height: number;
}

const SMALL = 0;
const BIG = 7;
const ANY_TRIPLE = 30;
/** What lies between a region's number and its total or face. */
const TOTALS = 10;
const TRIPLES = 30;

const row = (values: readonly number[], from: number, step: number, field: Omit<DiceField, 'x' | 'value'>) =>
  values.map((value, i) => ({ ...field, regionId: field.regionId + value, value, x: from + i * step }));

const faces = [1, 2, 3, 4, 5, 6];
const total = { regionId: TOTALS, kind: 'total', width: 121, height: 77 } as const;

/** All that can be bet on with three dice, as it lies on the felt. */
export const diceBoard: readonly DiceField[] = [
  { regionId: SMALL, kind: 'half', value: 4, x: -330, y: 138, width: 181, height: 157 },
  { regionId: BIG, kind: 'half', value: 11, x: 330, y: 138, width: 181, height: 157 },
  ...row(faces, -197, 79, { regionId: TRIPLES, kind: 'triple', y: 179, width: 79, height: 75 }),
  { regionId: ANY_TRIPLE, kind: 'anyTriple', value: 0, x: 0, y: 100, width: 474, height: 83 },
  ...row([4, 5, 6, 7, 8, 9, 10], -363, 121, { ...total, y: 20 }),
  ...row([17, 16, 15, 14, 13, 12, 11], -363, 121, { ...total, y: -57 }),
  ...row(faces, -353, 141, { regionId: 0, kind: 'single', y: -130, width: 140, height: 70 }),
];
