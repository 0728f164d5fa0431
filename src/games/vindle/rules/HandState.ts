import { VindlePlayerStatus } from '../../../protocol/games/vindleCodes';
import type { Card } from '../../../shared/cards';
import type { Offer } from './selection';

/** Cards that can be seen. */
export interface OpenHand {
  cards: readonly Card[];
  /** Points, as the server counts them. */
  taem: number;
  /** 0, or the kind of a special hand. */
  cardType: number;
}

export interface PlayerState {
  uid: number;
  seatId: number;
  cardCount: number;
  /** Known of the own player only. */
  hand?: OpenHand;
}

export interface Turn {
  uid: number;
  seatId: number;
  /** Before the player has opened, taken or called, or after he has taken a card. */
  phase: 'speak' | 'discard';
  /** Client time. */
  startedAt: number;
  /** Only on the own turn, and only when there are cards to choose. */
  offer?: Offer;
}

/** One hand as everybody at the table sees it. */
export interface HandState {
  bankerSeatId: number;
  players: readonly PlayerState[];
  leftCards: number;
  /** In hundredths. */
  odds: number;
  turn?: Turn;
  /** Everybody's cards are being counted. */
  isOver?: true;
}

interface DealtPlayer {
  uid: number;
  seatId: number;
  cardCount?: number;
  cards?: readonly Card[];
  taem?: number;
  cardType?: number;
}

interface Choice {
  callCards?: readonly Card[];
  multiSet?: readonly (readonly Card[])[];
  suggest?: readonly Card[];
}

interface Snapshot {
  bankerSeatId: number;
  leftCardCount: number;
  odds: number;
  players: readonly (DealtPlayer & Choice & { playStatus: number })[];
}

interface Start {
  bankerSeatId: number;
  leftCardCount: number;
  odds: number;
  players: readonly DealtPlayer[];
}

interface Seated {
  uid: number;
  seatId: number;
}

interface Take extends Seated, Choice {
  leftCardCount: number;
  card: Card;
  cardCount: number;
  taem?: number;
  cardType?: number;
  handCards?: readonly Card[];
}

interface Discard extends Seated {
  cards: readonly Card[];
  userCardCount: number;
  taem?: number;
  cardType?: number;
  odds: number;
}

const PHASES: Partial<Record<number, Turn['phase']>> = {
  [VindlePlayerStatus.TAKING_CARD]: 'speak',
  [VindlePlayerStatus.PLAYING_CARD]: 'discard',
};

/** The hand that runs at a table, or nothing between two hands. `startedAt`: when it was told. */
export function handOfSnapshot(snapshot: Snapshot, startedAt: number): HandState | undefined {
  const players = snapshot.players.filter(
    ({ playStatus, cardCount = 0 }) => playStatus !== VindlePlayerStatus.NON_PLAY && cardCount > 0,
  );
  if (players.length === 0) return undefined;
  const speaker = players.find(({ playStatus }) => PHASES[playStatus]);
  const { bankerSeatId, leftCardCount, odds } = snapshot;
  return {
    bankerSeatId,
    leftCards: leftCardCount,
    odds,
    players: players.map(playerState),
    turn: speaker && {
      uid: speaker.uid,
      seatId: speaker.seatId,
      phase: PHASES[speaker.playStatus]!,
      startedAt,
      offer: offerOf(speaker),
    },
  };
}

export function startedHand({ bankerSeatId, leftCardCount, odds, players }: Start): HandState {
  return {
    bankerSeatId,
    leftCards: leftCardCount,
    odds,
    players: players.map(playerState),
  };
}

export function afterSpeak(hand: HandState, record: Seated & Choice, startedAt: number): HandState {
  const { uid, seatId } = record;
  return { ...hand, turn: { uid, seatId, phase: 'speak', startedAt, offer: offerOf(record) } };
}

export function afterTake(hand: HandState, record: Take, startedAt: number): HandState {
  const { uid, seatId, card, cardCount, leftCardCount, taem = 0, cardType = 0, handCards } = record;
  const cards = handCards?.length ? handCards : [...(playerOf(hand, uid)?.hand?.cards ?? []), card];
  return {
    ...withPlayer(hand, uid, cardCount, { cards, taem, cardType }),
    leftCards: leftCardCount,
    turn: { uid, seatId, phase: 'discard', startedAt, offer: offerOf(record) },
  };
}

export function afterDiscard(hand: HandState, record: Discard): HandState {
  const { uid, cards, userCardCount, taem = 0, cardType = 0, odds } = record;
  const left = playerOf(hand, uid)?.hand?.cards.filter((card) => !cards.includes(card)) ?? [];
  return {
    ...withPlayer(hand, uid, userCardCount, { cards: left, taem, cardType }),
    odds,
    turn: undefined,
  };
}

/** Who goes has no part in it any more. */
export function afterLeaving(hand: HandState, uid: number): HandState {
  const turn = hand.turn?.uid === uid ? undefined : hand.turn;
  return { ...hand, turn, players: hand.players.filter((player) => player.uid !== uid) };
}

export const endedHand = (hand: HandState): HandState => ({ ...hand, turn: undefined, isOver: true });

/** Who is left alone has nobody for whose sake he would have to stay. */
export const isBound = (hand: HandState, uid: number): boolean =>
  !hand.isOver && hand.players.length > 1 && playerOf(hand, uid) !== undefined;

export const playerOf = (hand: HandState, uid: number): PlayerState | undefined =>
  hand.players.find((player) => player.uid === uid);

const playerState = ({ uid, seatId, cardCount = 0, cards, taem = 0, cardType = 0 }: DealtPlayer): PlayerState => ({
  uid,
  seatId,
  cardCount,
  hand: cards && { cards, taem, cardType },
});

function offerOf({ callCards = [], multiSet, suggest = [] }: Choice): Offer | undefined {
  if (multiSet) return { kind: 'discard', groups: multiSet, suggested: suggest };
  return callCards.length > 0 ? { kind: 'call', cards: callCards } : undefined;
}

/** What lies in a hand is only noted where it can be seen. */
const withPlayer = (state: HandState, uid: number, cardCount: number, hand: OpenHand): HandState => ({
  ...state,
  players: state.players.map((player) =>
    player.uid === uid ? { ...player, cardCount, hand: player.hand && hand } : player,
  ),
});
