import { g } from '../core/context';
import { SocketBeanEvent, TableBeanEvent } from '../core/events';
import { clock, type TimerId } from '../shared/clock';
import type { TableDescription } from './TableDescription';
import type { TableScene } from './TableScene';

const SECOND = 1000;
const LOOKS_EVERY = 0.25 * SECOND;
/** A page that hasn't looked around for so long had been stopped by its phone. */
const SLEEP = 2.5 * SECOND;
/**
 * Who is back sooner has only glanced at something else, which costs nothing. There is more time for it while the end of
 * a hand is shown than just before the next one.
 */
const GLANCE = { atEnd: 5 * SECOND, beforeNext: 2 * SECOND };

/**
 * The time between two hands: who wants to go is gone before the next one, and who looks at something else isn't dealt
 * in, so that he doesn't pay for what he can't play.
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

  /** The end of a hand is shown for so many seconds, then the next may begin. */
  begin(seconds: number): void {
    this.end();
    this.lookedAt = clock.now();
    this.seenAt = this.lookedAt + seconds * SECOND;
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
    const away = g.isBackGround ? now - g.enterBackTime : 0;
    // a page runs again because he looks at it, which it will hear in a moment
    if (!hasSlept && away >= (isSeen ? GLANCE.beforeNext : GLANCE.atEnd)) this.stepAside();
  }

  /** Where nobody can stand up he lays down his line: the server keeps his chair, and deals him nothing. */
  private stepAside(): void {
    if (!this.table.isSelfSeated) return;
    if (this.description.events.EVT_BROADCAST_STAND_UP) g.eventCenter.emit(TableBeanEvent.EVT_CLI_REQUEST_STAND_UP);
    else g.eventCenter.emit(SocketBeanEvent.EVT_CLOSE_GAME);
  }
}
