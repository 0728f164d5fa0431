import { optional, text } from '../web/fields';
import { PerPlayer } from './PerPlayer';

/** Reads the number that comes with a wish to move chips. */
export const wishId = optional(text, '');

/** Numbers of the wishes that were carried out: who lost the answer asks again, and pays once. */
export class DoneWishes {
  private readonly ids = new PerPlayer(() => new Set<string>());

  once(player: { uid: number }, id: string, carryOut: () => void): void {
    const done = this.ids.of(player);
    if (done.has(id)) return;
    carryOut();
    if (id) done.add(id);
  }
}
