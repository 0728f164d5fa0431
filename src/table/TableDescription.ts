import type { GameKey } from '../core/games';
import type { TextKey } from '../core/lang/textKeys';
import type { Label, Node } from '../engine';
import type { TablePanels } from './panels/TablePanels';
import type { SearchLight } from './SearchLight';
import type { TableLayout } from './seats/SeatRing';
import type { SeatedPlayer } from './seats/TableSeat';
import type { ChatPanel } from './talk/ChatPanel';
import type { TableEventNames } from './traffic/tableTraffic';
import type { WaitingLabel } from './WaitingLabel';

export interface SnapshotPlayer extends SeatedPlayer {
  userChips: number;
  /** 1 while the server plays for him. */
  trustStatus?: number;
}

/** What the table adds to a snapshot. Windows over the table ask who sits here. */
export interface SeatedPlayers {
  sitDownPlayers?: readonly SeatedPlayer[];
  /** The own player, while he sits. */
  player?: SeatedPlayer;
}

/** What every snapshot of a table tells. */
export interface TableSnapshot extends SeatedPlayers {
  tid: number;
  classId: number;
  tableType: number;
  blind: number;
  /** Chips that a chair takes, where people choose theirs. */
  minBuyIn?: number;
  players: readonly SnapshotPlayer[];
}

export interface RoomDescription {
  game: GameKey;
  /** The game's own table of event names. */
  events: TableEventNames;
}

/** How a player may want to leave his seat. */
export type WayOut = 'return' | 'standUp' | 'switchTable';

export interface TableDescription extends RoomDescription {
  layout: TableLayout;
  /**
   * Where the list of rooms says how many chips a chair takes. Absent where the server gives chairs: nobody chooses one or
   * only looks on.
   */
  entryInList?: 'forbiddenPlayChips' | 'minBuyin';
  /**
   * What somebody is asked who wants to go in the middle of a hand, where he loses his bets by it. Elsewhere the server
   * plays his hand to its end, and he has to wait for that.
   */
  questions?: Readonly<Record<WayOut, TextKey>>;
  /** How the server says that no chair is left. */
  noChairLeft?: number;
  /** Before he changes tables his purse is counted; where his seat's chips are missing in it, he stands up first. */
  settlesFirst?: 'purse' | 'seat';
}

/** What every scene of a table has; its builder makes them. */
export interface RoomParts {
  layers: Record<'bg' | 'seat' | 'card' | 'operate' | 'anim' | 'menu' | 'top', Node>;
  panels: TablePanels;
  chat: ChatPanel;
  /** Turns while the connection is down. */
  miniLoading: Node;
}

/** What tables with chairs for their players have beside it. */
export interface TableParts extends RoomParts {
  searchLight: SearchLight;
  waitingLabel: WaitingLabel;
  /** Over everything while the server plays for the player. */
  trustCover: Node;
  ownChips: Label;
}
