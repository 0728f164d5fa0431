/*
 * Plays Korrin, Orvel, Ludra and Vindle through a simulated app and checks that a player's place,
 * hand and choices survive a broken line, a hidden page, a turned phone or a second device. The
 * tests sit down with sitDownAt, let time pass with app.run and app.until, and listen on
 * g.eventCenter for what the table tells. Listeners have to be registered before the disturbance,
 * because an event that has already passed is not seen again.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { g } from '../../src/core/context';
import type { EventName } from '../../src/core/events';
import { type GameKey, games, loginResponseOf } from '../../src/core/games';
import { director, display } from '../../src/engine';
import { KorrinBeanEvent } from '../../src/games/korrin/KorrinBeanEvent';
import { LudraBeanEvent } from '../../src/games/ludra/LudraBeanEvent';
import { OrvelBeanEvent } from '../../src/games/orvel/OrvelBeanEvent';
import { VindleBeanEvent } from '../../src/games/vindle/VindleBeanEvent';
import { playNow } from '../../src/shell/playNow';
import { ownTiles, readTable, waitForBet } from '../harness/bettingPlayer';
import { tapAt } from '../harness/fingers';
import { middleOf } from '../harness/nodes';
import { startApp } from '../harness/startApp';
import { toLobby } from '../harness/toLobby';
import { toTable } from '../harness/toTable';
import type { World } from '../harness/World';

/**
 * Lets a test that runs for several games find the events of its own game. The values are event
 * names to listen for, and the keys can be searched by pattern.
 */
const tables = { ludra: LudraBeanEvent, vindle: VindleBeanEvent, korrin: KorrinBeanEvent, orvel: OrvelBeanEvent };

async function sitDownAt(game: GameKey): Promise<World> {
  const app = await startApp();
  await toTable(app, game, { chips: 100_000_000 });
  return app;
}

/** Calls along, where that is needed, until the table tells this. */
async function playUntil(app: World, event: EventName): Promise<void> {
  // Counts only what is told from now on, so a second call waits for the next such event even if
  // the same one came earlier. The listener is set before the first tap, since that tap may
  // already bring the event.
  let isTold = false;
  g.eventCenter.on(event, () => (isTold = true), app);
  while (!isTold) {
    if (app.visible('btn_call')) await app.tap('btn_call');
    await app.run(0.1);
  }
}

/**
 * Each disturbance ends with the player back: the cut line is restored after 0.3, and the others
 * rely on lookAway to return him.
 */
const disturbances: Record<string, (app: World) => Promise<void>> = {
  'the line breaks': async (app) => {
    app.host.cut();
    await app.run(0.3);
    app.host.restore();
  },
  'he glances at something else': (app) => app.lookAway(4),
  'he looks at something else': (app) => app.lookAway(5.2),
  'his phone stops the page': (app) => app.lookAway(5.2, 0),
};

