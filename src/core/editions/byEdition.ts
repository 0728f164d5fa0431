import type { EditionName } from '../../shared/config';
import { g } from '../context';

/** What differs between the editions is a row in a table; an unknown build looks like the first one. */
export function byEdition<T>(table: Readonly<Record<EditionName, T>>): T {
  return table[g.packageConf.edition ?? 'ludra'];
}
