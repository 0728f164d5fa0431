import type { RequestCallbacks } from './ApiRequest';

/**
 * Callbacks for a request that ends with whoever asks: once his window is closed they keep still.
 *
 *   greet.send({ dstUid }, whileHere(this, { done: ({ chips }) => this.show(chips) }));
 */
export function whileHere<Reply>(
  asker: { readonly isValid: boolean },
  { done, failed }: RequestCallbacks<Reply>,
): RequestCallbacks<Reply> {
  return {
    done: (reply) => asker.isValid && done?.(reply),
    failed: (reply) => asker.isValid && failed?.(reply),
    isHere: () => asker.isValid,
  };
}
