import type { GameController } from '../core/GameApp';
import type { GameCodec } from '../core/net/GameCodec';
import { korrinApp } from '../games/korrin/korrinApp';
import { korrinCodec } from '../games/korrin/korrinCodec';
import { orvelApp } from '../games/orvel/orvelApp';
import { orvelCodec } from '../games/orvel/orvelCodec';
import { VindleApp } from '../games/vindle/VindleApp';
import { vindleCodec } from '../games/vindle/vindleCodec';
import { ludraApp } from '../table/ludra/ludraApp';
import { ludraCodec } from '../table/ludra/ludraCodec';

/** The games that can be played, each with its way of speaking to its tables. */
export function codecs(): GameCodec[] {
  return [ludraCodec(), korrinCodec(), orvelCodec(), vindleCodec()];
}

export function controllers(): GameController[] {
  return [ludraApp(), korrinApp(), orvelApp(), new VindleApp()];
}
