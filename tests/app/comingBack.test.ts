import { beforeEach, describe, expect, it, vi } from 'vitest';
import { GRACE } from '../../server/tables/betting/BettingRound';
import type { OrvelRound } from '../../server/tables/orvel/OrvelRound';
import type { TableGame } from '../../server/tables/TableGame';
import { g } from '../../src/core/context';
import { type EventName, LobbyBeanEvent, TableBeanEvent } from '../../src/core/events';
import { type GameKey, games, loginResponseOf } from '../../src/core/games';
import { director, display, Label } from '../../src/engine';
import { KorrinBeanEvent } from '../../src/games/korrin/KorrinBeanEvent';
import { LudraBeanEvent } from '../../src/games/ludra/LudraBeanEvent';
import { CommPoker } from '../../src/games/orvel/CommPoker';
import { OrvelBeanEvent } from '../../src/games/orvel/OrvelBeanEvent';
import { SeatPoker } from '../../src/games/orvel/SeatPoker';
import { VindleBeanEvent } from '../../src/games/vindle/VindleBeanEvent';
import { playNow } from '../../src/shell/playNow';
import { ownTiles, readTable, waitForBet } from '../harness/bettingPlayer';
import { tapAt } from '../harness/fingers';
import { allOf, middleOf } from '../harness/nodes';
import { startApp } from '../harness/startApp';
import { toTable } from '../harness/toTable';
import type { World } from '../harness/World';

const tables = { ludra: LudraBeanEvent, vindle: VindleBeanEvent, korrin: KorrinBeanEvent, orvel: OrvelBeanEvent };

async function sitDownAt(game: GameKey): Promise<World> {
  const app = await startApp();
  await toTable(app, game, { chips: 100_000_000 });
  return app;
}

/** Calls along, where that is needed, until the table tells this. */
async function playUntil(app: World, event: EventName): Promise<void> {
  let isTold = false;
  g.eventCenter.on(event, () => (isTold = true), app);
  while (!isTold) {
    if (app.visible('btn_call')) await app.tap('btn_call');
    await app.run(0.1);
  }
}

/** The dial promises no time that he doesn't have, and keeps little from him. */
async function expectTimeToArrange(app: World): Promise<void> {
  const left = Number(app.find('count_down_label').component(Label).text);
  const { clock } = app;
  const seenAt = clock.now();
  await playUntil(app, KorrinBeanEvent.EVT_BROADCAST_GAME_OVER);
  expect((clock.now() - seenAt) / 1000 - left).toBeLessThan(1 + GRACE);
  expect((clock.now() - seenAt) / 1000).toBeGreaterThan(left);
}

it.each([[[4]], [[5.5, 5.5]]])(
  'who looks away from arranging his tiles for %s s finds the time that is left',
  async (absences) => {
    const app = await sitDownAt('korrin');
    await playUntil(app, KorrinBeanEvent.EVT_BROADCAST_ARRANGE_COUNT_DOWM);
    for (const seconds of absences) {
      await app.lookAway(seconds);
      await app.run(0.5);
    }
    await expectTimeToArrange(app);
  },
);

it('whose phone had stopped the page when the arranging began finds the time that is left', async () => {
  const app = await sitDownAt('korrin');
  await playUntil(app, KorrinBeanEvent.EVT_BROADCAST_DEAL);
  await playUntil(app, KorrinBeanEvent.EVT_BROADCAST_POT);
  await app.lookAway(4.8, 0);
  await app.run(1);
  await expectTimeToArrange(app);
});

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

const ends = {
  ludra: (app: World) => app.visible('TotalAnim'),
  vindle: (app: World) => app.visible('VindleResultView'),
  korrin: showsGain,
  orvel: showsGain,
};

/** Cards and amounts. */
function showsGain(app: World): boolean {
  return readTable(app).hands.length > 0 && app.texts().some((text) => /^\+\d/.test(text));
}

