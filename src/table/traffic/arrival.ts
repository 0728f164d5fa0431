import { clock } from '../../shared/clock';

const arrivals = new WeakMap<object, number>();

/**
 * The client time at which the server told this, however long it has waited for its scene: what it says of seconds
 * counts from then. Whoever gets a record from the line asks at once; later answers are the same.
 */
export function cameAt(record: object): number {
  const known = arrivals.get(record);
  if (known !== undefined) return known;
  const now = clock.now();
  arrivals.set(record, now);
  return now;
}
