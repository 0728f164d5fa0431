import type { GameService, TableDirectory } from './contract';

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
      if (seat) return { ...seat, gameType: game.gameType };
    }
    return undefined;
  }
}
