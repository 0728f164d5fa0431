import { g } from '../../core/context';
import { DataBeanEvent } from '../../core/events';
import { hear } from '../../core/events/hear';
import type { RequestCallbacks } from '../../core/http/ApiRequest';
import type { FailedReply } from '../../core/http/reply';
import { Component, loader, type Node, type Prefab } from '../../engine';
import { button } from '../../kit';

const RETRY = 'btn_load_again';
const WIDTH = 250;
const MARGIN = 16;

/** Callbacks that show what comes. `isOver` may take a refusal for the end of the matter: then nobody asks again. */
export type Show = <Reply>(
  show: (reply: Reply) => void,
  isOver?: (refusal: FailedReply) => boolean,
) => Required<RequestCallbacks<Reply>>;

/**
 * Asks for what a window shows, a list or a page. A spinner turns until it is there; when nothing comes, a button in
 * its place asks again. A wish that fails shows that things stand otherwise: then the list is read once more, and stays
 * in sight meanwhile. Once the window is closed, nothing is shown any more.
 *
 *   loadContent(miniLoading, (show) => tasks.send({}, show((reply) => this.fill(reply))));
 *
 * Where tabs share the place, call it whenever one is chosen and name the page. Who keeps its content asks for nothing:
 *
 *   loadContent(miniLoading, (show) => !this.lists[kind] && getList({ kind }, show((reply) => this.fill(reply))), kind);
 */
export function loadContent(miniLoading: Node, ask: (show: Show) => void, page?: unknown): void {
  const place = miniLoading.getComponent(ContentPlace) ?? miniLoading.addComponent(new ContentPlace());
  place.load(ask, page);
}

/** Where the content of a window belongs; sits on its spinner. */
class ContentPlace extends Component {
  private page: unknown;
  private isFilled = false;
  /** Answers to earlier questions come too late. */
  private questions = 0;
  private ask?: (show: Show) => void;

  override onAdded(): void {
    hear(this, { [DataBeanEvent.EVT_CONTENT_OUTDATED]: this.readAgain });
  }

  private readonly readAgain = (): void => {
    if (this.isValid && this.node.parent?.isLive) this.load(this.ask!, this.page);
    else g.http.lost.remove(this.readAgain);
  };

  load(ask: (show: Show) => void, page: unknown): void {
    const { node } = this;
    const question = ++this.questions;
    if (page !== this.page) this.isFilled = false;
    this.page = page;
    this.ask = ask;
    withdrawRetry(node);
    // where something is shown already the spinner belongs to whatever the player does there
    const { isFilled } = this;
    const spin = (isOn: boolean) => {
      if (!isFilled) node.active = isOn;
    };
    spin(false);
    const isHere = () => this.isValid && question === this.questions;
    let isAsked = false;
    ask((show, isOver) => {
      isAsked = true;
      spin(true);
      return {
        done: (reply) => {
          if (!isHere()) return;
          spin(false);
          g.http.lost.remove(this.readAgain);
          this.isFilled = true;
          show(reply);
        },
        failed: (reply) => {
          if (!isHere()) return;
          spin(false);
          if (reply && isOver?.(reply)) return;
          if (!this.isFilled) offerRetry(node, () => this.load(ask, page));
          // what is shown may be older than what he has just done
          else if (reply) g.http.lost.remove(this.readAgain);
          else g.http.lost.add(this.readAgain);
        },
        isHere,
        // nobody misses an answer to what is read anew by itself, nor anything that lies behind another tab
        asksWhy: () => isHere() && node.parent!.isLive && !this.isFilled,
      };
    });
    // whoever asks for nothing has kept what he shows
    if (!isAsked) this.isFilled = true;
  }
}

/** The same for a page whose prefab is needed only now; without a path it is there already. */
export function loadPage(miniLoading: Node, page: unknown, path: string | undefined, add: (page: Node) => void): void {
  let missing = path;
  const put = (prefab: Prefab) => {
    missing = undefined;
    add(prefab.create());
  };
  const ask = (show: Show) => {
    if (!missing) return;
    const { done, failed } = show(put);
    loader.load('prefab', missing, (prefab) => (prefab ? done(prefab) : failed()));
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
  const width = parent.width ? Math.min(WIDTH, parent.width - 2 * MARGIN) : WIDTH;
  parent.addChild(button({ name: RETRY, label, tone: 'blue', size: 'small', width, x, y, click }).node);
}

export function withdrawRetry({ parent }: Node): void {
  parent?.getChild(RETRY)?.destroy();
}
