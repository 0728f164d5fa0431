import { g } from '../../src/core/context';
import { VindleBeanEvent as E } from '../../src/games/vindle/VindleBeanEvent';
import type { World } from '../harness/World';
import { atTable, snapshot } from './vindleTable';

export const at = 0.6;

/** Somebody throws a card, the own player answers it and is paid. */
export async function show(app: World): Promise<void> {
  await atTable(app);
  await app.run(1);
  const [own, , , , payer] = snapshot().players;
  const answer = { uid: own!.uid, seatId: 0, cardCount: 1, cards: [0x2a], userCardCount: 4, isCall: 1 };
  g.eventCenter.emit(E.EVT_BROADCAST_USER_DISCARD, { ...answer, cardType: 0, taem: 22, odds: 173 });
  g.eventCenter.emit(E.EVT_BROADCAST_CALL_PUNISH, {
    ...{ punishChips: 2500, callUid: own!.uid, callSeatId: 0, callUserChips: own!.userChips + 2500 },
    ...{ beCallUid: payer!.uid, beCallSeatId: 4, beCallUserChips: payer!.userChips - 2500, odds: 173 },
  });
}
