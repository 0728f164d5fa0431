import type { Component } from '../../engine';
import { g } from '../context';
import type { EventData, EventName } from './index';

/** Subscribes a screen's component to events, each with its handler; the subscriptions end with the component. */
export function hear(component: Component, handlers: { [Name in EventName]?: (data: EventData<Name>) => void }): void {
  for (const [name, handler] of Object.entries(handlers)) {
    const event = name as EventName;
    g.eventCenter.on(event, handler as (data: EventData<EventName>) => void, component);
    component.onEnd(() => g.eventCenter.off(event, component));
  }
}

/** Names of events that carry such data. */
type EventCarrying<Data> = { [Name in EventName]: EventData<Name> extends Data ? Name : never }[EventName];

/** Each game's own names for events that several games have; `News` tells what they carry everywhere. */
export type OwnNames<News> = { readonly [Key in keyof News]: EventCarrying<News[Key]> };

/** Subscribes to such events, whichever game it is. Where one has no name there is nothing to hear. */
export function hearOwn<News>(
  component: Component,
  names: OwnNames<News>,
  handlers: { [Key in keyof News]?: (data: NonNullable<News[Key]>) => void },
): void {
  const own = Object.entries(handlers).map(([key, handler]) => [names[key as keyof News], handler]);
  hear(component, Object.fromEntries(own.filter(([name]) => name)));
}
