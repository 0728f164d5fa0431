import type { SoundOutput } from '../../src/engine';

/** For runs that nobody listens to: nothing is fetched, either. */
export const silence: SoundOutput = { start: () => ({ setVolume() {}, stop() {} }) };
