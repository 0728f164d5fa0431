import type { SoundEntry } from './manifest';

export interface PlayOptions {
  isLooped?: boolean;
  /** 0 to 1. */
  volume?: number;
  /** 1 is as recorded. */
  speed?: number;
}

/** What really makes sound; tests have one that only listens. */
export interface SoundOutput {
  start(file: string, entry: SoundEntry, options: Required<PlayOptions>, ended: () => void): SoundVoice;
  /** It will be asked for soon. */
  prepare?(file: string, entry: SoundEntry): void;
  /** They may be asked for one day. */
  keep?(files: readonly string[]): void;
  /** Everything falls silent, and later goes on from there. */
  rest?(isResting: boolean): void;
}

export interface SoundVoice {
  setVolume(volume: number): void;
  stop(): void;
}
