import { troubles } from './troubles';

interface Ticking {
  /** Before its first frame. */
  beginFrames(): void;
  tick(dt: number): void;
}

/** Every enabled component that wants to hear of frames, in the order of waking. Components may come and go while the frame runs. */
class LiveComponents {
  private readonly list: (Ticking | undefined)[] = [];
  private readonly places = new Map<Ticking, number>();
  private awoken: Ticking[] = [];
  private gaps = 0;

  add(component: Ticking): void {
    if (this.places.has(component)) return;
    this.places.set(component, this.list.length);
    this.list.push(component);
    this.awoken.push(component);
  }

  remove(component: Ticking): void {
    const place = this.places.get(component);
    if (place === undefined) return;
    this.places.delete(component);
    this.list[place] = undefined;
    this.gaps++;
  }

  /**
   * Everybody begins before anybody goes on: a first frame may be so long that something planned for later is due in it.
   * Components that wake during the frame have their first frame in it too.
   */
  tick(dt: number): void {
    for (const component of this.awoken) troubles.guard(() => component.beginFrames());
    this.awoken = [];
    for (let i = 0; i < this.list.length; i++) {
      try {
        this.list[i]?.tick(dt);
      } catch (error) {
        troubles.note(error);
      }
    }
    if (this.gaps > 32 && this.gaps * 2 > this.list.length) this.compact();
  }

  private compact(): void {
    let next = 0;
    for (const component of this.list) {
      if (!component) continue;
      this.places.set(component, next);
      this.list[next++] = component;
    }
    this.list.length = next;
    this.gaps = 0;
  }
}

export const liveComponents = new LiveComponents();