describe.each(Object.keys(ends) as (keyof typeof ends)[])(
  'how a hand at %s has ended',
  { timeout: 180_000 },
  (game) => {
    it.each(Object.entries(disturbances))('is seen though %s', async (_, disturb) => {
      const app = await sitDownAt(game);
      await playUntil(app, tables[game].EVT_BROADCAST_GAME_START);
      await playUntil(app, tables[game].EVT_BROADCAST_GAME_OVER);
      await disturb(app);
      await app.until(() => ends[game](app), 5);
    });

    it('is told only once to who has seen it and loses his line before the next begins', async () => {
      const app = await sitDownAt(game);
      await playUntil(app, tables[game].EVT_BROADCAST_GAME_START);
      await playUntil(app, tables[game].EVT_BROADCAST_GAME_OVER);
      await app.until(() => ends[game](app));
      await app.run(1);
      const tell = vi.spyOn(g.ui, 'showTopTip');
      await disturbances['the line breaks']!(app);
      await playUntil(app, tables[game].EVT_BROADCAST_GAME_START);
      expect(tell.mock.calls.flat().join()).not.toContain('Hasil main');
    });

    it.each([
      ['sees the line come back', () => {}, () => {}],
      ['glances at something else then', (app: World) => app.host.hide(), (app: World) => app.host.show()],
    ])('is seen by who had no line when it was told, and %s', async (_, lookAway, lookAgain) => {
      const app = await sitDownAt(game);
      const table = (app.operator.world.tables.game(games[game].serverKey) as TableGame).tableOf(g.user.uid)!;
      let isOver = false;
      const tellEnd = table.tellEnd.bind(table);
      vi.spyOn(table, 'tellEnd').mockImplementation((packet, record) => {
        app.host.cut();
        tellEnd(packet, record);
        isOver = /GAME_?OVER/.test(packet.name);
      });
      while (!isOver) {
        if (app.visible('btn_call')) await app.tap('btn_call');
        await app.run(0.1);
      }
      lookAway(app);
      app.host.restore();
      await app.until(() => g.socketBean.hasGameLink);
      await app.run(0.1);
      lookAgain(app);
      await app.until(() => ends[game](app), 8);
    });
  },
);

it.each(['korrin', 'orvel'] as const)(
  'who has seen the pots paid at %s finds the cards when his line is back, and nobody wins again',
  async (game) => {
    const app = await sitDownAt(game);
    await playUntil(app, tables[game].EVT_BROADCAST_GAME_OVER);
    await app.until(() => showsGain(app));
    await app.until(() => !showsGain(app));
    g.eventCenter.emit(TableBeanEvent.RECONNECT_REQUEST);
    await app.run(0.3);
    expect(readTable(app).hands).not.toEqual([]);
    await expect(app.until(() => showsGain(app), 1.5)).rejects.toThrow();
  },
);

it('who had no line when the hands were opened at Orvel finds every card where it lay', async () => {
  const app = await sitDownAt('orvel');
  const table = (app.operator.world.tables.game('orvel') as TableGame).tableOf(g.user.uid)!;
  let missed: OrvelRound | undefined;
  const tellEnd = table.tellEnd.bind(table);
  vi.spyOn(table, 'tellEnd').mockImplementation((packet, record) => {
    const { round } = table as unknown as { round: OrvelRound };
    const isOwn = round.isOpen && round.playing(g.user.uid) !== undefined;
    if (isOwn) app.host.cut();
    tellEnd(packet, record);
    if (isOwn && packet.name.includes('GAME_OVER')) missed = round;
  });
  while (!missed) {
    if (app.visible('btn_call')) await app.tap('btn_call');
    await app.run(0.1);
  }
  app.host.restore();
  await app.until(() => showsGain(app), 8);
  const { hand, live } = missed;
  expect(allOf(director.root, CommPoker)[0]!.getCards()).toEqual(hand.middle);
  const hands = allOf(director.root, SeatPoker).map((cards) => cards.getCards());
  expect(hands).toEqual(expect.arrayContaining(live.map(({ player }) => player.cards)));
});

it('a new level’s chips stay in the purse of who hears once more how his hand has ended', async () => {
  const app = await sitDownAt('vindle');
  await playUntil(app, VindleBeanEvent.EVT_BROADCAST_GAME_OVER);
  const { accounts } = app.operator.world;
  accounts.addExp(g.user.uid, 5000);
  await app.run(0.1);
  g.eventCenter.emit(TableBeanEvent.RECONNECT_REQUEST);
  await app.run(1);
  expect(g.user.chips).toBe(accounts.byUid(g.user.uid)!.chips);
});

