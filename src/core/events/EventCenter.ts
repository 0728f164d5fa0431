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
  private readonly listeners = new Map<EventName, Set<Listener>>();

  /** Returns the name, so that a screen can keep it and unsubscribe when it goes. */
  on<Name extends EventName>(name: Name, callback: (data: EventData<Name>) => void, target: object): Name {
    const own = this.listeners.get(name) ?? new Set();
    this.listeners.set(name, own.add({ callback, target }));
    return name;
  }

  /**
   * Calls the listeners in the order they subscribed. One that is added meanwhile still hears this event, one that is
   * removed before its turn doesn't.
   */
  emit<Name extends EventName>(name: Name, ...[data]: DataArgument<EventData<Name>>): void {
    if (!name) return;
    for (const { callback, target } of this.listeners.get(name) ?? []) callback.call(target, data as never);
  }

  /** Removes the first subscription of this target, one for each call. */
  off(name: EventName, target: object): void {
    const own = this.listeners.get(name);
    for (const listener of own ?? []) {
      if (listener.target !== target) continue;
      own!.delete(listener);
      break;
    }
    if (own?.size === 0) this.listeners.delete(name);
  }

  offType(name: EventName): void {
    this.listeners.delete(name);
  }
}
