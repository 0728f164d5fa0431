import { clock } from '../../shared/clock';
import { g } from '../context';

/** Runs after a pause, unless the player has signed out by then: what was meant for him is nobody else's. */
export function laterForHim(ms: number, run: () => void): void {
  const { uid } = g.user;
  clock.after(ms, () => g.user.uid === uid && run());
}
