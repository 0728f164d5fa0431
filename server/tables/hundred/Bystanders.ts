import { pick, randomInt } from '../../../src/shared/random';
import type { Account, World } from '../../contract';
import type { Room } from '../../rooms';
import { crowd } from '../crowd';

/** What somebody brings along, in smallest chips; who has less than the least goes home. */
const PURSE = [500, 20_000] as const;

/** The people without a chair around a hundred-player table. They come and go; most are there for a long time. */
export class Bystanders {
  private readonly everybody: Account[] = [];

  constructor(
    private readonly world: World,
    private readonly room: Room,
  ) {}

  get count(): number {
    return crowd(this.room.classId % 100, this.world.clock.now());
  }

  get all(): readonly Account[] {
    while (this.everybody.length < this.count) this.everybody.push(this.newcomer());
    return this.everybody.slice(0, this.count);
  }

  /** Somebody who can afford to play. */
  pick(): Account {
    const player = pick(this.all, this.world.random);
    if (player.chips >= PURSE[0] * this.room.blind) return player;
    const newcomer = this.newcomer();
    this.everybody[this.everybody.indexOf(player)] = newcomer;
    return newcomer;
  }

  private newcomer(): Account {
    const { accounts, random } = this.world;
    return accounts.createBot(randomInt(...PURSE, random) * this.room.blind);
  }
}
