import type { RequestCallbacks } from '../../core/http/ApiRequest';
import type { FailedReply } from '../../core/http/reply';
import { whileHere } from '../../core/http/whileHere';
import type { Node } from '../../engine';

/** Callbacks for a request during which a spinner turns. They keep still once its window is closed. */
export function whileLoading<Reply>(
  miniLoading: Node,
  done: (reply: Reply) => void,
  failed?: (reply?: FailedReply) => void,
): RequestCallbacks<Reply> {
  miniLoading.active = true;
  const stop = () => {
    miniLoading.active = false;
  };
  return whileHere(miniLoading, {
    done: (reply) => {
      stop();
      done(reply);
    },
    failed: (reply) => {
      stop();
      failed?.(reply);
    },
  });
}
