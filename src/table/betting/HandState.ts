import type { TurnOffer } from './turnChoices';

/** What somebody has done since the pots were last collected. */
export type BetAction = 'check' | 'call' | 'raise' | 'allin';

/** Somebody who was dealt in. */
export interface Bettor {
  uid: number;
  seatId: number;
  /** Left on his seat. */
  seatChips: number;
  /** Put in since the pots were last collected. */
  bet: number;
  action?: BetAction;
  /** He has folded or gone. */
  isOut?: boolean;
  /** He has left his chair. When he sits there again, it is for the next hand. */
  hasLeft?: boolean;
}

export interface Turn extends TurnOffer {
  uid: number;
  seatId: number;
}

export interface RunningTurn extends Turn {
  /** Client time. Nobody knows how long somebody else has been thinking whom one finds at it. */
  askedAt?: number;
  /** The own player has acted; the server hasn't said yet what came of it. */
  isAnswered?: boolean;
}

/** The bets of one hand as everybody at the table sees them. */
export interface HandState {
  bankerSeatId: number;
  /** Also who has left since: the pots know them. */
  players: readonly Bettor[];
  /** Everything that was put in. */
  total: number;
  /** 'cards' decide when nobody is asked any more. */
  stage: 'deal' | 'bets' | 'cards' | 'over';
  turn?: RunningTurn;
}

/** Of one pot. */
export interface Winner {
  uid: number;
  winChips: number;
  /** Then on his seat; without it the winnings are added to what lies there. */
  seatChips?: number;
}

export interface Bet {
  uid: number;
  action: BetAction;
  seatChips: number;
  /** Everything he has put in since the pots were last collected. */
  bet: number;
  total: number;
}

/** Everybody has his first cards. */
export const afterDeal = (hand: HandState): HandState => (hand.stage === 'deal' ? { ...hand, stage: 'bets' } : hand);

/** Whose bet was refused is asked again, and his time runs on. */
export function afterSpeak(hand: HandState, turn: Turn, now: number): HandState {
  const { uid, seatId, minBet, maxBet, canCall, canCheck } = turn;
  const askedAt = hand.turn?.uid === uid ? hand.turn.askedAt : now;
  return { ...hand, turn: { uid, seatId, minBet, maxBet, canCall, canCheck, askedAt } };
}

export const afterAnswer = (hand: HandState): HandState => ({
  ...hand,
  turn: hand.turn && { ...hand.turn, isAnswered: true },
});

export function afterBet(hand: HandState, { uid, total, action, bet, seatChips }: Bet): HandState {
  return { ...withPlayer(hand, uid, { action, bet, seatChips }), total, turn: undefined };
}

/** He may go while somebody else is on turn, for whom nothing changes. */
export const afterFold = (hand: HandState, uid: number): HandState => ({
  ...withPlayer(hand, uid, { isOut: true }),
  turn: hand.turn?.uid === uid ? undefined : hand.turn,
});

export const afterLeave = (hand: HandState, uid: number): HandState =>
  withPlayer(afterFold(hand, uid), uid, { hasLeft: true });

/** All bets have joined the pots. */
export function afterRound(hand: HandState, total = hand.total): HandState {
  const players = hand.players.map((player) => ({ ...player, bet: 0, action: undefined }));
  return { ...hand, players, total };
}

/** Nobody is asked any more. */
export const afterBetting = (hand: HandState, stage: 'cards' | 'over'): HandState => ({
  ...hand,
  stage,
  turn: undefined,
});

export function afterWin(hand: HandState, { uid, winChips, seatChips }: Winner): HandState {
  const won = seatChips ?? (bettor(hand, uid)?.seatChips ?? 0) + winChips;
  return { ...withPlayer(hand, uid, { seatChips: won }), total: hand.total - winChips };
}

/** Somebody who sits there with his cards, folded or not. */
export const bettor = (hand: HandState | undefined, uid: number): Bettor | undefined =>
  hand?.players.find((player) => player.uid === uid && !player.hasLeft);

/** He can still win. */
export function isPlaying(hand: HandState | undefined, uid: number): boolean {
  const player = bettor(hand, uid);
  return player !== undefined && !player.isOut && hand?.stage !== 'over';
}

/** What it costs him to stay in. Bets stay where they are when their players go. */
export function toCall(hand: HandState, { bet }: Bettor): number {
  return Math.max(...hand.players.map((player) => player.bet)) - bet;
}

/** He will have to decide something again, unless all others give up. */
export function willBeAsked(hand: HandState, own: Bettor): boolean {
  const reach = ({ bet, seatChips, isOut }: Bettor) => bet + (isOut ? 0 : seatChips);
  const canBeBeaten = hand.players.some((player) => player !== own && reach(player) > own.bet);
  return hand.stage === 'bets' && !own.isOut && own.seatChips > 0 && canBeBeaten;
}

/** What stands over his head. */
export function titleOf({ isOut, seatChips, action }: Bettor): BetAction | 'fold' | 'name' {
  if (isOut) return 'fold';
  return seatChips <= 0 ? 'allin' : (action ?? 'name');
}

function withPlayer(hand: HandState, uid: number, change: Partial<Bettor>): HandState {
  return { ...hand, players: hand.players.map((player) => (player.uid === uid ? { ...player, ...change } : player)) };
}
