import { ErrorCode } from '../../src/protocol/errorCode';
import { type Answer, Refusal } from '../web/route';
import { PerPlayer } from './PerPlayer';

/** Answers whatever arrives after somebody was told that it hasn't. */
const tooLate = (): never => {
  throw new Refusal(ErrorCode.ERR_EXPIRY);
};

/**
 * What came of the wishes that move chips or goods. Each carries a number of its own and is carried out once; who lost
 * the answer asks for the outcome.
 */
export class DoneWishes {
  private readonly answers = new PerPlayer(() => new Map<string, Answer>());

  once(player: { uid: number }, wishId: string, carryOut: () => Answer): Answer {
    const answers = this.answers.of(player);
    const answer = answers.get(wishId) ?? carryOut();
    answers.set(wishId, answer);
    return answer;
  }

  /** Nothing for one that hasn't arrived: from now on it isn't carried out any more. */
  outcomeOf(player: { uid: number }, wishId: string): Answer | undefined {
    const answers = this.answers.of(player);
    const answer = answers.get(wishId) ?? tooLate;
    answers.set(wishId, answer);
    return answer === tooLate ? undefined : answer;
  }
}
