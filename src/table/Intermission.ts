import { g } from '../core/context';
import { SocketBeanEvent } from '../core/events';
import { clock, type TimerId } from '../shared/clock';
import type { TableDescription } from './TableDescription';
import type { TableScene } from './TableScene';
import { cameAt } from './traffic/arrival';

const SECOND = 1000;
const LOOKS_EVERY = 0.25 * SECOND;
/** A page that hasn't looked around for so long had been stopped by its phone. Hidden ones look once a second. */
const SLEEP = 1.5 * SECOND;
/** Who is back sooner has only glanced at something else, which costs nobody his chair. */
const GLANCE = 5 * SECOND;
/** When the next hand may begin at any time, there is less patience: who looks away then may miss it. */
const JUST_BEFORE_NEXT = 2 * SECOND;

/**
 * The time between two hands: who wants to go is gone before the next one, and who looks at something else isn't dealt
 * in, so that he doesn't pay for what he can't play. Who has missed the whole end of his hand stands up; everybody else
 * keeps his chair, or his claim to one.
 */
export class Intermission {
  /** When the end of the last hand has been shown. */
  private seenAt = 0;
  private lookedAt = 0;
  private watch?: TimerId;

  constructor(
    private readonly table: TableScene,
    private readonly description: TableDescription,
  ) {}

  /** Phones that draw slowly need a little longer. */
  get isEndShown(): boolean {
    return clock.now() < this.seenAt + SECOND;
  }

  /** Everybody has had his time to see how the hand has ended. */
  private get isEndSeen(): boolean {
    return clock.now() >= this.seenAt;
  }

  /** The player has come to a table, and sees no hand's end there yet. */
  start(): void {
    this.end();
    this.seenAt = 0;
    this.lookedAt = clock.now();
    this.watch = clock.every(LOOKS_EVERY, () => this.look());
  }

  end(): void {
    clock.clear(this.watch);
  }

  /** The end of a hand is shown for so many seconds, then the next may begin. */
  begin(seconds: number): void {
    this.seenAt = clock.now() + seconds * SECOND;
  }

  private look(): void {
    const now = clock.now();
    const hasSlept = now - this.lookedAt > SLEEP;
    this.lookedAt = now;
    // on his way to another table the link is that one's
    if (this.table.hand.isRunning || !g.tableRoad.isAtTable) return;
    if (this.table.leaving.isDueAfterHand) {
      if (this.isEndSeen) this.table.doReturn();
      return;
    }
    // a page runs again because he looks at it, which it will hear in a moment
    if (!hasSlept && g.isBackGround) this.makeWay(now - g.enterBackTime);
  }

  private makeWay(away: number): void {
    const { isSelfSeated, isWaitingForChair, leaving } = this.table;
    const { standsUp, lastHand } = g.tableRoad.visit;
    if (!(isSelfSeated || isWaitingForChair) || standsUp || !g.socketBean.hasGameLink) return;
    const hasMissedEnd = lastHand && g.enterBackTime < Math.min(cameAt(lastHand.end), this.seenAt);
    if (isSelfSeated && hasMissedEnd && away >= GLANCE && this.description.events.EVT_BROADCAST_STAND_UP) {
      if (this.isEndSeen) leaving.askToStand('away');
    }
    // without a line the server deals him nothing until he is back
    else if (away >= (this.isEndSeen ? JUST_BEFORE_NEXT : GLANCE)) g.eventCenter.emit(SocketBeanEvent.EVT_CLOSE_GAME);
  }
}
