import { g } from '../../src/core/context';
import { type DiscardRecord, VindleBeanEvent as E, type TakeRecord } from '../../src/games/vindle/VindleBeanEvent';
import type { World } from '../harness/World';
import { atTable } from './vindleTable';

export const at = 0.6;

/** Somebody takes a card and throws a pair. */
export async function show(app: World): Promise<void> {
  await atTable(app);
  await app.run(1);
  const who = { uid: 902, seatId: 2 };
  g.eventCenter.emit(E.EVT_BROADCAST_USER_TAKE_CARD, {
    ...who,
    leftCardCount: 26,
    card: 0,
    cardCount: 6,
  } as TakeRecord);
  await app.run(0.6);
  g.eventCenter.emit(E.EVT_BROADCAST_USER_DISCARD, {
    ...{ ...who, cardCount: 2, cards: [0x1b, 0x4b], userCardCount: 4, isCall: 0, odds: 144 },
  } as DiscardRecord);
}
