import { levelByExp } from '../../shared/levels';
import { g } from '../context';
import { DataBeanEvent, LobbyBeanEvent, TableBeanEvent } from '../events';
import type { UserRecord } from './UserRecord';

/** What a player owns, by the members of the user record that say so. Nobody else writes these. */
export type Holdings = Partial<Pick<UserRecord, 'chips' | 'exp' | 'level' | 'ticket' | 'magic' | 'speaker'>>;

let news = 0;
const heardAt = new Map<string, number>();

/** It is so now. Pushes and the packets of a table come in the order in which things happened: the last one is right. */
export function nowOwns(holdings: Holdings): void {
  news++;
  for (const name of Object.keys(holdings)) heardAt.set(name, news);
  const { exp = g.user.exp } = holdings;
  if (exp !== g.user.exp) g.user.level = levelByExp(exp);
  Object.assign(g.user, holdings);
  if (holdings.chips !== undefined) g.eventCenter.emit(DataBeanEvent.EVT_USER_CHIPS_CHANGE);
  if (holdings.ticket !== undefined) g.eventCenter.emit(LobbyBeanEvent.UPDATE_EXCHANGE_TICKET);
  if (holdings.speaker !== undefined) g.eventCenter.emit(TableBeanEvent.EVT_UPDATE_SPEAKER_NUM);
}

/**
 * For a request whose reply tells what the player owns: call it when asking, and hand the reply to what it answers.
 * Whatever has been heard while the reply was on its way is newer.
 */
export function askWhatIsOwned(): (reply: Holdings) => void {
  const asked = news;
  return (reply) => {
    const isFresh = ([name]: [string, unknown]) => (heardAt.get(name) ?? 0) <= asked;
    nowOwns(Object.fromEntries(Object.entries(reply).filter(isFresh)));
  };
}
