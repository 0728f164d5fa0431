import { troubles } from './troubles';

interface Disposable {
  dispose(): void;
}

/** Nodes that asked to be destroyed in this frame and go at its end. */
class Disposal {
  private waiting: Disposable[] = [];

  add(thing: Disposable): void {
    this.waiting.push(thing);
  }

  /** Also takes what is destroyed by the destroy hooks themselves. */
  flush(): void {
    while (this.waiting.length > 0) {
      const batch = this.waiting;
      this.waiting = [];
      for (const thing of batch) troubles.guard(() => thing.dispose());
    }
  }
}

export const disposal = new Disposal();