describe.each(['korrin', 'orvel'] as const)('what he has chosen ahead at %s', { timeout: 180_000 }, (game) => {
  let app: World;

  beforeEach(async () => {
    app = await sitDownAt(game);
    await chooseAhead();
  });

  /** To call whatever it costs. */
  async function chooseAhead(): Promise<void> {
    while (!app.visible('btn_auto_raise/tick')) {
      if (app.visible('btn_call')) await app.tap('btn_call');
      else if (app.visible('btn_auto_raise')) tapAt(middleOf(app.find('btn_auto_raise')));
      await app.run(0.1);
    }
  }

  it('acts on time while he looks at something else', async () => {
    const heard: string[] = [];
    for (const [name, event] of Object.entries(tables[game])) {
      const note = (record: unknown) => (record as { uid?: number })?.uid === g.user.uid && heard.push(name);
      if (/SPEAK|CHECK|CALL|RAISE|FOLD/.test(name)) g.eventCenter.on(event as EventName, note, app);
    }
    app.host.hide();
    while (heard.length === 0) await app.run(0.1, () => {});
    await app.run(0.7, () => {});
    expect(heard).toEqual([expect.stringContaining('SPEAK'), expect.stringMatching(/CHECK|CALL|RAISE/)]);
  });

  it.each<[string, (app: World) => Promise<void>]>([
    ['a broken line', disturbances['the line breaks']!],
    ['a turn of the phone', async () => display.follow(844, 340)],
  ])('is still chosen after %s', async (_, disturb) => {
    const scene = app.find('Canvas');
    let isTold = false;
    g.eventCenter.on(tables[game].EVT_SVR_LOGIN_SUCCESS, () => (isTold = true), app);
    // the others sit still
    app.operatorClock.rest();
    await disturb(app);
    await app.until(() => isTold && (scene.isValid || director.sceneName === g.curScene), 8);
    await app.appears('btn_auto_raise/tick', 1);
  });
});

it.each(['korrin', 'orvel'] as const)(
  'a slider that is open at %s stays at its amount when the line breaks',
  async (game) => {
    const app = await sitDownAt(game);
    await waitForBet(app);
    await app.tap('btn_raise');
    await app.run(0.5);
    await app.drag('knob', 0, 60);
    const amount = app.text('btn_raise');
    expect(amount).toMatch(/^Naik \d/);
    await disturbances['the line breaks']!(app);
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
  const values = () => ownTiles(app).map(({ value }) => value);
  const before = values();
  await app.tap(ownTiles(app)[0]!.node);
  await app.run(0.2);
  expect(values()).not.toEqual(before);
});

it('who was to go home after the hand, and then asks for another table, gets there', async () => {
  const app = await sitDownAt('ludra');
  await playUntil(app, LudraBeanEvent.EVT_BROADCAST_GAME_START);
  g.tableRoad.visit.endsWithHand = true;
  await playUntil(app, LudraBeanEvent.EVT_BROADCAST_GAME_OVER);
  const { tid } = g.ludraLoginResponse!;
  if (app.visible('trust_btn')) await app.tap('trust_btn');
  await app.run(3);
  app.host.latency = 900;
  await app.tap('room_menu_btn');
  await app.tap('btn_switch');
  await app.until(() => ![undefined, tid].includes(g.ludraLoginResponse?.tid), 20);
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
  const { tid } = loginResponseOf(games[from])!;
  app.host.latency = 700;
  await go(app);
  await app.lookAway(8);
  await app.until(() => ![undefined, tid].includes(g.ludraLoginResponse?.tid), 20);
});

it.each(['ludra', 'vindle'] as const)(
  'who wants to go home after a hand at %s does so while he looks away',
  async (game) => {
    const app = await sitDownAt(game);
    await playUntil(app, tables[game].EVT_BROADCAST_GAME_START);
    g.tableRoad.visit.endsWithHand = true;
    await playUntil(app, tables[game].EVT_BROADCAST_GAME_OVER);
    app.host.hide();
    await app.run(17, () => {});
    expect(director.sceneName).toBe('Lobby');
  },
);

it('who went home without a line reads there what he has won as soon as the table has heard it', async () => {
  const app = await sitDownAt('ludra');
  app.host.answer('table/winNotice', { ret: 0, winChips: 7_000_000, playCount: 1, playTime: 60, time: 0 });
  app.host.cut();
  await app.run(3);
  g.eventCenter.emit(LobbyBeanEvent.EVT_QUIT_TO_LOBBY);
  await app.until(() => director.sceneName === 'Lobby');
  await app.run(3);
  expect(app.visible('LudraAppProfitView')).toBe(false);
  app.host.restore();
  await app.appears('LudraAppProfitView', 20);
});

it.each(['korrin', 'orvel'] as const)(
  'whose turn has come at %s is called once, though he hears of it twice',
  async (game) => {
    const app = await sitDownAt(game);
    const played = vi.spyOn(g.audio, 'playSound');
    await waitForBet(app);
    g.eventCenter.emit(tables[game].EVT_CLI_REQUEST_HOME_FORE);
    await app.run(1);
    expect(played.mock.calls.filter(([key]) => key === 'SPEAK')).toHaveLength(1);
  },
);
