import { g } from '../../src/core/context';
import { VindleBeanEvent as E, type GameStartRecord } from '../../src/games/vindle/VindleBeanEvent';
import type { World } from '../harness/World';
import { atTable, snapshot } from './vindleTable';

export const at = 3;

/** Cards fly to everybody. */
export async function show(app: World): Promise<void> {
  await atTable(app);
  g.eventCenter.emit(E.EVT_BROADCAST_GAME_START, {
    ...{ bankerSeatId: 1, blind: 5000, leftCardCount: 27, odds: 100 },
    players: snapshot().players.map((player) => ({ ...player, cardCount: 5 })),
  } as unknown as GameStartRecord);
}
