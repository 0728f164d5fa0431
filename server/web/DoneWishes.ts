import { ErrorCode } from '../../src/protocol/errorCode';
import { type Answer, Refusal } from './route';

/** Answers whatever arrives after somebody was told that it hasn't. */
const tooLate = (): never => {
  throw new Refusal(ErrorCode.ERR_EXPIRY);
};

/**
 * What came of the wishes that move chips or goods. Each carries a number of its own and is carried out once; who lost
 * the answer asks for the outcome.
 */
export class DoneWishes {
  private readonly answers = new Map<string, Answer>();

  once(player: { uid: number }, wishId: string, carryOut: () => Answer): Answer {
    const wish = `${player.uid} ${wishId}`;
    const answer = this.answers.get(wish) ?? carryOut();
    this.answers.set(wish, answer);
    return answer;
  }

  /** Nothing for one that hasn't arrived: from now on it isn't carried out any more. */
  outcomeOf(player: { uid: number }, wishId: string): Answer | undefined {
    const wish = `${player.uid} ${wishId}`;
    const answer = this.answers.get(wish) ?? tooLate;
    this.answers.set(wish, answer);
    return answer === tooLate ? undefined : answer;
  }
}
