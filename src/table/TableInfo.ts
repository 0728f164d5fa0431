import type { GameDescription } from '../core/games';
import type { EnterRecord } from '../core/records';
import { enterTable } from '../shell/enterTable';
import { type MagicThrow, throwMagic } from './talk/throwMagic';

/** One game as seen from outside its tables: quick play, and what players throw at each other. */
export class TableInfo {
  constructor(
    protected readonly game: GameDescription,
    /** What quick play asks for. */
    private readonly wish: () => EnterRecord,
  ) {}

  playNow(): void {
    enterTable(this.game, this.wish());
  }

  sendMagic(magic: MagicThrow): void {
    throwMagic(this.game.serverKey, magic);
  }
}
