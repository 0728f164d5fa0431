import { Language } from '../../resources/texts/Language';
import { g } from '../context';
import type { Content, ListKey, TextKey } from './textKeys';

declare module '../context' {
  interface Context {
    lang: LangManager;
    /** The game's name as invitations write it; the same in every edition. */
    gameName: string;
  }
}

/** Looks up the texts that the app shows. */
export class LangManager {
  init(): void {
    g.log('texts ready');
  }

  /** The text (or the list) of a key; an empty text for a key that was made up at run time and names nothing. */
  getContent(key: TextKey): string;
  getContent<Key extends ListKey>(key: Key): Content<Key>;
  getContent(key: string): unknown {
    let found: unknown = Language;
    for (const part of (key + Language.distribution).split('.')) {
      found = isRecord(found) && Object.hasOwn(found, part) ? found[part] : undefined;
    }
    if (found === undefined) g.log('no text for', key);
    return found ?? '';
  }
}

function isRecord(value: unknown): value is Record<string, unknown> {
  return typeof value === 'object' && value !== null;
}
