/*
 * Plays one round of the hundred-player game up to a jackpot whose result is made up here. The
 * player really joins and bets on regions 0, 1 and 2; after that the pot and game-over messages
 * are emitted by hand on the event centre. All balances build on the chips read from g.user just
 * before, so they stay consistent.
 */
import { g } from '../../src/core/context';
import { nowOwns } from '../../src/core/user/holdings';
import { director } from '../../src/engine';
import { KorrinHundredBeanEvent } from '../../src/hundred/korrin/KorrinHundredBeanEvent';
import { betOn } from '../harness/hundredPlayer';
import { toTable } from '../harness/toTable';
import type { World } from '../harness/World';

export const at = [6, 10.6, 12, 13.6, 15];

const WON = { odds: 2, winChips: 6_000_000, potFee: 120_000 };
/**
 * In each tile the two hex digits add up to six: 3+3, 2+4, 1+5, 0+6.
 */
const SIX_DEVIL = { cards: [0x33, 0x24, 0x15, 0x06], cardType: 6, taemA: 0, taemB: 0 };
const PLAIN = { cards: [0x12, 0x23, 0x11, 0x04], cardType: 1, taemA: 8, taemB: 6 };

/** Six devils open the jackpot, and the own player gets a share. */
export async function show(app: World): Promise<void> {
  director.loadScene('Login');
  await toTable(app, 'korrinHundred', { player: { name: 'Budi', gender: 'm' }, chips: 128_500_000 });
  await betOn(app, 0, 1, 2);
  await app.run(6);
  app.host.cut();
  const { uid, chips } = g.user;
  const players = [{ uid, winChips: 2_000_000, userChips: chips + 5_000_000 }];
  const lost = { odds: -1, winChips: -3_000_000, potFee: 0, players: [] };
  // as soon as the table tells it
  nowOwns({ chips: chips + 5_000_000 });
  // The balance continues from the bet winnings: 5,000,000 already credited plus this share of
  // 25,000,000 gives chips + 30,000,000.
  const share = { uid, winChips: 25_000_000, userChips: chips + 30_000_000 };
  g.eventCenter.emit(KorrinHundredBeanEvent.EVT_BROADCAST_POT, {
    potChips: 90_000_000,
    pots: [share],
  });
  g.eventCenter.emit(KorrinHundredBeanEvent.EVT_BROADCAST_GAME_OVER, {
    potChips: 810_240_000,
    players,
    regions: [
      { regionId: 0, ...lost, ...PLAIN },
      { regionId: 1, ...WON, ...SIX_DEVIL, players },
      { regionId: 2, ...lost, ...PLAIN },
      { regionId: 3, ...lost, ...PLAIN },
      { regionId: 4, ...lost, odds: 0, ...PLAIN },
    ],
  });
}
