import { host } from '../../platform/host';
import { config } from '../../shared/config';

/** The name=value pieces behind the first "?" of an address, as they stand. */
export function parseAddress(address: string): Record<string, string> {
  const query = address.slice(address.indexOf('?') + 1);
  const pairs = query.split('&').flatMap((piece) => {
    const equals = piece.indexOf('=');
    return equals > 0 ? [[piece.slice(0, equals), piece.slice(equals + 1)]] : [];
  });
  return Object.fromEntries(pairs);
}

/** What the page address may choose in this build: the edition to look at, the player to sign in as, the first scene. */
export function addressOption(name: 'edition' | 'uid' | 'scene'): string | undefined {
  if (!config.isTest && !config.addressOptions[name]) return undefined;
  return parseAddress(host.pageAddress())[name];
}
