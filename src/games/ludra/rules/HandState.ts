import { LudraPlayStatus } from '../../../protocol/games/ludra';
import type { LaidTile, Tile } from '../../../shared/domino';

/** Nobody can be shown of whom the server doesn't say where he sits. */
const isSeated = ({ seatId }: { seatId: number }): boolean => seatId >= 0;

/** What can be seen of a player in the running hand. */
export interface PlayerState {
  uid: number;
  seatId: number;
  chips: number;
  tileCount: number;
  passes: number;
  /** Numbers he had no tile for, in order. */
  passedOn: readonly number[];
}

export interface Turn {
  seatId: number;
  uid: number;
  /** Client time. */
  startedAt: number;
  /** Own tiles that may be laid; empty on the turns of others. */
  playable: readonly Tile[];
}

export interface SeenPips {
  cardTaem: number;
  cardCount: number;
}

/** One hand as everybody at the table sees it. */
export interface HandState {
  players: readonly PlayerState[];
  /** In the order in which they were laid. */
  chain: readonly LaidTile[];
  /** Absent for who doesn't take part, or no longer. */
  ownTiles?: readonly Tile[];
  seen: readonly SeenPips[];
  turn?: Turn;
  /** Somebody has won. */
  isOver?: true;
}

interface Tracker {
  computeCardCounts?: readonly SeenPips[];
}

interface Snapshot extends Tracker {
  players: readonly {
    uid: number;
    seatId: number;
    seatChips: number;
    playStatus: number;
    cardCount?: number;
    cards?: readonly Tile[];
    suggestCard?: readonly Tile[];
  }[];
  outCards?: readonly LaidTile[];
  passPlayers?: readonly { uid: number; passCount: number }[];
  passCardCounts?: readonly { uid: number; cardTaem?: readonly number[] }[];
  countStartTime: number;
}

interface Start extends Tracker {
  players: readonly { uid: number; seatId: number; seatChips: number; cardCount: number; cards?: readonly Tile[] }[];
}

interface Speak {
  uid: number;
  seatId: number;
  suggestCards?: readonly Tile[];
  countStartTime: number;
}

interface Discard extends Tracker {
  uid: number;
  cardCount: number;
  selfCards?: readonly Tile[];
  outCards: readonly LaidTile[];
}

interface Pass {
  uid: number;
  seatChips: number;
  uidWin: number;
  seatChipsWin: number;
  passCount: number;
  cardTaem?: readonly number[];
}

/** The hand that runs at a table, or nothing between two hands. */
export function handOfSnapshot(snapshot: Snapshot): HandState | undefined {
  const players = snapshot.players.filter(isSeated).filter(({ playStatus }) => playStatus > LudraPlayStatus.LOOK_ON);
  if (players.length === 0) return undefined;
  const speaker = players.find(({ playStatus }) => playStatus === LudraPlayStatus.SPEAKING);
  return {
    players: players.map(({ uid, seatId, seatChips, cardCount = 0 }) => ({
      uid,
      seatId,
      chips: seatChips,
      tileCount: cardCount,
      passes: snapshot.passPlayers?.find((passed) => passed.uid === uid)?.passCount ?? 0,
      passedOn: sorted(snapshot.passCardCounts?.find((passed) => passed.uid === uid)?.cardTaem),
    })),
    chain: snapshot.outCards ?? [],
    ownTiles: players.find(({ cards }) => cards)?.cards,
    seen: snapshot.computeCardCounts ?? [],
    turn: speaker && {
      uid: speaker.uid,
      seatId: speaker.seatId,
      startedAt: snapshot.countStartTime,
      playable: speaker.suggestCard ?? [],
    },
  };
}

export function startedHand({ players, computeCardCounts = [] }: Start): HandState {
  return {
    players: players.filter(isSeated).map(({ uid, seatId, seatChips, cardCount }) => ({
      uid,
      seatId,
      chips: seatChips,
      tileCount: cardCount,
      passes: 0,
      passedOn: [],
    })),
    chain: [],
    ownTiles: players.find(({ cards }) => cards)?.cards,
    seen: computeCardCounts,
  };
}

export function afterSpeak(hand: HandState, { uid, seatId, countStartTime, suggestCards = [] }: Speak): HandState {
  return { ...hand, turn: { uid, seatId, startedAt: countStartTime, playable: suggestCards } };
}

/** The own tile lies before the server has answered; a refusal brings a snapshot. */
export function afterOwnPlay(hand: HandState, tile: LaidTile): HandState {
  return {
    ...hand,
    chain: [...hand.chain, tile],
    ownTiles: hand.ownTiles?.filter((own) => own !== tile.card),
    turn: undefined,
  };
}

export function afterDiscard(hand: HandState, record: Discard): HandState {
  return {
    ...withPlayer(hand, record.uid, { tileCount: record.cardCount }),
    chain: record.outCards,
    ownTiles: record.selfCards ?? hand.ownTiles,
    seen: record.computeCardCounts ?? hand.seen,
    turn: undefined,
  };
}

/** Normal rooms don't count the passes. */
export function afterPass(hand: HandState, record: Pass): HandState {
  const { uid, seatChips, uidWin, seatChipsWin, passCount, cardTaem } = record;
  const passed = { ...(passCount && { passes: passCount }), ...(cardTaem && { passedOn: sorted(cardTaem) }) };
  const paid = withPlayer(hand, uidWin, { chips: seatChipsWin });
  return { ...withPlayer(paid, uid, { ...passed, chips: seatChips }), turn: undefined };
}

export const afterEnd = (hand: HandState): HandState => ({ ...hand, turn: undefined, isOver: true });

/** The own player has gone, or everything is decided: he has no part in it any more. */
export const withoutOwn = (hand: HandState): HandState => ({ ...hand, ownTiles: undefined });

function withPlayer(hand: HandState, uid: number, change: Partial<PlayerState>): HandState {
  return { ...hand, players: hand.players.map((player) => (player.uid === uid ? { ...player, ...change } : player)) };
}

const sorted = (pips: readonly number[] = []): number[] => [...pips].sort((a, b) => a - b);
