import { g } from './context';
import { DataBeanEvent } from './events';

declare module './context' {
  interface Context {
    /** How many wishes nobody has answered yet, though he waits. */
    openWishes?: number;
  }
}

/** Counts what was asked and what was heard, so that one can say which came first. */
let moment = 0;
let lastNews = 0;
let lastGrant = 0;

/** Something has happened that answers on their way may not know of yet. */
export function hearNews(): number {
  lastNews = ++moment;
  return moment;
}

export const askNow = (): number => ++moment;

/** Whether nothing has been heard since. */
export const isUpToDate = (asked: number): boolean => asked > lastNews;

/** Something may have happened that nobody heard of: whoever shows or keeps anything reads it anew. */
export function missNews(): void {
  hearNews();
  g.eventCenter.emit(DataBeanEvent.EVT_NEWS_MISSED);
}

/** What a player has wished for is his. */
export function grantWish(): void {
  lastGrant = hearNews();
}

/** Whether an answer to what was asked then knows of everything that he was granted. */
export const knowsGrants = (asked: number): boolean => asked > lastGrant;

/** He waits for what he has wished for; call what this answers with once he was told what came of it. */
export function openWish(): () => void {
  let isOpen = true;
  g.openWishes = (g.openWishes ?? 0) + 1;
  return () => {
    if (!isOpen) return;
    isOpen = false;
    g.openWishes!--;
    if (!g.openWishes) for (const run of afterwards.splice(0)) run();
  };
}

const afterwards: (() => void)[] = [];

/** At once, or when no wish is open any more: until then nobody knows what it changes. */
export function afterWishes(run: () => void): void {
  if (g.openWishes) afterwards.push(run);
  else run();
}
