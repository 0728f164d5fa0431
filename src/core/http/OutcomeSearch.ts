import type { HttpCall } from '../../platform/host';
import { clock } from '../../shared/clock';
import { g } from '../context';
import { type FailedReply, readReply } from './reply';

/** Reports what came of a wish, and carries out nothing. */
const OUTCOME = 'users/wishOutcome';
/** A question that has been out for longer may have gone into a dead line. */
const USUAL_WAY = 2000;

interface Seeker {
  /** Nobody wants to know any more. */
  isOver(): boolean;
  /** Nobody could say it yet. */
  failed(): void;
  /** What the wish was answered with; nothing when it hasn't arrived and never will. */
  found(answer?: FailedReply): void;
}

/** Asks what came of a wish whose answer got lost, until somebody knows. */
export class OutcomeSearch {
  /** On their way. */
  private readonly questions = new Set<HttpCall>();
  private askedAt = 0;

  constructor(
    private readonly wish: number,
    private readonly seeker: Seeker,
  ) {
    this.look();
  }

  /** Asks now instead of after the pause, or once more when an answer should have come long ago. */
  readonly hurry = (): void => {
    if (this.questions.size === 0 || clock.now() - this.askedAt >= USUAL_WAY) this.look();
  };

  private look(): void {
    if (this.seeker.isOver()) {
      this.end();
      return;
    }
    this.askedAt = clock.now();
    const question = g.http.post(
      OUTCOME,
      { wish: this.wish },
      (text) => this.hear(question, readReply(text)),
      () => this.hear(question),
    );
    this.questions.add(question);
  }

  private hear(question: HttpCall, reply?: FailedReply): void {
    this.questions.delete(question);
    if (reply || this.seeker.isOver()) {
      this.end(reply?.['answer']);
      return;
    }
    // on a dead line each tap sends another question: who waited for the last one would hear nothing
    this.seeker.failed();
    if (this.questions.size === 0) g.http.lost.add(this.hurry);
  }

  private end(answer?: unknown): void {
    g.http.lost.remove(this.hurry);
    for (const question of this.questions) question.abort();
    this.seeker.found(readReply(answer));
  }
}