describe.each(['korrin', 'orvel'] as const)('what he has chosen ahead at %s', { timeout: 180_000 }, (game) => {
  let app: World;

  beforeEach(async () => {
    app = await sitDownAt(game);
    await chooseAhead();
  });

  /** To call whatever it costs. */
  async function chooseAhead(): Promise<void> {
    // Loops because the choice ahead may not be on offer yet. When it is his turn he has to call
    // first, and the tick is looked for again after every 0.1. The loop ends only once the tick is
    // visible, so each test of this group starts with the choice made.
    while (!app.visible('btn_auto_raise/tick')) {
      if (app.visible('btn_call')) await app.tap('btn_call');
      else if (app.visible('btn_auto_raise')) tapAt(middleOf(app.find('btn_auto_raise')));
      await app.run(0.1);
    }
  }

  it('acts on time while he looks at something else', async () => {
    const heard: string[] = [];
    for (const [name, event] of Object.entries(tables[game])) {
      // The table also tells of the other players' turns, so only records with his own uid are
      // noted. Records without a uid, or no record at all, fail the comparison and are passed
      // over.
      const note = (record: unknown) => (record as { uid?: number })?.uid === g.user.uid && heard.push(name);
      if (/SPEAK|CHECK|CALL|RAISE|FOLD/.test(name)) g.eventCenter.on(event as EventName, note, app);
    }
    app.host.hide();
    while (heard.length === 0) await app.run(0.1, () => {});
    // The first entry is his turn to speak, and the action chosen ahead has 0.7 to follow it.
    // Exactly two entries may be there by then: a missing action or a second one fails the test.
    await app.run(0.7, () => {});
    expect(heard).toEqual([expect.stringContaining('SPEAK'), expect.stringMatching(/CHECK|CALL|RAISE/)]);
  });

  it.each<[string, (app: World) => Promise<void>]>([
    ['a broken line', disturbances['the line breaks']!],
    ['a turn of the phone', async () => display.follow(844, 340)],
  ])('is still chosen after %s', async (_, disturb) => {
    // Held from before the disturbance, to tell later whether the same scene lived on or was
    // replaced.
    const scene = app.find('Canvas');
    let isTold = false;
    g.eventCenter.on(tables[game].EVT_SVR_LOGIN_SUCCESS, () => (isTold = true), app);
    // the others sit still
    app.operatorClock.rest();
    await disturb(app);
    // The login success shows that he is back at the table. Either the old canvas is still valid,
    // or the scene that took its place has to be the current one before the tick is looked for.
    await app.until(() => isTold && (scene.isValid || director.sceneName === g.curScene), 8);
    await app.appears('btn_auto_raise/tick', 1);
  });

  it.each<[string, (app: World) => Promise<void>]>([
    ['his phone had stopped the page', (app) => app.lookAway(20, 0)],
    ['nothing had come by his line', (app) => silence(app)],
    ['nothing had come while he turned his phone', (app) => silence(app, () => display.follow(844, 340))],
  ])('holds for no later turn when %s for longer than a turn', async (_, disturb) => {
    let isTold = false;
    g.eventCenter.on(tables[game].EVT_SVR_LOGIN_SUCCESS, () => (isTold = true), app);
    app.operatorClock.rest();
    await disturb(app);
    // A new login at the table marks his return. The button has to appear before the tick is
    // checked, as a missing button would also mean a missing tick.
    await app.until(() => isTold, 8);
    await app.appears('btn_auto_raise', 1);
    expect(app.visible('btn_auto_raise/tick')).toBe(false);
  });
});

/**
 * Keeps the line dead for 20 in all, as long as the case in which the phone stops the page, with
 * the turn of the phone in the middle.
 */
async function silence(app: World, meanwhile = () => {}): Promise<void> {
  app.host.line = 'dead';
  await app.run(10);
  meanwhile();
  await app.run(10);
  app.host.restore();
}

it.each(['korrin', 'orvel'] as const)(
  'a slider that is open at %s stays at its amount when the line breaks',
  async (game) => {
    const app = await sitDownAt(game);
    await waitForBet(app);
    await app.tap('btn_raise');
    await app.run(0.5);
    await app.drag('knob', 0, 60);
    const amount = app.text('btn_raise');
    // Makes sure the drag has set an amount. If the label held no number, the comparison at the
    // end could succeed without proving anything.
    expect(amount).toMatch(/^Naik \d/);
    await disturbances['the line breaks']!(app);
    // Waits for the loading sign to come before waiting for it to go. With the second wait alone,
    // the test would run on before the app had noticed the break.
    await app.until(() => app.visible('mini_loading'));
    await app.until(() => !app.visible('mini_loading'), 8);
    await app.run(0.5);
    expect(app.text('btn_raise')).toBe(amount);
  },
);

it('who is done with his tiles without a line hears that nobody knows, and may go on laying them', async () => {
  const app = await sitDownAt('korrin');
  await playUntil(app, KorrinBeanEvent.EVT_BROADCAST_ARRANGE_COUNT_DOWM);
  await app.appears('ConfirmBtn');
  app.host.cut();
  await app.tap('ConfirmBtn');
  await app.reads(g.lang.getContent('common.badNetworkForLoging'));
  // A function, because the tiles have to be read anew after the tap; before keeps the order as it
  // was. A changed order shows that his tiles still answer to him.
  const values = () => ownTiles(app).map(({ value }) => value);
  const before = values();
  await app.tap(ownTiles(app)[0]!.node);
  await app.run(0.2);
  expect(values()).not.toEqual(before);
});

