import { clock } from '../../shared/clock';
import { g } from '../context';

/** Does nothing once the player has signed out: what was meant for him is nobody else's. */
export function onlyForHim(run: () => void): () => void {
  const { uid } = g.user;
  return () => {
    if (g.user.uid === uid) run();
  };
}

export function laterForHim(ms: number, run: () => void): void {
  clock.after(ms, onlyForHim(run));
}
