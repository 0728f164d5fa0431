import { g } from '../../src/core/context';
import { VindleBeanEvent as E, type GameOverRecord } from '../../src/games/vindle/VindleBeanEvent';
import type { World } from '../harness/World';
import { atTable, snapshot } from './vindleTable';

/** All hands lie open. */
export const at = 4.2;

const HANDS = [
  { cards: [0x3e, 0x43, 0x48, 0x2a, 0x3c], taem: 32, deltaChips: -20_000 },
  { cards: [0x2e, 0x42], taem: 3, deltaChips: 60_000 },
  { cards: [0x12, 0x22, 0x33, 0x4d, 0x19], taem: 26, deltaChips: -10_000 },
  { cards: [0x1b, 0x2b, 0x35, 0x36, 0x47], taem: 38, deltaChips: -20_000 },
  { cards: [0x14, 0x25, 0x36, 0x47], taem: 22, deltaChips: -10_000 },
];

export async function show(app: World): Promise<void> {
  await endHand(app, 1);
}

/** Whoever opens wins. */
export async function endHand(
  app: World,
  opener: number,
  change: Partial<GameOverRecord> = {},
  hands: Record<number, object> = {},
): Promise<void> {
  await atTable(app);
  const { players } = snapshot();
  g.eventCenter.emit(E.EVT_BROADCAST_GAME_OVER, {
    ...{ openUid: players[opener]!.uid, followDrawUid: 0, gameoverType: 1, settleTime: 14 },
    players: players.map(({ uid, seatId, userChips }, i) => {
      const { deltaChips, ...hand } = HANDS[(i - opener + 1 + 5) % 5]!;
      const result = deltaChips > 0 ? 2 : 1;
      return {
        uid,
        seatId,
        userChips,
        ...hand,
        cardType: 0,
        deltaChips,
        finalDeltaChips: deltaChips,
        result,
        openResult: result,
        ...hands[i],
      };
    }),
    ...change,
  } as GameOverRecord);
}
