import { g } from '../../core/context';
import type { FailedReply, RequestCallbacks } from '../../core/http/ApiRequest';
import { loader, type Node, type Prefab } from '../../engine';
import { button } from '../../kit';

const RETRY = 'btn_load_again';

/** Which of its pages a place shows, and whether the content has come: news that get lost later don't cover it. */
interface Place {
  page: unknown;
  isFilled: boolean;
}

/** By their spinners. Each question makes its place anew; answers to earlier ones come too late. */
const places = new WeakMap<Node, Place>();

/** Callbacks that show what comes. `isOver` may take a refusal for the end of the matter: then nobody asks again. */
export type Show = <Reply>(
  show: (reply: Reply) => void,
  isOver?: (refusal: FailedReply) => boolean,
) => Required<RequestCallbacks<Reply>>;

/**
 * Asks for what a window shows, a list or a page. A spinner turns meanwhile; when nothing comes, a button in its place
 * asks again. Once the window is closed, nothing is shown any more.
 *
 *   loadContent(miniLoading, (show) => g.taskInfo.getTaskData(show((reply) => this.fill(reply))));
 *
 * Where tabs share the place, call it whenever one is chosen and name the page. Who knows its content already asks for
 * nothing.
 *
 *   loadContent(miniLoading, (show) => !known && getList({ kind }, show((reply) => this.fill(reply))), kind);
 */
export function loadContent(miniLoading: Node, ask: (show: Show) => void, page?: unknown): void {
  const before = places.get(miniLoading);
  const place = { page, isFilled: before?.page === page && before?.isFilled === true };
  places.set(miniLoading, place);
  withdrawRetry(miniLoading);
  miniLoading.active = false;
  const isAwaited = () => miniLoading.isValid && places.get(miniLoading) === place;
  ask((show, isOver) => {
    miniLoading.active = true;
    return {
      done: (reply) => {
        if (!isAwaited()) return;
        miniLoading.active = false;
        place.isFilled = true;
        show(reply);
      },
      failed: (reply) => {
        if (!isAwaited()) return;
        miniLoading.active = false;
        if (reply && isOver?.(reply)) return;
        if (!place.isFilled) offerRetry(miniLoading, () => loadContent(miniLoading, ask, page));
      },
      isHere: isAwaited,
    };
  });
}

/** The same for a page whose prefab is needed only now; without a path it is there already. */
export function loadPage(miniLoading: Node, page: unknown, path: string | undefined, add: (page: Node) => void): void {
  const ask = (show: Show) => {
    if (!path) return;
    const { done, failed } = show((prefab: Prefab) => add(prefab.create()));
    loader.load('prefab', path, (prefab) => (prefab ? done(prefab) : failed()));
  };
  loadContent(miniLoading, ask, page);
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
