/*
 * Lets a restless player act at four kinds of tables over a bad line, and checks again and again
 * that the screen shows what the server holds. The tables record tells for each game what may be
 * touched, how to reach a quiet moment and what to read then. A run alternates between a batch of
 * random actions and a comparison, for which the line is repaired and the table brought to rest
 * first.
 */
import { expect, it } from 'vitest';
import { g } from '../../src/core/context';
import { games } from '../../src/core/games';
import { pick, type Random, seededRandom } from '../../src/shared/random';
import { expectTruth } from '../harness/expectTruth';
import { inReach, tapAt } from '../harness/fingers';
import { ownBets, takesBets } from '../harness/hundredPlayer';
import { layTile, playableTiles, readLudra, waitForTurn } from '../harness/ludraPlayer';
import { shownTexts } from '../harness/nodes';
import { startApp } from '../harness/startApp';
import { toTable } from '../harness/toTable';
import { chipsOnSeats, readCards } from '../harness/vindlePlayer';
import type { World } from '../harness/World';

const EVENINGS = 8;
const STEPS = 8;

/**
 * Cards are read without a trailing number, so 'x 12' and 'x' count as the same card.
 */
const readVindle = (app: World) => ({
  // whichever the player has raised
  cards: readCards(app).map((card) => card.replace(/ \d+$/, '')),
  seats: chipsOnSeats(app),
  left: app.text('leftcard_node'),
  buttons: shownTexts(app.find('control_panel')),
});
const readHundred = (app: World) => ({ own: ownBets(app), chips: app.text('lobby_bottom_userchips') });

/** With no panel over the table. */
async function rest(app: World): Promise<void> {
  if (app.find('menu_cover').isLive) tapAt({ x: 5, y: 320 });
  // Waiting for the end of betting and then for its start gives the beginning of a round; a round
  // already under way could close during the comparison.
  await app.until(() => !takesBets(app), 60);
  await app.until(() => takesBets(app), 60);
}

interface Table {
  /** Names of what can be touched without leaving. */
  touched: RegExp;
  /** What takes more than a tap. */
  play?(app: World): Promise<void>;
  /** Comes to a moment at which nothing moves. */
  rest(app: World): Promise<void>;
  /** What is read then. */
  read(app: World): unknown;
}

const tables: Record<'ludra' | 'vindle' | 'korrinHundred' | 'diceHundred', Table> = {
  ludra: {
    touched: /trust_btn|btn_green/,
    read: readLudra,
    // Does nothing when no tile can be laid or a window is in the way, so it can be picked at a
    // bad moment.
    play: async (app) => {
      if (playableTiles(app).length > 0 && !g.ui.window.getIsInside()) await layTile(app);
    },
    async rest(app) {
      await app.run(7);
      // Repeats until it is the player's turn: if the hand ends first, waitForTurn turns false and
      // the next hand is tried.
      do {
        await app.until(() => !app.visible('total_odds_tips') && !g.ui.window.hasWindowShow(), 20);
        if (app.find('trust_btn').isLive) await app.tap('trust_btn');
        // he has looked at something else for too long
        if (!g.isSelfSit) await app.tap('free');
      } while (!(await waitForTurn(app)));
    },
  },
  vindle: {
    touched: /card_btn|Poker|continue|trust_btn/,
    read: readVindle,
    async rest(app) {
      if (app.find('trust_btn').isLive) await app.tap('trust_btn');
      await app.until(() => app.visible('room_alarm'), 300);
    },
  },
  korrinHundred: { touched: /Region|HundredBetButton|repeti|not_seat/, read: readHundred, rest },
  diceHundred: { touched: /Region|HundredBetButton|repeti|not_seat/, read: readHundred, rest },
};

/** What somebody does who has no patience and a bad line. */
function whims(app: World, random: Random, { touched, play }: Table): (() => unknown)[] {
  // Draws one thing within reach and taps the same spot again, even if it has changed since the
  // first tap. With nothing in reach the loop does not run.
  const tap = (times: number) => async () => {
    const thing = pick(
      inReach().filter(({ node }) => touched.test(node.name)),
      random,
    );
    for (let i = 0; thing && i < times; i++) {
      tapAt(thing);
      await app.run(pick([0.05, 0.15, 0.3], random));
    }
  };
  // Repetition sets the odds: 19 of the 29 entries touch the table and 5 restore the line, against
  // 2 that break it. So most of the play gets through.
  return [
    ...Array(14).fill(play ? () => play(app) : tap(1)),
    ...Array(5).fill(tap(2)),
    () => app.host.cut(),
    () => {
      app.host.line = 'dead';
    },
    ...Array(5).fill(() => app.host.restore()),
    () => {
      app.host.latency = pick([20, 100, 400, 900], random);
    },
    () => app.lookAway(pick([0.3, 1, 4, 7, 20], random), pick([0, 2, Infinity], random)),
    () => app.wait(pick([1, 3, 8], random)),
  ];
}

it.each(
  (Object.keys(tables) as (keyof typeof tables)[]).flatMap((game) =>
    [0, 1, 2, 3].map((seed): [keyof typeof tables, number] => [game, seed]),
  ),
)(
  'whatever somebody restless does at a table of %s, he sees what the server holds (%i)',
  { timeout: 180_000 },
  async (game, seed) => {
    const { read, rest } = tables[game];
    const random = seededRandom(seed);
    const app = await startApp();
    await toTable(app, game, { chips: 900_000_000 });
    const all = whims(app, random, tables[game]);
    // Eight rounds of eight actions, with a comparison after each round, so a difference shows up
    // near the actions that caused it.
    for (let evening = 0; evening < EVENINGS; evening++) {
      for (let step = 0; step < STEPS; step++) {
        await pick(all, random)();
        await app.run(pick([0, 0.05, 0.3, 1], random));
      }
      app.host.restore();
      app.host.latency = 20;
      await app.run(2);
      // None of the actions leaves the table, so having been moved elsewhere counts as a failure.
      expect(g.curScene).toBe(games[game].scene);
      await rest(app);
      await expectTruth(app, () => {
        // The chips are compared inside the callback, together with the reading of the table, so
        // that both belong to the same moment.
        expect(g.user.chips).toBe(app.operator.world.accounts.byUid(g.user.uid)!.chips);
        return read(app);
      });
    }
  },
);
