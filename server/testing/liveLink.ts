import type { Clock } from '../../src/shared/clock';
import type { BackendLink } from '../contract';

/** The line of somebody who is there all the time. */
export const liveLink = (clock: Clock, send: BackendLink['send'] = () => {}): BackendLink => ({
  send,
  close() {},
  get heardAt() {
    return clock.now();
  },
});
