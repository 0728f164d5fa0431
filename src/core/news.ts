import { g } from './context';
import { DataBeanEvent } from './events';

/** Counts what was asked and what was heard, so that one can say which came first. */
let moment = 0;
let lastNews = 0;

/** Something has happened that answers on their way may not know of yet. */
export function hearNews(): number {
  lastNews = ++moment;
  return moment;
}

export const askNow = (): number => ++moment;

/** Whether nothing has been heard since. */
export const isUpToDate = (asked: number): boolean => asked > lastNews;

/** Something may have happened that nobody heard of: purse, experience and red dots are read anew. */
export function missNews(): void {
  hearNews();
  g.eventCenter.emit(DataBeanEvent.EVT_NEWS_MISSED);
}
