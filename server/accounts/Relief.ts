import type { Clock } from '../../src/shared/clock';
import { comebackOffer } from '../content/comebackOffer';
import type { PushService, ReliefDesk, TableDirectory } from '../contract';
import { dayOf } from '../days';
import { LEAST_CHIPS } from '../rooms';
import type { Accounts } from './Accounts';
import { PerPeriod } from './PerPeriod';
import type { Safes } from './Safes';

interface Needs {
  accounts: Accounts;
  safes: Safes;
  tables: TableDirectory;
  pushes: PushService;
  clock: Clock;
}

/** Below this some game has no room left for a player. */
const BROKE_BELOW = Math.max(...Object.values(LEAST_CHIPS));
const CHIPS = 200_000;
const TIMES_A_DAY = 5;
/** His app is on its way to another scene, which closes windows. */
const PAUSE = 1000;
/** Number of the message that tells a player he is broke. */
const WENT_BROKE = 15;

/** Chips for players who have lost everything, so that a bad evening doesn't end the game for them. */
export class Relief implements ReliefDesk {
  private readonly helped = new PerPeriod(
    () => dayOf(this.needs.clock),
    () => ({ times: 0 }),
  );

  constructor(private readonly needs: Needs) {}

  lookAfter(uid: number): void {
    this.needs.clock.after(PAUSE, () => this.offer(uid));
  }

  isBroke(uid: number): boolean {
    const { accounts, safes, tables } = this.needs;
    const account = accounts.byUid(uid);
    return account !== undefined && account.chips + safes.of(account).chips < BROKE_BELOW && !tables.isAtStake(uid);
  }

  timesToday(uid: number): number {
    return this.helped.of({ uid }).times;
  }

  canHelp(uid: number): boolean {
    return this.isBroke(uid) && this.timesToday(uid) < TIMES_A_DAY;
  }

  /** Answers with what the player was given. */
  help(uid: number): { chips: number } {
    this.helped.of({ uid }).times++;
    this.needs.accounts.addChips(uid, CHIPS);
    return { chips: CHIPS };
  }

  private offer(uid: number): void {
    if (!this.isBroke(uid)) return;
    const offer = this.canHelp(uid) ? { supportChips: CHIPS } : comebackOffer;
    this.needs.pushes.toUser(uid, WENT_BROKE, offer);
  }
}
