import type { GameController } from '../core/GameApp';
import type { GameCodec } from '../core/net/GameCodec';

/** The games that can be played, each with its way of speaking to its tables. */
export function codecs(): GameCodec[] {
  return [];
}

export function controllers(): GameController[] {
  return [];
}
