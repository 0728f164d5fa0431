/*
 * Taps about in the lobby at random and then checks that it still answers. Each of four editions
 * is visited with four seeds, and the seed decides both the pauses and the names, so a failing
 * visit can be repeated. After a hundred attempts the windows are cleared and the friends button
 * has to open its window again.
 */
import { expect, test } from 'vitest';
import { g } from '../../src/core/context';
import { DataBeanEvent } from '../../src/core/events';
import { touchInput } from '../../src/engine';
import { pick, seededRandom } from '../../src/shared/random';
import { startApp } from '../harness/startApp';
import { toLobby } from '../harness/toLobby';

/** What somebody taps who has no plan; nothing here leads out of the lobby. */
const TAPS = [
  ...['lobby_entry2', 'lobby_entry4', 'base_list_return_btn', 'tab_double', 'btn_more', 'btn_mail', 'btn_close'],
  ...['lobby_freechips_btn', 'lobby_freechips_btn', 'free_node_cover', 'back key', 'back key'],
];
const PAUSES = [0.1, 0.3, 0.5, 0.7, 1.2];

const editions = ['ludra', 'korrin', 'vindle', 'orvel'];
const visits = editions.flatMap((edition) => [1, 2, 3, 4].map((seed) => [edition, seed] as const));

test.each(visits)('in the %s edition nobody shuts himself out by tapping about (%i)', async (edition, seed) => {
  const random = seededRandom(seed);
  const app = await startApp({ query: `edition=${edition}` });
  await toLobby(app);
  for (let taps = 0; taps < 100; taps++) {
    await app.run(pick(PAUSES, random));
    const name = pick(TAPS, random);
    if (name === 'back key') g.eventCenter.emit(DataBeanEvent.ON_KEY_BACK_PRESSED);
    else if (app.visible(name)) {
      const { x, y } = app.find(name).toWorld({ x: 0, y: 0 });
      // A node can be visible and still lie below the screen or under another node. Such an
      // attempt is used up without a touch, as a finger there would hit something else.
      if (y < 0 || touchInput.targetAt(x, y)?.name !== name) continue;
      touchInput.begin(1, x, y);
      touchInput.end(1, x, y);
    }
  }
  await app.run(2);
  g.ui.window.removeAllWindow();
  // The table list and the overlay for free chips are left by their own controls, as clearing the
  // windows is not relied on to close them.
  if (app.visible('table_list_node')) await app.tap('base_list_return_btn');
  else if (app.find('lobby_free_chips_node').active) await app.tap('free_node_cover');
  await app.run(2);
  await app.tap('lobby_friend_btn');
  await app.appears('BaseWindow');
  expect(g.ui.window.isDuplicated('LudraAppFriendView')).toBe(true);
});
