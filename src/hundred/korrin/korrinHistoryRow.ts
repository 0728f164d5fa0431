/*
 * Draws one past round as four dots in a row, red for hands that won and sand-coloured for the
 * others.
 */
import { Node, Shape } from '../../engine';
import type { HistoryRow } from '../panels/HundredTrendPanel';

const PITCH = 46;
const REGIONS = [1, 2, 3, 4];
const WON = { fill: 0xe8484a, line: { width: 2.5, color: 0x9e1836 } };
const LOST = { fill: 0xdcc6a4, line: { width: 2.5, color: 0xb99868 } };

/** Which of the four hands has beaten the banker's. */
export function korrinHistoryRow(result: HistoryRow): Node {
  // Marks that aren't objects or whose `isWin` isn't 1 add nothing, so their hands are drawn as
  // lost.
  const won = new Set(result.flatMap((mark) => (typeof mark === 'object' && mark.isWin === 1 ? mark.id : [])));
  const dots = REGIONS.map((id, i) => {
    const look = won.has(id) ? WON : LOST;
    // The dots stand at -69, -23, 23 and 69, centred on the row's node.
    return { kind: 'circle', radius: 12, x: (i - 1.5) * PITCH, ...look } as const;
  });
  return new Node({ name: 'HundredTrendItem', components: [new Shape(...dots)] });
}
