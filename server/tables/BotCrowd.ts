import { ErrorCode } from '../../src/protocol/errorCode';
import type { TimerId } from '../../src/shared/clock';
import { pick, randomInt } from '../../src/shared/random';
import type { GameTable } from './GameTable';
import type { Member } from './Member';

/** How long somebody takes to come over, in milliseconds: most chairs are taken when the first hand begins. */
const WAY = [300, 1100] as const;
/** A bot brings so many times what the room asks for. */
const PURSE = [3, 40] as const;
/** Where chips are brought to the table, a bot brings so many smallest buy-ins. */
const BUY_IN = [1.5, 7] as const;

/** Keeps people company: bots come to a table with a player at it, make room for more players, and go home after. */
export class BotCrowd {
  private coming?: TimerId;
  private isGathering = false;
  private readonly wished: number;

  constructor(
    private readonly table: GameTable,
    [least, most]: readonly [number, number],
  ) {
    this.wished = randomInt(least, most, table.world.random);
  }

  /** For a table where somebody is always about: a chair is left for the player who is coming. */
  gather(): void {
    this.isGathering = true;
    while (this.table.seated.length < this.wished - 1) this.arrive();
    this.isGathering = false;
  }

  /** Something changed at the table. */
  look(): void {
    if (this.isGathering) return;
    if (this.table.humans.length === 0) this.goHome();
    else if (this.isMissed && this.coming === undefined) this.send();
  }

  /** Between two hands: a chair for everybody who stands, the last bot to have come leaves first. */
  makeRoom(): void {
    const missing = this.standing - this.table.freeSeats().length;
    const leaving = missing > 0 ? this.bots.slice(-missing) : [];
    for (const bot of leaving) this.table.leave(bot, ErrorCode.LOGOUT_NORMAL);
  }

  /** Who waits for a chair keeps his claim when he gets lost, who only looks on doesn't. */
  private get standing(): number {
    return this.table.humans.filter(({ seat, isWaiting, isHere }) => !seat && (isWaiting || isHere)).length;
  }

  private get bots(): Member[] {
    return [...this.table.members.values()].filter(({ account }) => account.isBot);
  }

  private get isMissed(): boolean {
    const { players } = this.table.attendance;
    return players.length < this.wished && this.table.freeSeats().length > this.standing;
  }

  private send(): void {
    const { clock, random } = this.table.world;
    this.coming = clock.after(randomInt(...WAY, random), () => {
      this.coming = undefined;
      if (this.table.humans.length > 0 && this.isMissed) this.arrive();
      this.look();
    });
  }

  private arrive(): void {
    const { table } = this;
    const { accounts, random } = table.world;
    const { forbiddenPlayChips, minBuyin, blind } = table.room;
    const chips = forbiddenPlayChips * randomInt(...PURSE, random) + randomInt(0, blind, random);
    const [least, most] = BUY_IN.map((times) => Math.round((minBuyin * times) / blind)) as [number, number];
    const company = table.seated.map(({ account }) => account);
    const bot = table.join(accounts.createBot(chips, company), undefined, false);
    table.sit(bot, pick(table.freeSeats(), random), { buyInChips: blind * randomInt(least, most, random) });
  }

  private goHome(): void {
    this.table.world.clock.clear(this.coming);
    this.coming = undefined;
    const guests = this.bots.filter(({ account }) => account !== this.table.options.host);
    for (const bot of guests) this.table.leave(bot, ErrorCode.LOGOUT_NORMAL);
  }
}
