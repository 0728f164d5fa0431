/**
 * One configuration file (config/development.json, or the one that GAME_CONFIG names) serves the client's build and
 * the local operator. Its `client` half is built into the app, where every player can read it; the `server` half
 * never leaves the operator's machine.
 */
export interface GameConfig {
  client: ClientConfig;
  server: ServerConfig;
}

export type EnvironmentName = 'inner' | 'hk' | 'pub' | 'release';

export type EditionName = 'ludra' | 'korrin' | 'vindle' | 'orvel';

/** Where an edition's players are sent outside the app. */
export interface EditionPages {
  fanPage: string;
  androidStore: string;
  iosStore: string;
}

export interface ServerEnvironment {
  /** Web API, ends with "/". Relative to the page, or http(s). */
  baseUrl: string;
  updateBaseDomain: string;
}

export interface ClientConfig {
  /** Picks the edition of a browser build; a phone build asks the phone. */
  packageName: string;
  /** 'instantGames' for a build made for that runtime. */
  platform: string;
  version: string;
  versionCode: number;
  /** Test builds show script errors and obey the page address in full. */
  isTest: boolean;
  openLog: boolean;
  /** What the page address may choose outside test builds, too. */
  addressOptions: { edition: boolean; uid: boolean; phone: boolean; scene: boolean };

  environment: EnvironmentName;
  /** That one at least, and those that a command leads to. */
  environments: Partial<Record<EnvironmentName, ServerEnvironment>>;
  /** A build for a store's review: it talks to `baseUrlTest` in sealed form and shows the reduced lobby. */
  isReviewEnv: boolean;
  baseUrlTest: string;
  reviewKey: string;

  /** 0 to 99 salt the sign-in, 100 seals device keys. */
  hashKeys: string[];
  /** One device key for all browsers; empty gives each browser a random one of its own. */
  webSignKey: string;
  /** Sent when a Facebook sign-in finds no device key; may be empty. */
  fallbackDeviceKey: string;
  /** Seal the remembered Facebook id and token in a phone's files. */
  cacheKey: string;
  cacheMarker: string;

  /** The hidden command box appears only when one of its texts is set: this one lets testers into a stopped server. */
  stopTestPassword: string;
  /** What leads to another environment. */
  environmentCommands: Partial<Record<EnvironmentName, string>>;

  pages: Record<EditionName, EditionPages>;

  /** Checks the signature of hot updates; without one no update is applied. */
  updatePublicKey: string;
  /** The Android store's public key, by package name. */
  billingKeys: Record<string, string>;
  /** For the rewarded videos of Instant Games; no window offers any so far. */
  adPlacementId: string;
}

export interface ServerConfig {
  host: string;
  port: number;
  /** Lets anybody sign in as any player by his id; for a developer's own machine only. */
  simulatedLogin: boolean;
}

/** Set by the build (vite.config.ts) to the client half of the configuration file. */
declare const __CLIENT_CONFIG__: ClientConfig;

export let config: ClientConfig = __CLIENT_CONFIG__;

/** For tests that need another build. */
export function useConfig(next: ClientConfig): void {
  config = next;
}
