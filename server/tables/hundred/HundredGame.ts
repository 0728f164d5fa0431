import type { Account, HundredNews, RoomInfo, World } from '../../contract';
import { type GameType, type Room, roomOf } from '../../rooms';
import type { GameTable } from '../GameTable';
import type { TableOptions } from '../TableCompany';
import { type Refusal, TableGame, tooPoorFor } from '../TableGame';
import type { TableLogin, TableProtocol } from '../tableProtocol';
import { HundredTable } from './HundredTable';

interface HundredDescription {
  gameType: GameType;
  protocol: TableProtocol;
  /** Chairs that the app shows, the player's own place included. */
  places: number;
  openTable(world: World, options: TableOptions): GameTable;
}

/** Everybody has a place, whether the others see him or not. */
const PLACES = 100;

/** A game whose every room is one table, open day and night. */
export class HundredGame extends TableGame {
  constructor(world: World, { places, ...game }: HundredDescription) {
    super(world, { ...game, seatCount: PLACES, company: [places, places] });
  }

  override rooms(tableType?: number): RoomInfo[] {
    return super.rooms(tableType).map((info) => {
      const table = this.tableIn(roomOf(this.gameType, info.classId)!) as HundredTable;
      return { ...info, tid: table.tid, pot: table.pot, online: table.crowdSize };
    });
  }

  /** Nobody comes only to look on, so what the room asks for counts at its door. */
  override tableFor(account: Account, login: TableLogin): GameTable | Refusal {
    const table = super.tableFor(account, { ...login, autoSit: 0 });
    if ('errorCode' in table || table.holds(account.uid)) return table;
    return account.chips < table.room.forbiddenPlayChips ? tooPoorFor(table.room) : table;
  }

  newsOf(tid: number): HundredNews | undefined {
    const table = this.tables.get(tid);
    return table instanceof HundredTable ? table.news : undefined;
  }

  protected override tableIn(room: Room): GameTable {
    return [...this.tables.values()].find((table) => table.room === room) ?? this.openTable(room);
  }
}
