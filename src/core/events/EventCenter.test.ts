/*
 * Pins down whom EventCenter calls, in which order, and what happens when subscriptions change
 * during an emit. Each case starts with a new bus and an empty `heard`, where listeners leave
 * their words. `first` and `second` are bare targets, told apart by identity.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { EventCenter } from './EventCenter';
import { DataBeanEvent, LobbyBeanEvent, TableBeanEvent } from './index';

describe('EventCenter', () => {
  let events: EventCenter;
  let heard: string[];
  const first = {};
  const second = {};
  const hear = (word: string) => () => void heard.push(word);

  beforeEach(() => {
    events = new EventCenter();
    heard = [];
  });

  it('calls on the target, in the order of subscription, with the data', () => {
    const listener = {
      delay: 0,
      // Handed over unbound, so `this` is right only because `emit` calls it on the target. The
      // second listener reads 42 here, which shows that it ran later.
      onDelay(ms: number) {
        this.delay = ms;
      },
    };
    events.on(LobbyBeanEvent.UPDATA_NETWORK_DELAY, listener.onDelay, listener);
    events.on(LobbyBeanEvent.UPDATA_NETWORK_DELAY, (ms) => heard.push(`after ${listener.delay} of ${ms}`), first);
    events.emit(LobbyBeanEvent.UPDATA_NETWORK_DELAY, 42);
    expect(heard).toEqual(['after 42 of 42']);
  });

  it('removes one subscription of the target for each call, the oldest first', () => {
    events.on(LobbyBeanEvent.EVT_LOGOUT, hear('other'), second);
    events.on(LobbyBeanEvent.EVT_LOGOUT, hear('old'), first);
    events.on(LobbyBeanEvent.EVT_LOGOUT, hear('new'), first);
    events.off(LobbyBeanEvent.EVT_LOGOUT, first);
    events.emit(LobbyBeanEvent.EVT_LOGOUT);
    expect(heard).toEqual(['other', 'new']);
  });

  // `emit` walks the live set: deleting the running listener skips nobody, and "late", put at the
  // end, is still reached in the same round.
  it('tells who comes meanwhile, and skips nobody when somebody goes', () => {
    const once = () => {
      heard.push('once');
      events.off(LobbyBeanEvent.EVT_LOGOUT, first);
      events.on(LobbyBeanEvent.EVT_LOGOUT, hear('late'), {});
    };
    events.on(LobbyBeanEvent.EVT_LOGOUT, once, first);
    events.on(LobbyBeanEvent.EVT_LOGOUT, hear('next'), second);
    events.emit(LobbyBeanEvent.EVT_LOGOUT);
    expect(heard).toEqual(['once', 'next', 'late']);
  });

  // The constants share a name, but their texts differ by the table's name in front.
  it('keeps the three back-key events apart', () => {
    events.on(DataBeanEvent.ON_KEY_BACK_PRESSED, hear('raw'), first);
    events.on(LobbyBeanEvent.ON_KEY_BACK_PRESSED, hear('lobby'), first);
    events.on(TableBeanEvent.ON_KEY_BACK_PRESSED, hear('table'), first);
    events.emit(LobbyBeanEvent.ON_KEY_BACK_PRESSED);
    expect(heard).toEqual(['lobby']);
  });
});
