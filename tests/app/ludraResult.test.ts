/*
 * Opens the result of a round from made-up records and checks its rows, its countdown and what it
 * tells the table. Each test starts in the lobby with an empty list, into which listeners put the
 * two events that closing can send. The order and number of entries in that list show that the
 * window reports once, and with the right event.
 */
import { beforeEach, expect, test } from 'vitest';
import { g } from '../../src/core/context';
import { TableBeanEvent } from '../../src/core/events';
import { Label, type Node } from '../../src/engine';
import type { GameOverRecord } from '../../src/games/ludra/LudraBeanEvent';
import { startApp } from '../harness/startApp';
import { toLobby } from '../harness/toLobby';
import type { World } from '../harness/World';

let app: World;
let told: string[];

const player = (uid: number, deltaChips: number, cardsTaem: number) => ({
  uid,
  userName: `P${uid}`,
  gender: 'f',
  pic: '',
  seatId: 0,
  seatChips: 0,
  userChips: 0,
  deltaChips,
  deltaExp: 0,
  cardsTaem,
  cardCount: 0,
});

/** The own player wins or loses against two others. */
function record(won: boolean): GameOverRecord {
  const { uid } = g.user;
  return {
    endOdds: 3,
    winnerUid: won ? uid : 2,
    playerCount: 3,
    players: [player(2, won ? -1500 : 3000, 0), player(uid, won ? 3000 : -1500, won ? 0 : 4), player(3, -1500, 0)],
    passPlayers: [{ uid: 3, passCount: 2 }],
  };
}

beforeEach(async () => {
  app = await startApp();
  await toLobby(app);
  await app.run(2);
  told = [];
  for (const event of [TableBeanEvent.EVT_TOTAL_CLOSE, TableBeanEvent.EVT_CLI_REQUEST_RETURN_TABLE])
    g.eventCenter.on(event, () => told.push(event), told);
});

async function open(won: boolean, isDoubleField = false): Promise<void> {
  g.ui.showWindow('TotalAnim', { data: record(won), isDoubleField });
  await app.appears('TotalAnim');
}

test('the own line stands first, and who lost without a tile left counts as one in double rooms', async () => {
  await open(true, true);
  const read = (row: Node, label: string) => row.get(label).component(Label).text;
  const rows = app.find('TotalAnim/BaseWindow/content_node/window_bg/rows').children;
  // Both losers have 0 tiles in the record and are shown with 1, while the winner keeps his 0.
  expect(rows.map((row) => [row.name, read(row, 'user_name'), read(row, 'count_num')])).toEqual([
    ['own_item', g.user.name, '0'],
    ['other_item', 'P2', '1'],
    ['other_item', 'P3', '1'],
  ]);
  // The profit is read after a second, when 3000 has to stand there in its short form.
  await app.run(1);
  expect(app.text('own_item/profit')).toBe('+3K');
  expect(app.texts()).toContain('X3');
});

test('it closes by itself after five seconds, those in the background included', async () => {
  await open(false);
  await app.run(1.5);
  // After 1.5 of five seconds 3.5 remain, shown rounded up.
  expect(app.text('continue_btn')).toBe('LANJUT 4 S');
  await app.lookAway(2);
  await app.run(1.1);
  // 1.5, 2 in the background and 1.1 make 4.6 seconds, so it is still open; another 1.1 makes 5.7
  // and it has to be gone.
  expect(app.visible('TotalAnim')).toBe(true);
  await app.run(1.1);
  expect(app.visible('TotalAnim')).toBe(false);
  expect(told).toEqual([TableBeanEvent.EVT_TOTAL_CLOSE]);
});

test.each([
  ['quit_btn', TableBeanEvent.EVT_CLI_REQUEST_RETURN_TABLE],
  ['continue_btn', TableBeanEvent.EVT_TOTAL_CLOSE],
])('%s closes it and tells the table', async (button, event) => {
  await open(true);
  await app.tap(button);
  // Runs past the five seconds, so a countdown that went on after the tap would add a second
  // event.
  await app.run(6);
  expect(app.visible('TotalAnim')).toBe(false);
  expect(told).toEqual([event]);
});
