import { g } from '../../src/core/context';
import { OrvelBeanEvent as E, type GameOverRecord } from '../../src/games/orvel/OrvelBeanEvent';
import type { World } from '../harness/World';
import { atTable, snapshot } from './orvelTable';

/** Hands lie open, the first pot is on its way. */
export const at = 4.2;

const HANDS = [[0x3e, 0x4a], [0x1a, 0x2a], undefined, [0x19, 0x29], [0x3d, 0x3c], [0x12, 0x22]];

export async function show(app: World): Promise<void> {
  const cards = [0x3a, 0x4c, 0x17, 0x2e, 0x1e];
  await atTable(app, () => ({ cards, tableStatus: 10, isBetting: 0 }));
  const { players } = snapshot();
  g.eventCenter.emit(E.EVT_BROADCAST_POT, { pots: [{ potChips: 425_000 }, { potChips: 60_000 }] } as never);
  g.eventCenter.emit(E.EVT_BROADCAST_COMPARE_HAND_CARD, {
    players: players.map(({ uid, seatId }, i) => ({
      ...{ uid, seatId, isFold: HANDS[i] ? 0 : 1, isPlaying: 1, cards: HANDS[i] ?? [] },
      cardType: HANDS[i] && (i === 0 ? 60 : 20),
    })),
  } as never);
  g.eventCenter.emit(E.EVT_BROADCAST_GAME_OVER, {
    players: players.map(({ uid, seatId, seatChips, userChips }, i) => ({
      ...{ uid, seatId, seatChips, userChips, isShowdown: 1, isFold: HANDS[i] ? 0 : 1, result: i === 0 ? 2 : 1 },
      ...{ deltaChips: i === 0 ? 345_000 : -80_000, cardType: i === 0 ? 60 : 20 },
      maxCards: [0x3e, 0x2e, 0x1e, 0x3a, 0x4a],
    })),
    pots: [425_000, 60_000].map((potChips) => ({
      potChips,
      winners: [{ uid: players[0]!.uid, winChips: potChips }],
    })),
  } as unknown as GameOverRecord);
}
