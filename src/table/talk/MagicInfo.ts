import type { SoundKey } from '../../shell/sound/soundsOf';

export interface MagicKind {
  flight: 'straight' | 'thrown' | 'missile';
  sound: SoundKey;
  /** Seconds between landing and sound. */
  soundDelay?: number;
}

/** Kiss, tomato, beer, water, rose, rooster, heap, missile, snowball, gift. */
const MAGIC = new Map<number, MagicKind>([
  [17, { flight: 'thrown', sound: 'SNOWBALLMAGIC' }],
  [18, { flight: 'straight', sound: 'GIFTMAGIC' }],
  [1, { flight: 'straight', sound: 'KISS' }],
  [3, { flight: 'thrown', sound: 'TOMATO' }],
  [5, { flight: 'straight', sound: 'BEER' }],
  [7, { flight: 'straight', sound: 'WATER', soundDelay: 0.5 }],
  [8, { flight: 'straight', sound: 'ROSE' }],
  [10, { flight: 'straight', sound: 'COCK', soundDelay: 1 }],
  [11, { flight: 'straight', sound: 'DABIAN' }],
  [12, { flight: 'missile', sound: 'DAODAN' }],
]);

/** The magic emoji that players throw at each other, in the order in which they are offered. */
export class MagicInfo {
  getShowMagicIds(): number[] {
    return [...MAGIC.keys()];
  }

  kindOf(id: number): MagicKind | undefined {
    return MAGIC.get(id);
  }
}

declare module '../../core/context' {
  interface Context {
    magicInfo: MagicInfo;
  }
}
