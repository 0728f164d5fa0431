import { KorrinCardType, KorrinPlayerStatus } from '../../../src/protocol/games/korrinCodes';
import type { SharedPot } from '../../rules/BettingHand';
import { type Arrangement, strengthOf } from '../../rules/korrin/arrangements';
import type { Result } from '../betting/BettingRound';
import type { Seat } from '../Member';
import type { KorrinParticipant, KorrinRound } from './KorrinRound';

/** What every packet about a player's chips tells; `userChips` are all he owns, those on the seat included. */
export function chipsOf({ account, seatId, chips }: Seat) {
  return { uid: account.uid, seatId, seatChips: Math.min(chips, account.chips), userChips: account.chips };
}

/** A hand as dealt: the receiver sees his own tiles, of the others only how many they hold. */
export function dealtTo(participant: KorrinParticipant, receiver: number) {
  const { laid } = participant.player;
  const isSelf = participant.seat.account.uid === receiver;
  return {
    ...chipsOf(participant.seat),
    cardCount: laid.cards.length,
    isSelf: Number(isSelf),
    ...(isSelf ? laid : {}),
  };
}

/** The ways to lay the receiver's tiles; the first is how they lie now. */
export function arrangeGroupOf(participant: KorrinParticipant | undefined): Arrangement[] {
  if (!participant) return [];
  const { arrangements, laid } = participant.player;
  return [laid, ...arrangements.filter((other) => other !== laid)];
}

/** The part of a player's snapshot entry that speaks of the hand. */
export function inHand(round: KorrinRound, participant: KorrinParticipant, receiver: number) {
  const { player, hasConfirmed } = participant;
  return {
    ...dealtTo(participant, receiver),
    playStatus: statusOf(round, participant),
    bet: player.bet,
    ...(participant === round.speaker ? turnOf(round, participant) : {}),
    isConfirm: Number(hasConfirmed),
  };
}

function statusOf(round: KorrinRound, participant: KorrinParticipant): KorrinPlayerStatus {
  if (participant.player.hasFolded) return KorrinPlayerStatus.FOLD;
  if (round.isArranging) return KorrinPlayerStatus.COMBO_CARD;
  return participant === round.speaker ? KorrinPlayerStatus.SPEAKING : KorrinPlayerStatus.WAIT_FOR_SPEAK;
}

export function turnOf(round: KorrinRound, { player }: KorrinParticipant) {
  const { minBet, maxBet, canCheck, canCall } = round.hand.optionsOf(player);
  return { minBet, maxBet, canCheck: Number(canCheck), canCall: Number(canCall) };
}

/** The tiles are only shown when two hands had to be compared. */
export function gameOverOf(results: readonly Result<KorrinParticipant>[], pots: readonly SharedPot[]) {
  const isShowdown = results.filter(({ participant }) => !participant.player.hasFolded).length > 1;
  const uidAt = (seatId: number) => results.find((result) => result.participant.seat.seatId === seatId)!;
  return {
    pot: pots.reduce((sum, pot) => sum + pot.chips, 0),
    players: results.map(({ participant, seat, won, exp }) => {
      const { player } = participant;
      const isShown = isShowdown && !player.hasFolded;
      return {
        ...chipsOf(seat),
        userName: seat.account.name,
        pic: seat.account.picture,
        deltaChips: won - player.stake,
        deltaExp: exp,
        showCards: Number(isShown),
        ...(isShown ? player.laid : HIDDEN),
      };
    }),
    pots: pots.map(({ chips, winners }) => ({
      potChips: chips,
      winPlayerCounts: winners.map((winner) => ({
        uid: uidAt(winner.seatId).participant.seat.account.uid,
        winChips: winner.chips,
      })),
    })),
  };
}

const HIDDEN: Arrangement = { cards: [], cardType: KorrinCardType.TYPE_KARTU_BIASA, taemA: 0, taemB: 0 };

/** Folded hands don't count among somebody's best. */
export function playedHand({ player }: KorrinParticipant, won: number) {
  const { laid } = player;
  const isWhole = !player.hasFolded && laid.cards.length === 4;
  const bestHand = isWhole ? { strength: strengthOf(laid), text: JSON.stringify(laid) } : undefined;
  return { hasWon: won > 0, won: won - player.stake, bestHand };
}
