import { randomInt } from '../../shared/random';
import type { RequestCallbacks } from './ApiRequest';

/**
 * Wishes that move chips and were never answered. Asked again they keep their number, so that the operator carries them
 * out once.
 */
export class UnansweredWishes {
  private readonly ids = new Map<string, number>();

  /** The number to send along, and callbacks that take note of the answer. */
  ask<Reply>(wish: string, { done, failed }: RequestCallbacks<Reply>): RequestCallbacks<Reply> & { wishId: number } {
    const wishId = this.ids.get(wish) ?? randomInt(1, Number.MAX_SAFE_INTEGER);
    this.ids.set(wish, wishId);
    return {
      wishId,
      done: (reply) => {
        this.ids.delete(wish);
        done?.(reply);
      },
      failed: (reply) => {
        // an answer that nobody can read leaves it open what has happened
        if (reply && !Number.isNaN(reply.ret)) this.ids.delete(wish);
        failed?.(reply);
      },
    };
  }

  /** Once the player has seen what became of them. */
  clear(): void {
    this.ids.clear();
  }
}
