/*
 * Stages the result window of a Ludra hand without playing one. A record made by result goes
 * through showResult, which starts the app, draws the room behind and opens TotalAnim with it.
 * Both functions are exported, so another situation can pass a different record or the
 * double-field flag.
 */
import { g } from '../../src/core/context';
import { director, display, Node } from '../../src/engine';
import type { GameOverRecord } from '../../src/games/ludra/LudraBeanEvent';
import { startApp } from '../../src/start/startApp';
import { roomPicture } from '../../src/table/roomCanvas';
import type { World } from '../harness/World';

export const at = 1;

/**
 * Seats follow from uids: uid 1 sits on seat 0, uid 4 on seat 3.
 */
const player = (uid: number, userName: string, gender: string, deltaChips: number, cardsTaem: number) => ({
  uid,
  userName,
  gender,
  pic: '',
  seatId: uid - 1,
  seatChips: 128_520_000,
  userChips: 128_520_000,
  deltaChips,
  deltaExp: 1,
  cardsTaem,
  cardCount: 0,
});

/**
 * In the won case the changes balance: 12,600 + 19,800 + 13,800 = 46,200.
 */
export const result = (won = true): GameOverRecord => ({
  endOdds: 3,
  winnerUid: won ? 1 : 3,
  playerCount: 4,
  players: [
    player(2, 'Sari Dewi', 'f', -12_600, 7),
    player(1, 'Budi', 'm', won ? 46_200 : -987_654_321_000, won ? 0 : 2),
    player(3, 'Maharani Kusumawardhani Putri', 'f', won ? -19_800 : 987_654_321_000, 1),
    player(4, 'Dewi Ayu', 'f', -13_800, 9),
  ],
  passPlayers: [
    { uid: 1, passCount: 0 },
    { uid: 2, passCount: 2 },
  ],
});

export async function showResult(app: World, data: GameOverRecord, isDoubleField: boolean): Promise<void> {
  startApp();
  const middle = { x: display.width / 2, y: display.height / 2 };
  director.root.addChild(new Node({ ...middle, children: [roomPicture('scene/ludra')] }));
  // The uid must be 1, since that entry of the record is the player's own.
  Object.assign(g, { user: { uid: 1, name: 'Budi', gender: 'm' } });
  await app.run(0.1);
  g.ui.showWindow('TotalAnim', { data, isDoubleField });
}

export const show = (app: World): Promise<void> => showResult(app, result(), false);
