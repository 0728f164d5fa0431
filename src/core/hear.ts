import type { Component } from '../engine';
import { g } from './context';
import type { EventData, EventName } from './events';

/** Subscribes a screen's component to events, each with its handler; the subscriptions end with the component. */
export function hear(component: Component, handlers: { [Name in EventName]?: (data: EventData<Name>) => void }): void {
  for (const [name, handler] of Object.entries(handlers)) {
    const event = name as EventName;
    g.eventCenter.on(event, handler as (data: EventData<EventName>) => void, component);
    component.onEnd(() => g.eventCenter.off(event, component));
  }
}
