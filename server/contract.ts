import type { Clock } from '../src/shared/clock';
import type { Random } from '../src/shared/random';

/** What every piece of the operator works with; tests hand in a clock moved by hand and a seeded source. */
export interface World {
  clock: Clock;
  random: Random;
  accounts: AccountBook;
  tables: TableDirectory;
  pushes: PushService;
  visits: VisitBook;
  relief: ReliefDesk;
}

/** Members as the app's prize windows read them. */
export interface Prize {
  chips?: number;
  exp?: number;
  magic?: number;
  speaker?: number;
  ticket?: number;
}

/** What tasks and activities count. */
export type Deed = 'hands' | 'wins' | 'payments';

/** A player as the operator knows him. Bots have accounts too. */
export interface Account {
  uid: number;
  loginKey: string;
  name: string;
  gender: 'm' | 'f';
  picture: string;
  chips: number;
  exp: number;
  level: number;
  /** Magic emoji and speakers left, and whatever else is counted by name. */
  props: Record<string, number>;
  /** The gift worn at the seat; 0 for none. */
  giftId: number;
  isBot: boolean;
}

export interface AccountBook {
  byUid(uid: number): Account | undefined;
  /** The account only when the key is its current login key. */
  signedIn(uid: number, loginKey: string): Account | undefined;
  /** Changes the balance (never below 0) and tells the player, unless his table shows the change itself. */
  addChips(uid: number, delta: number, options?: { silent?: boolean }): number;
  addExp(uid: number, delta: number): void;
  /** For what people see on their own and each other's cards. */
  noteHand(uid: number, hand: PlayedHand): void;
  /** A fresh bot with a believable name, face and purse. Nobody mistakes it for a player, or for others in its company. */
  createBot(chips: number, company?: readonly Account[]): Account;
}

/** A hand somebody has played to its end. */
export interface PlayedHand {
  gameType: string;
  hasWon: boolean;
  /** Won less lost. */
  won: number;
  /** The multiplier with which he ended a hand of Ludra. */
  endOdds?: number;
  /** What he held, where games compare hands. */
  bestHand?: { strength: number; text: string };
}

export interface VisitBook {
  /**
   * Games call it when a player leaves a table: the lobby then shows him what he won there. The visit may still change
   * while the hand goes on that he has left.
   */
  end(uid: number, gameType: string, visit: TableVisit): void;
}

/** Helps players who can't pay for any game. */
export interface ReliefDesk {
  /** Games call it when a player has got up: perhaps he lost everything. */
  lookAfter(uid: number): void;
}

export interface TableVisit {
  /** Won less lost; may be negative. */
  winChips: number;
  /** Hands played. */
  playCount: number;
  /** Seconds at the table. */
  playTime: number;
}

export interface PushService {
  /** A system message to one player; nothing happens when he is not connected. */
  toUser(uid: number, type: number, members: Record<string, unknown>): void;
  toAll(type: number, members: Record<string, unknown>): void;
  /** The account signs in elsewhere: whoever listens for it hears that, and nothing more. */
  replace(uid: number): void;
}

/** A service behind the proxy: the broadcast service or the tables of one game. */
export interface Backend {
  connect(link: BackendLink): BackendSession;
}

/** The service's end of a link to one client. */
export interface BackendLink {
  /** When the client last said anything: every few seconds, unless its phone sleeps. */
  readonly heardAt: number;
  send(command: number, body: Uint8Array): void;
  close(): void;
}

export interface BackendSession {
  receive(command: number, body: Uint8Array): void;
  /** The client closed the link or its socket was lost. */
  closed(): void;
}

/** One room as the room lists show it. */
export interface RoomInfo {
  classId: number;
  tableType: number;
  blind: number;
  smallBlind: number;
  bigBlind: number;
  minBuyin: number;
  maxBuyin: number;
  forbiddenPlayChips: number;
  /** The list recommends a room to players who own this many stakes (4 when absent). */
  minBlindRate?: number;
  /** Players at its tables. */
  online: number;
  /** Hundred-player games list single tables with their jackpots. */
  tid?: number;
  pot?: number;
}

/** The tables of one game, behind the proxy and for the web API. */
export interface GameService extends Backend {
  /** As in the packet head. */
  readonly gameId: number;
  /** As in web requests: zq, korrin, orvel, vindle, korrinHundred, hundredHilo. */
  readonly gameType: string;
  rooms(tableType?: number): RoomInfo[];
  findTable(tid: number): { tid: number; tableType: number; classId: number } | undefined;
  /** Tables for a hundred players have more to tell. */
  newsOf?(tid: number): HundredNews | undefined;
  /** A bot opens a table of his own and waits there for company. */
  openFor?(host: Account, classId: number): void;
  /** Where a player holds a seat at this game, if he does. */
  seatOf(uid: number): TableSeat | undefined;
  /** He may lose here what he owns, whether he sits at a table or has left it before the end of his hand. */
  isAtStake?(uid: number): boolean;
}

export interface TableSeat {
  tid: number;
  classId: number;
  tableType: number;
  /** 0-based. */
  seatId: number;
  /** The uid on another seat of the same table. */
  uidAt(seatId: number): number | undefined;
  /** Sends a system message (JSON with a numeric type) to everybody at the table. */
  broadcast(message: Record<string, unknown>): void;
}

/** What a hundred-player table shows beside its rounds. */
export interface HundredNews {
  jackpot: number;
  /** Percent of the jackpot, by what opens it. */
  jackpotRule: Readonly<Record<number, number>>;
  /** When the jackpot opened last. */
  lastPaid?: {
    award: number;
    at: number;
    winners: readonly { account: Account; chips: number }[];
    /** What was drawn: tiles, or the regions that were hit. */
    card?: string;
    regionId?: readonly number[];
  };
  /** Past results, the newest first. */
  history: readonly unknown[];
  people: readonly Account[];
}

/** How a game plugs in: listed in games.ts, made once per operator. */
export type GameServiceFactory = (world: World) => GameService;

export interface TableDirectory {
  game(gameType: string): GameService | undefined;
  all(): GameService[];
  seatOf(uid: number): (TableSeat & { gameType: string }) | undefined;
  /** What he owns may be lost in a moment. */
  isAtStake(uid: number): boolean;
}
