import { g } from '../../core/context';
import { DataBeanEvent } from '../../core/events';
import { hear } from '../../core/events/hear';
import { keepSame } from '../../core/helpers/keepSame';
import type { RequestCallbacks } from '../../core/http/ApiRequest';
import type { FailedReply } from '../../core/http/reply';
import { afterWishes, askNow, knowsGrants } from '../../core/news';
import { Component, loader, type Node, type Prefab } from '../../engine';
import { button } from '../../kit';
import { clock, type TimerId } from '../../shared/clock';

const RETRY = 'btn_load_again';
const WIDTH = 250;
const MARGIN = 16;
/** News come in bursts; this long after the last. */
const CALM = 1000;

/** Callbacks that show what comes. `isOver` may take a refusal for the end of the matter: then nobody asks again. */
export type Show = <Reply>(
  show: (reply: Reply) => void,
  isOver?: (refusal: FailedReply) => boolean,
) => Required<RequestCallbacks<Reply>>;

/**
 * Asks for what a window shows, a list or a page. A spinner turns until it is there; when nothing comes, a button in
 * its place asks again. When the player hears news, or may have missed some, everything that is open asks once more by
 * itself and stays in sight meanwhile. Once the window is closed, nothing is shown any more.
 *
 *   loadContent(miniLoading, (show) => tasks.send({}, show((reply) => this.fill(reply))));
 *
 * Where tabs share the place, call it whenever one is chosen and name the page. Who keeps its content asks for nothing,
 * and forgets what he keeps on "EVT_NEWS_MISSED" and "EVT_OWN_NEWS".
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
  /** News that get lost later don't cover it. */
  private isFilled = false;
  /** Answers to earlier questions come too late. */
  private questions = 0;
  /** For the answer to the last one. */
  private isWaiting = false;
  private ask?: (show: Show) => void;
  /** The last answer, with what the window has changed in it since. */
  private shown: unknown;
  private calm?: TimerId;

  override onAdded(): void {
    // whoever keeps something has to forget it first
    hear(this, {
      [DataBeanEvent.EVT_NEWS_MISSED]: () => clock.after(0, () => this.isValid && this.load(this.ask!, this.page)),
      [DataBeanEvent.EVT_OWN_NEWS]: () => this.readSoon(),
    });
  }

  /** On a slow line news may come quicker than answers: without waiting for those nothing would ever be shown. */
  private readSoon(): void {
    clock.clear(this.calm);
    this.calm = clock.after(CALM, () => {
      if (!this.isValid) return;
      if (this.isWaiting) this.readSoon();
      else this.read(this.ask!, this.page);
    });
  }

  load(ask: (show: Show) => void, page: unknown): void {
    this.shown = undefined;
    this.read(ask, page);
  }

  /** Most news change little here: what they leave as it was stays, also below his finger. */
  private read(ask: (show: Show) => void, page: unknown): void {
    const { node } = this;
    const question = ++this.questions;
    const asked = askNow();
    const isOther = page !== this.page;
    if (isOther) this.isFilled = false;
    this.isWaiting = false;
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
    ask((show, isOver) => {
      this.isWaiting = true;
      spin(true);
      return {
        done: (reply) => {
          if (!isHere()) return;
          spin(false);
          // what he is just taking mustn't shine again because an answer comes that doesn't know of it
          const isFirst = !this.isFilled;
          this.isFilled = true;
          const put = () => {
            const news = keepSame(this.shown, reply);
            if (news === this.shown) return;
            this.shown = news;
            show(news);
          };
          if (isFirst) put();
          afterWishes(() => {
            if (!isHere()) return;
            this.isWaiting = false;
            if (!knowsGrants(asked)) this.load(ask, page);
            else if (!isFirst) put();
          });
        },
        failed: (reply) => {
          if (!isHere()) return;
          this.isWaiting = false;
          spin(false);
          if (reply && isOver?.(reply)) return;
          if (!this.isFilled) offerRetry(node, () => this.load(ask, page));
          else if (!reply) g.dataBean.readAgainLater();
        },
        isHere,
        // nobody misses an answer to what is read anew by itself, nor anything that lies behind another tab
        asksWhy: (refusal) => isHere() && node.parent!.isLive && (refusal !== undefined || !this.isFilled),
      };
    });
    // whoever asks for nothing has kept what he shows
    if (isOther && !this.isWaiting) this.isFilled = true;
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
