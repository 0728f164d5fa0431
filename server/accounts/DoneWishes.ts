import type { Answer } from '../web/route';
import { PerPlayer } from './PerPlayer';

/**
 * What came of the wishes that move chips or goods. Each carries a number of its own: who lost the answer asks again,
 * hears the same once more, and pays once.
 */
export class DoneWishes {
  private readonly answers = new PerPlayer(() => new Map<string, Answer>());

  once(player: { uid: number }, wishId: string, carryOut: () => Answer): Answer {
    const answers = this.answers.of(player);
    const answer = answers.get(wishId) ?? carryOut();
    answers.set(wishId, answer);
    return answer;
  }
}
