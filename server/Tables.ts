import type { GameService, TableDirectory, TableSeat } from './contract';

/** Finds the games and their seated players. */
export class Tables implements TableDirectory {
  private readonly games = new Map<string, GameService>();

  add(game: GameService): void {
    this.games.set(game.gameType, game);
  }

  game(gameType: string): GameService | undefined {
    return this.games.get(gameType);
  }

  all(): GameService[] {
    return [...this.games.values()];
  }

  seatOf(uid: number) {
    for (const game of this.games.values()) {
      const seat = game.seatOf(uid);
      if (seat) return describe(seat, game.gameType);
    }
    return undefined;
  }

  isAtStake(uid: number): boolean {
    return this.all().some((game) => game.isAtStake?.(uid));
  }
}

/** Games may hand out their own seat objects, whose methods a plain copy would lose. */
function describe(seat: TableSeat, gameType: string) {
  const { tid, classId, tableType, seatId } = seat;
  return {
    gameType,
    tid,
    classId,
    tableType,
    seatId,
    uidAt: (place: number) => seat.uidAt(place),
    broadcast: (message: Record<string, unknown>) => seat.broadcast(message),
  };
}
