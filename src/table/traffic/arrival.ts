import { clock } from '../../shared/clock';

const arrivals = new WeakMap<object, number>();

export function noteArrival(record: object): void {
  arrivals.set(record, clock.now());
}

/**
 * The client time at which the server told this, however long it has waited for its scene: what it says of seconds
 * counts from then. What no server has told begins now.
 */
export const cameAt = (record: object): number => arrivals.get(record) ?? clock.now();
