import { expect, test } from 'vitest';
import { g } from '../../src/core/context';
import type { GameKey } from '../../src/core/games';
import { director, EditBox } from '../../src/engine';
import { tapAt } from '../harness/fingers';
import { startApp } from '../harness/startApp';
import { toTable } from '../harness/toTable';
import type { World } from '../harness/World';

const GAPS = [0.1, 0.2, 0.35];

/** What taps have brought about: the scene, the windows, his chair, what he writes and what he has asked for. */
function outcome(app: World) {
  const windows = director.root.getChild('window_layer')!.children.map(({ name }) => name);
  const asked = app.host.requests.map(({ request }) => request.url.split('/').slice(-2).join('/'));
  return { scene: g.curScene, isSitting: g.isSelfSit, windows, isWriting: EditBox.isEditing, asked: new Set(asked) };
}

test.each<[GameKey, string]>([
  ['ludra', 'room_menu_btn'],
  ['korrinHundred', 'room_menu_btn'],
  ['ludra', 'room_chat_btn'],
  ['ludra', 'TreasureBox'],
  ['ludra', 'seat2/gift_shop_button'],
])('at a table of %s a double tap on %s is one', { timeout: 60_000 }, async (game, button) => {
  const outcomes = [];
  for (const gap of [0, ...GAPS]) {
    const app = await startApp();
    await toTable(app, game, { chips: 100_000_000 });
    await app.run(2);
    const place = await app.reach(button);
    tapAt(place);
    await app.run(gap);
    if (gap) tapAt(place);
    await app.run(1.5 - gap);
    outcomes.push(outcome(app));
  }
  for (const [i, seen] of outcomes.entries()) expect(seen, `${GAPS[i - 1]} s apart`).toEqual(outcomes[0]);
});
