import type { Clock } from '../../src/shared/clock';
import type { Pushes } from '../broadcast/Pushes';
import type { Account, TableDirectory } from '../contract';

export type Place = 'away' | 'lobby' | 'table';

interface Needs {
  clock: Clock;
  pushes: Pushes;
  tables: TableDirectory;
}

const HOUR = 3600 * 1000;
const HABIT: readonly Place[] = ['away', 'lobby', 'table'];

/** Tells where people are just now. */
export class Presence {
  constructor(private readonly needs: Needs) {}

  of(player: Account): Place {
    const { pushes, tables } = this.needs;
    if (tables.seatOf(player.uid)) return 'table';
    if (player.isBot) return this.habitOf(player);
    return pushes.isListening(player.uid) ? 'lobby' : 'away';
  }

  /** Bots come, play and go from hour to hour, as people do. */
  private habitOf({ uid }: Account): Place {
    const hour = Math.floor(this.needs.clock.now() / HOUR);
    return HABIT[(uid + hour) % HABIT.length]!;
  }
}
