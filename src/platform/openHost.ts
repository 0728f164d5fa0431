import { config } from '../shared/config';
import { BrowserHost } from './BrowserHost';
import type { Host } from './host';
import type { InstantGames } from './instantGames';
import { PhoneHost, type PhoneLayer } from './phone/PhoneHost';

/** What the app's surroundings put on the page before it starts. */
interface Surroundings {
  phoneLayer?: PhoneLayer;
  FBInstant?: InstantGames;
}

/** Finds out where the app runs: in a browser, on a phone, or as an Instant Game. */
export async function openHost(): Promise<Host> {
  const { phoneLayer, FBInstant } = globalThis as Surroundings;
  if (phoneLayer) return new PhoneHost(phoneLayer);
  const system = new URLSearchParams(location.search).get('phone');
  if ((config.isTest || config.addressOptions.phone) && (system === 'android' || system === 'ios')) {
    const { openPhoneInBrowser } = await import('./phone/openPhoneInBrowser');
    return new PhoneHost(openPhoneInBrowser(system));
  }
  const browser = new BrowserHost();
  if (config.platform !== 'instantGames' || !FBInstant) return browser;
  await FBInstant.initializeAsync();
  await FBInstant.startGameAsync();
  return Object.assign(browser, { instantGames: FBInstant });
}
