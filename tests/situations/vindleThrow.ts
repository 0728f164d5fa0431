import { g } from '../../src/core/context';
import { VindleBeanEvent as E, type TakeRecord } from '../../src/games/vindle/VindleBeanEvent';
import type { World } from '../harness/World';
import { atTable } from './vindleTable';

export const at = 1;

/** A second queen has come from the deck: the pair stands out. */
export async function show(app: World): Promise<void> {
  await atTable(app, { tableType: 1 });
  await app.run(1);
  const handCards = [0x3e, 0x43, 0x48, 0x2a, 0x3c, 0x4c];
  g.eventCenter.emit(E.EVT_BROADCAST_USER_TAKE_CARD, {
    ...{ uid: g.user.uid, seatId: 0, leftCardCount: 26, card: 0x4c, cardCount: 6, taem: 42, cardType: 0, handCards },
    ...{ multiSet: [[0x3c, 0x4c]], suggest: [0x3c, 0x4c] },
  } as TakeRecord);
}
