import type { EventData, EventName } from './index';

declare module '../context' {
  interface Context {
    eventCenter: EventCenter;
  }
}

type Listener = { callback: (data: never) => void; target: object };
type DataArgument<Data> = undefined extends Data ? [data?: Data] : [data: Data];

/** The one event bus: features announce what happened here instead of calling each other's screens. */
export class EventCenter {
  private readonly listeners = new Map<EventName, Listener[]>();

  /** Returns the name, so that a screen can keep it and unsubscribe when it goes. */
  on<Name extends EventName>(name: Name, callback: (data: EventData<Name>) => void, target: object): Name {
    const list = this.listeners.get(name);
    if (list) list.push({ callback, target });
    else this.listeners.set(name, [{ callback, target }]);
    return name;
  }

  /**
   * Calls the listeners in the order they subscribed. The list is read live: a listener added meanwhile still hears
   * this event, and one that removes itself moves the next one out of this round.
   */
  emit<Name extends EventName>(name: Name, ...[data]: DataArgument<EventData<Name>>): void {
    const list = this.listeners.get(name);
    if (!name || !list) return;
    for (let i = 0; i < list.length; i++) {
      const { callback, target } = list[i]!;
      callback.call(target, data as never);
    }
  }

  /** Removes the first subscription of this target, one for each call. */
  off(name: EventName, target: object): void {
    const list = this.listeners.get(name);
    const index = list?.findIndex((listener) => listener.target === target) ?? -1;
    if (!list || index < 0) return;
    list.splice(index, 1);
    if (list.length === 0) this.listeners.delete(name);
  }

  offType(name: EventName): void {
    this.listeners.delete(name);
  }
}
