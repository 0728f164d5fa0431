import type { TurnOffer } from './turnChoices';

/** What somebody has done since the pots were last collected. */
export type BetAction = 'check' | 'call' | 'raise';

/** Somebody who was dealt in. */
export interface Bettor {
  uid: number;
  seatId: number;
  /** Left on his seat. */
  seatChips: number;
  /** Put in since the pots were last collected. */
  bet: number;
  action?: BetAction;
  /** He has folded or gone: nobody has to match his bet. */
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
  return {
    ...withPlayer(hand, uid, { action: undefined }),
    turn: { uid, seatId, minBet, maxBet, canCall, canCheck, askedAt },
  };
}

export const afterAnswer = (hand: HandState): HandState => ({
  ...hand,
  turn: hand.turn && { ...hand.turn, isAnswered: true },
});

export function afterBet(hand: HandState, { uid, total, action, bet, seatChips }: Bet): HandState {
  return { ...withPlayer(hand, uid, { action, bet, seatChips }), total, turn: undefined };
}

/** He may go while somebody else is on turn, who then has less to match. */
export function afterFold(hand: HandState, uid: number): HandState {
  const left = withPlayer(hand, uid, { isOut: true });
  const { turn } = hand;
  return { ...left, turn: turn && turn.uid !== uid ? { ...turn, ...newOffer(left, turn) } : undefined };
}

export const afterLeave = (hand: HandState, uid: number): HandState =>
  withPlayer(afterFold(hand, uid), uid, { hasLeft: true });

function newOffer(hand: HandState, { uid, minBet, maxBet, canCall, canCheck }: Turn): TurnOffer {
  const { seatChips = 0 } = bettor(hand, uid) ?? {};
  const most = Math.min(maxBet, matchable(hand, uid));
  const call = toCall(hand, uid);
  return {
    // where nobody can match a raise both amounts name all his chips, as the server's do
    ...(most > call ? { minBet: Math.min(minBet, most), maxBet: most } : { minBet: seatChips, maxBet: seatChips }),
    ...(call === 0 ? { canCall: 0, canCheck: 1 } : { canCall, canCheck }),
  };
}

/** All bets have joined the pots. */
export function afterRound(hand: HandState): HandState {
  const players = hand.players.map((player) => ({ ...player, bet: 0, action: undefined }));
  return { ...hand, players, turn: undefined };
}

/** Nobody is asked any more. */
export const afterBetting = (hand: HandState, stage: 'cards' | 'over'): HandState => ({
  ...hand,
  stage,
  turn: undefined,
});

export function afterWin(hand: HandState, uid: number, chips: number): HandState {
  const seatChips = (bettor(hand, uid)?.seatChips ?? 0) + chips;
  return { ...withPlayer(hand, uid, { seatChips }), total: hand.total - chips };
}

/** Somebody who sits there with his cards, folded or not. */
export const bettor = (hand: HandState | undefined, uid: number): Bettor | undefined =>
  hand?.players.find((player) => player.uid === uid && !player.hasLeft);

/** He can still win. */
export function isPlaying(hand: HandState | undefined, uid: number): boolean {
  const player = bettor(hand, uid);
  return player !== undefined && !player.isOut && hand?.stage !== 'over';
}

/** What it costs him to stay in. */
export function toCall(hand: HandState, uid: number): number {
  const bets = hand.players.map((player) => (player.isOut ? 0 : player.bet));
  return Math.max(0, Math.max(...bets) - (bettor(hand, uid)?.bet ?? 0));
}

/** What others could match of what he might add. */
function matchable(hand: HandState, uid: number): number {
  const others = hand.players.filter((player) => player.uid !== uid && !player.isOut);
  const richest = Math.max(0, ...others.map(({ bet, seatChips }) => bet + seatChips));
  return Math.max(0, richest - (bettor(hand, uid)?.bet ?? 0));
}

/** He will have to decide something again, unless all others give up. */
export function willBeAsked(hand: HandState, uid: number): boolean {
  const { seatChips = 0, isOut } = bettor(hand, uid) ?? {};
  return hand.stage === 'bets' && !isOut && seatChips > 0 && matchable(hand, uid) > 0;
}

/** What stands over his head. */
export function titleOf({ isOut, seatChips, action }: Bettor): BetAction | 'fold' | 'allin' | 'name' {
  if (isOut) return 'fold';
  return seatChips <= 0 ? 'allin' : (action ?? 'name');
}

function withPlayer(hand: HandState, uid: number, change: Partial<Bettor>): HandState {
  return { ...hand, players: hand.players.map((player) => (player.uid === uid ? { ...player, ...change } : player)) };
}
