import { clock, type TimerId } from '../../shared/clock';
import { g } from '../context';
import { type FailedReply, isReadable, readReply } from './reply';

/** Reports what came of a wish, and carries out nothing. */
const OUTCOME = 'users/wishOutcome';
const PAUSE = 3000;
/** Whoever answers this often with a page knows nothing of wishes. */
const PAGES = 3;
/** So long a server may be out of order. One that fails at this path alone for longer doesn't know it. */
const REPAIR = 30_000;

interface Seeker {
  /** Nobody wants to know any more. */
  isOver(): boolean;
  /** Nobody could say it yet. */
  failed(): void;
  /** What the wish was answered with; nothing when it hasn't arrived and never will. */
  found(answer?: FailedReply): void;
}

/** Asks what came of a wish whose answer got lost, again and again, until somebody knows. */
export class OutcomeSearch {
  private pause?: TimerId;
  private pages = 0;
  private brokenSince?: number;

  constructor(
    private readonly wish: number,
    private readonly seeker: Seeker,
  ) {
    this.look();
  }

  /** Asks now instead of after the pause. */
  hurry(): void {
    if (this.pause === undefined) return;
    clock.clear(this.pause);
    this.look();
  }

  private look(): void {
    this.pause = undefined;
    if (this.seeker.isOver()) this.seeker.found();
    else
      g.http.post(
        OUTCOME,
        { wish: this.wish },
        (text) => this.hear(readReply(text)),
        (status) => this.hear(this.isStranger(status) ? readReply('') : undefined),
      );
  }

  private hear(reply: FailedReply | undefined): void {
    if (reply && !isReadable(reply)) this.pages++;
    if (isReadable(reply) || this.pages >= PAGES || this.seeker.isOver()) {
      this.seeker.found(reply?.['answer'] ? readReply(reply['answer']) : undefined);
      return;
    }
    this.pause = clock.after(PAUSE, () => this.look());
    this.seeker.failed();
  }

  /** Somebody is there, but not at this path. */
  private isStranger(status: number): boolean {
    this.brokenSince = status >= 500 ? (this.brokenSince ?? clock.now()) : undefined;
    return this.brokenSince === undefined ? status >= 400 : clock.now() - this.brokenSince > REPAIR;
  }
}
