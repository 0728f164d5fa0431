import type { GameDescription } from '../core/games';
import type { EnterRecord } from '../core/records';
import { enterTable } from '../shell/enterTable';

/** One game as seen from outside its tables. */
export class TableInfo {
  constructor(
    protected readonly game: GameDescription,
    /** What quick play asks for. */
    private readonly wish: () => EnterRecord,
  ) {}

  playNow(): void {
    enterTable(this.game, this.wish());
  }
}
