/*
 * Measures the layout of windows, scenes and lobbies on displays of several shapes, before and
 * after a turn. The helpers return lists of what is wrong, so an empty list means a good layout.
 * Names or widths stand beside these lists in the comparisons, so that a failure tells which case
 * it was.
 */
import { expect, it } from 'vitest';
import { g } from '../../src/core/context';
import { Button, director, display, Label } from '../../src/engine';
import type { WindowName } from '../../src/shell/windows/Windows';
import { clashes, cutOff, emptySides } from '../harness/layout';
import { startApp } from '../harness/startApp';
import { toLobby } from '../harness/toLobby';
import { show as showEverything } from '../situations/lobbyFull';

/**
 * Large amounts, here and in the player's chips, give the labels long texts to find room for.
 */
const PROFIT = { winChips: 987_654_321_000, playCount: 27, playTime: 3725, time: 1_600_000_000 };
const WINDOWS: [WindowName, object?][] = [
  ['FadaView'],
  ['ExchangeShopView'],
  ['FadaLottery'],
  ['LuckyFada'],
  ['NewFeedBackView'],
  ['HajraView'],
  ['HajraResultView', { item: [] }],
  ['LesserBairamView'],
  ['ChristmasPreView'],
  ['LudraAppProfitView', PROFIT],
];
/** Tablets, old and long phones, browsers with an address bar; and what each becomes when it is turned. */
const TURNS = [
  [960, 720, 1684, 640],
  [960, 640, 960, 720],
  [1422, 640, 960, 640],
  [1684, 640, 1422, 640],
] as const;

it.each(TURNS)('full windows fill a display of %i x %i, also when it becomes %i x %i', async (...turn) => {
  const [width, height, nextWidth, nextHeight] = turn;
  const app = await startApp({ width, height });
  await toLobby(app, { chips: 987_654_321_000 });
  await app.run(3);
  for (const [name, params] of WINDOWS) {
    // The window before this one left the display turned, so each has to start again from the
    // first size.
    display.follow(width, height);
    g.ui.window.addWindow(name, params);
    await app.run(0.5);
    const window = app.find(`${name}/BaseWindow/content_node/window_bg`);
    // The first round measures the window as it opened, the second after the turn: opened at 960 x
    // 720, for example, and then measured at 1684 x 640.
    for (const page of [[width, height] as const, [nextWidth, nextHeight] as const]) {
      display.follow(...page);
      await app.run(0.1);
      expect([name, emptySides(window.children[0]!)]).toEqual([name, []]);
      expect([name, cutOff(window, Button), clashes(window)]).toEqual([name, [], []]);
    }
    g.ui.window.removeAllWindow();
    await app.run(0.1);
  }
});

it.each(TURNS)('a scene of %i x %i fills the page under a window when that becomes %i x %i', async (...turn) => {
  const [width, height, nextWidth, nextHeight] = turn;
  const app = await startApp({ width, height });
  await toLobby(app);
  // Functions, because the second background exists only after the scene at the end of the first
  // round has loaded. The lobby is measured first, then the Ludra table.
  for (const scenery of [() => g.bgNode!, () => app.find('room_bg')]) {
    await app.run(3);
    g.ui.showWindow('HelpView');
    await app.run(0.5);
    // The window is open during the turn, so the scene beneath it and the cover between them both
    // have to follow.
    display.follow(nextWidth, nextHeight);
    await app.run(0.5);
    expect([emptySides(scenery()), emptySides(app.find('WindowCover'))]).toEqual([[], []]);
    g.ui.window.removeAllWindow();
    display.follow(width, height);
    director.loadScene('LudraGame');
  }
});

const EDITIONS = ['ludra', 'korrin', 'vindle', 'orvel'];

it.each(EDITIONS)('the %s lobby has room for everything on every display', async (edition) => {
  for (const [width, height] of TURNS) {
    // Each size gets a fresh start of the app, so this measures a lobby built for the display and
    // not one that was turned.
    const app = await startApp({ width, height, query: `edition=${edition}` });
    await showEverything(app);
    await app.run(3);
    const lobby = director.root.get('LobbyCanvas');
    expect([width, cutOff(lobby, Label), clashes(lobby)]).toEqual([width, [], []]);
  }
});
