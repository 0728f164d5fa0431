/*
 * Compares the table before and after it is described anew, at random moments of play. The look of
 * the seats and cards is written down as text with places, so a difference names the node
 * concerned. Snapshots may fall into running animations; the comparison itself waits until things
 * have settled on both sides.
 */
import { expect, test } from 'vitest';
import { g } from '../../src/core/context';
import { TableBeanEvent } from '../../src/core/events';
import { Label, type Node, Sprite } from '../../src/engine';
import { tableTypes } from '../../src/protocol/gameFacts';
import { seededRandom } from '../../src/shared/random';
import { layTile, playableTiles, waitForTurn } from '../harness/ludraPlayer';
import { startApp } from '../harness/startApp';
import { toTable } from '../harness/toTable';
import type { World } from '../harness/World';

/** Clocks and lights move by themselves. */
const MOVING = [
  'room_alarm',
  'search_light',
  'sit_down_anim_node',
  'win_hand_cards_anim_node',
  'win_chips',
  'lose_chips',
];

/** Every picture and text on the table with its place. */
function look(node: Node, path = ''): string[] {
  if (!node.active || node.opacity === 0 || MOVING.includes(node.name)) return [];
  const { x, y } = node.toWorld();
  // A text goes before a picture. A node with neither gets no entry, but its children are still
  // visited.
  const shown = node.getComponent(Label)?.text ?? node.getComponent(Sprite)?.picturePath;
  const own = shown ? [`${path}/${node.name} ${shown} at ${Math.round(x)}, ${Math.round(y)}`] : [];
  // Sorted, so that the order of the children plays no part; places are rounded above for the same
  // reason of tolerance.
  return [...own, ...node.children.flatMap((child) => look(child, `${path}/${node.name}`))].sort();
}

const table = (app: World) => ['seat_layer', 'card_layer'].flatMap((layer) => look(app.find(layer)));

/** The server describes the table anew. */
async function cut(app: World): Promise<void> {
  g.eventCenter.emit(TableBeanEvent.RECONNECT_REQUEST);
  await app.run(0.1);
}

test.each([
  ['normal', tableTypes.LUDRA_NORMAL],
  ['double', tableTypes.LUDRA_DOUBLE],
])('at whatever moments snapshots come, a %s table shows what the server knows', async (_, tableType) => {
  const app = await startApp();
  // Chosen before going to the table, as it decides which kind is entered.
  g._ludraTableType = tableType;
  await toTable(app, 'ludra', { chips: 900_000_000 });
  const random = seededRandom(tableType);
  for (let turn = 0; turn < 8; turn++) {
    // Gives none to three cuts: 3.2 runs at 3.2, 2.2 and 1.2, while anything up to 1 gives none.
    for (let cuts = random() * 4; cuts > 1; cuts--) {
      await app.run(random() * 3);
      await cut(app);
    }
    // No turn comes when the round is over. The result has to vanish first, and the attempt still
    // counts as one of the eight.
    if (!(await waitForTurn(app))) {
      await app.until(() => !app.visible('total_odds_tips'), 20);
      continue;
    }
    // Lets movements end before the look is taken; otherwise tiles on their way would differ from
    // the snapshot.
    await app.run(3.5);
    const before = table(app);
    await cut(app);
    await app.run(3.5);
    expect(table(app)).toEqual(before);
    if (playableTiles(app).length > 0) await layTile(app);
  }
});
