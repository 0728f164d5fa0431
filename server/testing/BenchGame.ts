import { tableTypes } from '../../src/protocol/gameFacts';
import type { BackendSession, GameService, GameServiceFactory, RoomInfo, TableSeat } from '../contract';

/** A table without a game: whoever is put on the bench sits there, and everything said at the table is noted. */
export class BenchGame implements GameService {
  readonly gameId = 20;
  readonly gameType = 'zq';
  readonly bench: number[] = [];
  readonly said: Record<string, unknown>[] = [];
  readonly plugIn: GameServiceFactory = () => this;

  connect(): BackendSession {
    return { receive: () => {}, closed: () => {} };
  }

  rooms(): RoomInfo[] {
    return [];
  }

  findTable(tid: number) {
    return tid === 31 ? { tid, tableType: tableTypes.LUDRA_NORMAL, classId: 1901 } : undefined;
  }

  seatOf(uid: number): TableSeat | undefined {
    const seatId = this.bench.indexOf(uid);
    if (seatId < 0) return undefined;
    return {
      tid: 31,
      classId: 1901,
      tableType: tableTypes.LUDRA_NORMAL,
      seatId,
      uidAt: (place) => this.bench[place],
      broadcast: (message) => this.said.push(message),
    };
  }
}
