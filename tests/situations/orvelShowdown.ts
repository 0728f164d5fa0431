/*
 * Drives the end of an Orvel hand by emitting the table's own events, with no hand played. The
 * scene is set by atTable, then pots, open hands and game over follow in that order, all built
 * from one list of players.
 */
import { bestHand } from '../../server/rules/orvel/bestHand';
import { g } from '../../src/core/context';
import { OrvelBeanEvent as E, type GameOverRecord } from '../../src/games/orvel/OrvelBeanEvent';
import type { World } from '../harness/World';
import { atTable, snapshot } from './orvelTable';

/** Hands lie open, the first pot is on its way. */
export const at = 4.2;

const MIDDLE = [0x3a, 0x4c, 0x17, 0x2e, 0x1e];
/**
 * Indexed by seat. The undefined entry makes seat 2 count as folded, with no cards of its own.
 */
const HANDS = [[0x3e, 0x4a], [0x1a, 0x2a], undefined, [0x19, 0x29], [0x3d, 0x3c], [0x12, 0x22]];

export const show = (app: World): Promise<void> => showdown(app, [0, 0]);

/** The seats whose hands win the first pot and the next. */
export async function showdown(app: World, winners: readonly number[]): Promise<void> {
  await atTable(app, () => ({ cards: MIDDLE, tableStatus: 10, isBetting: 0 }));
  const players = snapshot().players.map(({ uid, seatId, seatChips, userChips }) => {
    const cards = HANDS[seatId] ?? [];
    // For the folded seat only the five middle cards are rated.
    const best = bestHand([...cards, ...MIDDLE]);
    const hand = { cards, isFold: HANDS[seatId] ? 0 : 1, isShowdown: 1, cardType: best.cardType, maxCards: best.cards };
    return { uid, seatId, seatChips, userChips, ...hand };
  });
  g.eventCenter.emit(E.EVT_BROADCAST_POT, { pots: [{ potChips: 425_000 }, { potChips: 60_000 }] } as never);
  g.eventCenter.emit(E.EVT_BROADCAST_COMPARE_HAND_CARD, { players } as never);
  g.eventCenter.emit(E.EVT_BROADCAST_GAME_OVER, {
    players: players.map((player) => ({
      ...player,
      deltaChips: winners.includes(player.seatId) ? 345_000 : -80_000,
    })),
    pots: [425_000, 60_000].map((potChips, i) => ({
      potChips,
      winners: [{ uid: players[winners[i]!]!.uid, winChips: potChips }],
    })),
  } as unknown as GameOverRecord);
}
