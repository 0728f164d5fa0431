/*
 * Plays a hand of each game against an operator whose messages have gone through retellAll, then
 * opens a row of windows in the same app. The table of first moves gets a hand going, and a spy on
 * the operator's accounts tells when it is over. After that the screen is checked for sense and
 * life, and each window again for sense once its content is there.
 */
import { it, vi } from 'vitest';
import { g } from '../../src/core/context';
import { type GameKey, games } from '../../src/core/games';
import type { Windows } from '../../src/shell/windows/Windows';
import { comeToBet, watch } from '../harness/bettingPlayer';
import { expectLife } from '../harness/expectLife';
import { expectSense } from '../harness/expectSense';
import { betOn } from '../harness/hundredPlayer';
import { layTile, waitForTurn } from '../harness/ludraPlayer';
import { retellAll } from '../harness/retelling';
import { startApp } from '../harness/startApp';
import { toTable } from '../harness/toTable';
import { comeToTurn, takeAndThrow } from '../harness/vindlePlayer';
import type { World } from '../harness/World';

/** And what is found in them. */
const windows: [keyof Windows, string][] = [
  ['MailView', 'MailItem'],
  ['LudraAppFriendView', 'FriendItem'],
  ['RankView', 'RankItem'],
  ['NewTaskView', 'FeaturedTaskItem'],
  ['SignInView', 'SignInItem'],
  ['RouletteView', 'RouletteItem'],
  ['FadaView', 'FadaItem'],
  ['ChristmasPreView', 'SnowBox/prize'],
];

async function bet(app: World): Promise<void> {
  await comeToBet(app);
  await app.tap('btn_call');
}

/** The first move of a hand. */
const moves: Record<GameKey, (app: World) => Promise<void>> = {
  // The record's type asks for a move for each GameKey, so a new game without one doesn't compile.
  async ludra(app) {
    await waitForTurn(app);
    await layTile(app);
  },
  korrin: bet,
  orvel: bet,
  async vindle(app) {
    await comeToTurn(app);
    await takeAndThrow(app);
  },
  korrinHundred: (app) => betOn(app, 1),
  diceHundred: (app) => betOn(app, 1),
};

it.each(Object.keys(games) as GameKey[])(
  '%s is played to its end with an operator who says everything differently',
  async (game) => {
    const app = await startApp();
    // Before the way to the table, so that entering the game is retold as well.
    retellAll(app.host);
    await toTable(app, game, { chips: 900_000_000 });
    // Set before the first move, so that the end of the hand can't slip by. The spy still calls
    // the real method.
    const noteHand = vi.spyOn(app.operator.world.accounts, 'noteHand');
    await moves[game](app);
    await watch(app, () => noteHand.mock.calls.some(([uid]) => uid === g.user.uid));
    expectSense(app);
    expectLife(app);
    const account = app.operator.world.accounts.byUid(g.user.uid)!;
    // The operator books the hand before the app has heard of it, so the chips may differ for a
    // while.
    await watch(app, () => g.user.chips === account.chips);
    for (const [name, content] of windows) {
      // Clears the window before, so that the content found next belongs to the one just opened.
      g.ui.window.removeAllWindow(true);
      g.ui.showWindow(name, undefined as never);
      await app.appears(content);
      expectSense(app);
    }
  },
);
