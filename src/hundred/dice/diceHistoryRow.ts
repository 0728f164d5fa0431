/*
 * Draws one past throw as a row of the history. A triple is asked for before the sum: 5, 5, 5
 * makes 15 but gets the colour of triples.
 */
import { Node } from '../../engine';
import { picture, title } from '../../kit';
import type { HistoryRow } from '../panels/HundredTrendPanel';

const PITCH = 42;
const TRIPLE = 0x0e5a36;
const BIG = 0x9e1836;
const SMALL = 0x1c3f9e;
const BIG_FROM = 11;

/** Three dice and their sum, in the colour of the field that it won. */
export function diceHistoryRow(result: HistoryRow): Node {
  const faces = result.map(Number);
  const sum = faces.reduce((total, face) => total + face, 0);
  const color = new Set(faces).size === 1 ? TRIPLE : sum >= BIG_FROM ? BIG : SMALL;
  // Three dice stand at -73.5, -31.5 and 10.5, which leaves room for the sum at 74.
  const dice = faces.map((face, i) => picture(`dice/${face}`, { x: (i - 1.75) * PITCH, scale: 0.5 }));
  return new Node({ name: 'DiceHundredTrendItem', children: [...dice, title(sum, { x: 74, size: 28, color })] });
}
