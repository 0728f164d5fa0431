import { OrvelGameStatus, OrvelPlayerStatus } from '../../../src/protocol/games/orvelCodes';
import { type Card, cardText } from '../../../src/shared/cards';
import type { SharedPot } from '../../rules/BettingHand';
import type { Result } from '../betting/BettingRound';
import type { Seat } from '../Member';
import type { OrvelParticipant, OrvelRound } from './OrvelRound';

/** Chips on the seat, and those that stayed in the purse. What was spent elsewhere comes off the seat when the purse is empty. */
export function seatChipsOf({ account, chips }: Seat) {
  const seatChips = Math.min(chips, account.chips);
  return { seatChips, userChips: account.chips - seatChips };
}

export const whoIs = ({ seat }: { seat: Seat }) => ({ uid: seat.account.uid, seatId: seat.seatId });
export const chipsOf = ({ seat }: { seat: Seat }) => ({ ...whoIs({ seat }), ...seatChipsOf(seat) });

export function turnOf({ hand }: OrvelRound, { player }: OrvelParticipant) {
  const { minBet, maxBet, canCall, canCheck } = hand.optionsOf(player);
  return { minBet, maxBet, canCall: Number(canCall), canCheck: Number(canCheck) };
}

/** New cards in the middle, and what they make of the receiver's hand, folded or not; of everybody's that lies open. */
export function streetFor(round: OrvelRound, dealt: Card[], receiver: number) {
  const { hand, playId, isOpen, live, participants } = round;
  const worth = (participant: OrvelParticipant | undefined) => {
    const best = participant && hand.bestOf(participant.player);
    return { cardType: best?.cardType ?? 0, maxCards: cardText(best?.cards ?? []) };
  };
  return {
    ...{ playId, leftCardCount: hand.cardsLeft, flopCards: dealt, turnCards: dealt, riverCards: dealt },
    isAllinShowdown: Number(isOpen),
    ...(isOpen
      ? { players: live.map((participant) => ({ ...whoIs(participant), ...worth(participant) })) }
      : worth(participants.find(({ seat }) => seat.account.uid === receiver))),
  };
}

/** Folded cards stay hidden. While cards are still to come, those tell what the hands are worth. */
export function showdownOf({ hand, playId, participants }: OrvelRound) {
  return {
    playId,
    dealDirection: 0,
    players: participants.map((participant) => {
      const { hasFolded, cards } = participant.player;
      const best = hand.bestOf(participant.player);
      return {
        ...whoIs(participant),
        isShowdown: Number(!hasFolded),
        isFold: Number(hasFolded),
        isPlaying: 1,
        cards: hasFolded ? [] : cards,
        isShowCardType: Number(hand.middle.length > 0 && !hasFolded),
        cardType: best.cardType,
        maxCards: cardText(best.cards),
      };
    }),
  };
}

export function gameOverOf(
  { hand, playId, live }: OrvelRound,
  results: readonly Result<OrvelParticipant>[],
  pots: readonly SharedPot[],
) {
  const uidAt = (seatId: number) => results.find(({ participant }) => participant.seat.seatId === seatId)!;
  return {
    playId,
    players: results.map(({ participant, seat, won, exp }) => {
      const { player } = participant;
      const isShown = live.length > 1 && !player.hasFolded;
      const best = isShown ? hand.bestOf(player) : undefined;
      return {
        ...chipsOf({ seat }),
        isShowdown: Number(isShown),
        isFold: Number(player.hasFolded),
        result: won > 0 ? WINNER : 0,
        deltaChips: won - player.stake,
        deltaExp: exp,
        maxCards: best?.cards ?? [],
        cardType: best?.cardType,
      };
    }),
    pots: pots.map(({ chips, seats, winners }) => ({
      potChips: chips,
      userCount: seats.length,
      winners: winners.map((winner) => ({
        uid: uidAt(winner.seatId).participant.seat.account.uid,
        winChips: winner.chips,
        deltaChips: winner.chips,
      })),
    })),
  };
}

const WINNER = 2;

/** Only whole hands that were held to the end count among somebody's best. */
export function playedHand({ hand }: OrvelRound, { player }: OrvelParticipant, won: number) {
  const isWhole = !player.hasFolded && hand.isComplete;
  const best = hand.bestOf(player);
  const bestHand = isWhole ? { strength: best.strength, text: cardText(best.cards) } : undefined;
  return { hasWon: won > 0, won: won - player.stake, bestHand };
}

/** How far the hand has come, by the cards in the middle. */
export function statusOf({ hand, isOpen }: OrvelRound): OrvelGameStatus {
  if (isOpen && hand.isComplete) return OrvelGameStatus.GAME_STATE_SHOW_HAND;
  const states: Record<number, OrvelGameStatus> = {
    0: OrvelGameStatus.GAME_STATE_HAND_BET,
    3: OrvelGameStatus.GAME_STATE_TURN_BET,
    4: OrvelGameStatus.GAME_STATE_RIVER_BET,
    5: OrvelGameStatus.GAME_STATE_SHOW_HAND_BET,
  };
  return states[hand.middle.length]!;
}

/** The part of a player's snapshot entry that speaks of the hand. */
export function inHand(round: OrvelRound, participant: OrvelParticipant) {
  const { player, action } = participant;
  const isShowdown = round.isOpen && !player.hasFolded;
  return {
    playStatus: playStatusOf(round, participant, action),
    betChips: player.bet,
    isShowdown: Number(isShowdown),
    preflopCardCount: player.cards.length,
    cards: player.cards,
    cardType: round.hand.bestOf(player).cardType,
  };
}

function playStatusOf(round: OrvelRound, participant: OrvelParticipant, action?: OrvelPlayerStatus) {
  const { player } = participant;
  if (player.hasFolded) return OrvelPlayerStatus.FOLD;
  if (participant === round.speaker) return OrvelPlayerStatus.SPEAKING;
  if (player.chips === 0) return OrvelPlayerStatus.ALLIN;
  return action ?? OrvelPlayerStatus.WAIT_FOR_SPEAK;
}

/** The receiver's own cards, and his buttons when it is his turn. */
export function ownPart(round: OrvelRound | undefined, ownSeat: Seat | undefined) {
  const own = round?.participants.find(({ seat }) => seat === ownSeat);
  if (!round || !own) return { selfCards: [], isBetting: 0 };
  const hand = { selfCards: own.player.cards, selfCardType: round.hand.bestOf(own.player).cardType };
  if (own !== round.speaker) return { ...hand, isBetting: 0 };
  const { minBet, maxBet, canCall, canCheck } = turnOf(round, own);
  const turn = { selfMinBet: minBet, selfMaxBet: maxBet, selfCanCall: canCall, selfCanCheck: canCheck };
  return { ...hand, isBetting: 1, ...turn, isQuickBet: 0, isQuickRaise: 0 };
}
