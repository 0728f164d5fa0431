import { g } from '../core/context';
import { SocketBeanEvent, TableBeanEvent } from '../core/events';
import { clock, type TimerId } from '../shared/clock';
import type { TableDescription } from './TableDescription';
import type { TableScene } from './TableScene';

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
 * in, so that he doesn't pay for what he can't play. Who did so already when the hand ended stands up; who does so after
 * that keeps his chair.
 */
export class Intermission {
  /** His chair was given back while he looked at something else; the answer may find him here again. */
  hasSteppedAside = false;
  private beganAt = 0;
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

  /** The end of a hand is shown for so many seconds, then the next may begin. */
  begin(seconds: number): void {
    this.end();
    this.hasSteppedAside = false;
    this.beganAt = this.lookedAt = clock.now();
    this.seenAt = this.beganAt + seconds * SECOND;
    this.watch = clock.every(LOOKS_EVERY, () => this.look());
  }

  /** The next hand runs. */
  end(): void {
    clock.clear(this.watch);
  }

  /** Another table has another hand. */
  forget(): void {
    this.end();
    this.seenAt = 0;
  }

  private look(): void {
    const now = clock.now();
    const hasSlept = now - this.lookedAt > SLEEP;
    const isSeen = now >= this.seenAt;
    this.lookedAt = now;
    if (this.table.leaving.isDueAfterHand && !this.table.hand.isRunning) {
      if (isSeen) this.table.doReturn();
      return;
    }
    // a page runs again because he looks at it, which it will hear in a moment
    if (!hasSlept && g.isBackGround) this.makeWay(now - g.enterBackTime, isSeen);
  }

  private makeWay(away: number, isNextDue: boolean): void {
    if (!this.table.isSelfSeated || !g.socketBean.hasGameLink) return;
    const missedEnd = g.enterBackTime < this.beganAt;
    const mayStand = this.description.events.EVT_BROADCAST_STAND_UP !== undefined;
    if (missedEnd && mayStand && away >= GLANCE) this.standUp();
    // without a line the server deals him nothing until he is back
    else if (away >= (isNextDue ? JUST_BEFORE_NEXT : GLANCE)) g.eventCenter.emit(SocketBeanEvent.EVT_CLOSE_GAME);
  }

  /** Asks only once, however long the answer takes. */
  private standUp(): void {
    this.end();
    this.hasSteppedAside = true;
    g.eventCenter.emit(TableBeanEvent.EVT_CLI_REQUEST_STAND_UP);
  }
}
