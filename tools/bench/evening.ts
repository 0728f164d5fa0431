import type { Browser, Page } from 'playwright-core';
import type { GameKey } from '../../src/core/games';
import { PLACES, sceneOpens, tapUntilAsked } from '../../tests/browser/player';
import { servePage } from '../servePage';

/** A cheap phone, in points; it draws two pixels for each. */
const PHONE = { width: 800, height: 360 };
const DESIGN = { width: 960, height: 640 };
/** Milliseconds. */
const AT_A_TABLE = 8000;
const AT_A_WINDOW = 1000;
const REST = 120_000;

const TABLES: Partial<Record<GameKey, string>> = {
  korrin: 'KorrinGame',
  orvel: 'OrvelGame',
  korrinHundred: 'KorrinHundred',
  diceHundred: 'DiceHundred',
};
const WINDOWS = [
  ...['AboutView', 'BackpackView', 'Coffer', 'ExchangeShopHelpView', 'ExchangeShopHistoryView', 'ExchangeShopView'],
  ...['FadaHelpView', 'FadaView', 'FirstFadaView', 'FlashSaleView', 'GiftShopView', 'LudraAppFriendView'],
  ...['LudraAppProfileView', 'LudraAppProfitView', 'LudraAppSettingView', 'NewTaskView', 'RankView', 'RedeemView'],
  ...['RouletteView', 'TimedAwardView', 'ActCenterView', 'MailView', 'SettingView', 'SignInView', 'ProfileView'],
  ...['PointPlayView', 'NewFeedBackView', 'SearchRoomView', 'HelpView'],
];

/** In bytes. */
export interface MemoryFigures {
  card: number;
  unpacked: number;
  sound: number;
  heap: number;
}

/** Phone builds have the app's context among the page's own names. */
declare const g: {
  ui: { window: { removeAllWindow(): void }; showWindow(name: string, params: object): void };
  eventCenter: { emit(event: string): void };
} & Record<`${GameKey}TableInfo`, { playNow(): void }>;
declare const countMemory: () => MemoryFigures;

/** A player goes from table to table and looks into everything: what the page holds after each part of his evening. */
export async function measureEvening(browser: Browser): Promise<[after: string, figures: MemoryFigures][]> {
  const { address, close } = await servePage();
  const context = await browser.newContext({ viewport: PHONE, deviceScaleFactor: 2 });
  try {
    const page = await context.newPage();
    await page.addInitScript({ path: 'tools/bench/countMemory.js' });
    await page.goto(`${address}?phone=android`);
    await sceneOpens(page, 'Login');
    await tapUntilAsked(page, onPhone(PLACES.guestButton), 'users/login');
    await sceneOpens(page, 'Lobby');
    await page.waitForTimeout(AT_A_TABLE);
    await page.evaluate(() => g.ui.window.removeAllWindow());
    const lobby = await count(page);
    await play(page, 'ludra', 'LudraGame');
    const ludra = await count(page);
    for (const [game, scene] of Object.entries(TABLES)) await play(page, game as GameKey, scene);
    const tables = await count(page);
    for (const name of WINDOWS) await look(page, name);
    const windows = await count(page);
    await page.evaluate(() => g.eventCenter.emit('LobbyBeanEvent.EVT_QUIT_TO_LOBBY'));
    await page.waitForTimeout(REST);
    return [
      ['the lobby', lobby],
      ['Ludra', ludra],
      ['four other tables', tables],
      [`${WINDOWS.length} windows`, windows],
      ['two minutes in the lobby', await count(page)],
    ];
  } finally {
    await context.close();
    await close();
  }
}

/** Where something that stands at the right edge lies on the wider phone. */
function onPhone({ x, y }: { x: number; y: number }) {
  const scale = PHONE.height / DESIGN.height;
  return { x: PHONE.width - (DESIGN.width - x) * scale, y: y * scale };
}

async function play(page: Page, game: GameKey, scene: string): Promise<void> {
  await page.evaluate((game) => g[`${game}TableInfo`].playNow(), game);
  await sceneOpens(page, scene);
  await page.waitForTimeout(AT_A_TABLE);
}

async function look(page: Page, name: string): Promise<void> {
  await page.evaluate((name) => {
    g.ui.window.removeAllWindow();
    g.ui.showWindow(name, {});
  }, name);
  await page.waitForTimeout(AT_A_WINDOW);
}

/** Some things are let go only after the task in which they were last used. */
async function count(page: Page): Promise<MemoryFigures> {
  const session = await page.context().newCDPSession(page);
  for (let times = 0; times < 2; times++) {
    await session.send('HeapProfiler.collectGarbage');
    await page.waitForTimeout(300);
  }
  return page.evaluate(() => countMemory());
}