it.each(['korrin', 'orvel'] as const)(
  'who signs in on another device and says so on the old one goes on with his hand at %s',
  async (game) => {
    const old = await sitDownAt(game);
    await waitForBet(old);
    await old.tap('btn_call');
    await old.run(1);
    const { hands, chips } = readTable(old);
    // the others sit still
    old.operatorClock.rest();
    // Sends the login of the old device once more, straight to the operator. For the operator that
    // is a second sign-in to the same account, which the old app then hears about.
    const { request } = old.host.requests.find(({ request }) => request.url.endsWith('users/login'))!;
    old.operator.request({ method: 'POST', path: '/api/users/login', form: request.body as Record<string, string> });
    await old.reads(g.lang.getContent('common.loginDublicated'));
    await old.tap(old.saying('Setuju'));
    await old.until(() => director.sceneName === 'Login');
    // Starts anew with the storage of the old device. After the lobby the test taps nothing more:
    // the app has to find its way back to the running hand by itself.
    const app = await startApp({ before: old, device: { storage: old.host.storage } });
    await toLobby(app);
    await app.until(() => director.sceneName === games[game].scene);
    await app.run(1);
    expect(readTable(app)).toMatchObject({ hands, chips });
  },
);

it('who was to go home after the hand, and then asks for another table, gets there', async () => {
  const app = await sitDownAt('ludra');
  await playUntil(app, LudraBeanEvent.EVT_BROADCAST_GAME_START);
  // Set while the hand is running, so that the wish to go home is pending when he asks for another
  // table.
  g.tableRoad.visit.endsWithHand = true;
  await playUntil(app, LudraBeanEvent.EVT_BROADCAST_GAME_OVER);
  const { tid } = g.ludraLoginResponse!;
  if (app.visible('trust_btn')) await app.tap('trust_btn');
  await app.run(3);
  app.host.latency = 900;
  await app.tap('room_menu_btn');
  await app.tap('btn_switch');
  // The response may be empty on the way, so undefined does not count as an arrival. With an old
  // tid of 5, the wait goes on at undefined and at 5 and ends at 8.
  await app.until(() => ![undefined, tid].includes(g.ludraLoginResponse?.tid), 20);
  // Leaves time for a late trip home to show itself before the scene is checked.
  await app.run(3);
  expect(director.sceneName).toBe('LudraGame');
});

it.each<[string, GameKey, (app: World) => Promise<void> | void]>([
  [
    'another table',
    'ludra',
    async (app) => {
      await app.tap('room_menu_btn');
      await app.tap('btn_switch');
    },
  ],
  ['another game', 'vindle', playNow],
])('who looks at something else on a slow way to %s gets there', async (_, from, go) => {
  const app = await sitDownAt(from);
  await app.run(0.5);
  // Read from the game he leaves, which may be Vindle, while the wait below looks at Ludra, where
  // both ways lead.
  const { tid } = loginResponseOf(games[from])!;
  app.host.latency = 700;
  // He looks away right after asking, while the slow answers are still to come.
  await go(app);
  await app.lookAway(8);
  await app.until(() => ![undefined, tid].includes(g.ludraLoginResponse?.tid), 20);
});

it('who wants to go home after a hand at Ludra does so while he looks away', async () => {
  const app = await sitDownAt('ludra');
  await playUntil(app, LudraBeanEvent.EVT_BROADCAST_GAME_START);
  g.tableRoad.visit.endsWithHand = true;
  await playUntil(app, LudraBeanEvent.EVT_BROADCAST_GAME_OVER);
  app.host.hide();
  // The page stays hidden up to the check, so the way home may not depend on his coming back.
  await app.run(17, () => {});
  expect(director.sceneName).toBe('Lobby');
});
