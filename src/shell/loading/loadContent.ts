import { g } from '../../core/context';
import type { RequestCallbacks } from '../../core/http/ApiRequest';
import type { Node } from '../../engine';
import { button } from '../../kit';
import { whileLoading } from './whileLoading';

const RETRY = 'btn_load_again';

/** Spinners whose content has come once: news that get lost later don't cover it. */
const filled = new WeakSet<Node>();

type Show = <Reply>(show: (reply: Reply) => void) => RequestCallbacks<Reply>;

/**
 * Asks for what a window shows. A spinner turns meanwhile; when nothing comes, a button in its place asks again.
 *
 *   loadContent(miniLoading, (show) => g.rankInfo.load(show((reply) => this.fill(reply))));
 */
export function loadContent(miniLoading: Node, ask: (show: Show) => void): void {
  withdrawRetry(miniLoading);
  ask((show) =>
    whileLoading(
      miniLoading,
      (reply) => {
        filled.add(miniLoading);
        show(reply);
      },
      () => {
        if (!filled.has(miniLoading)) offerRetry(miniLoading, () => loadContent(miniLoading, ask));
      },
    ),
  );
}

export function offerRetry(miniLoading: Node, load: () => void): void {
  const { parent, x, y } = miniLoading;
  if (!parent) return;
  withdrawRetry(miniLoading);
  const label = g.lang.getContent('common.clickRetry');
  const click = () => {
    withdrawRetry(miniLoading);
    load();
  };
  parent.addChild(button({ name: RETRY, label, tone: 'blue', size: 'small', width: 250, x, y, click }).node);
}

export function withdrawRetry({ parent }: Node): void {
  parent?.getChild(RETRY)?.destroy();
}
