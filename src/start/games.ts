import type { GameController } from '../core/GameApp';
import type { GameCodec } from '../core/net/GameCodec';
import { korrinApp } from '../games/korrin/korrinApp';
import { korrinCodec } from '../games/korrin/korrinCodec';
import { ludraApp } from '../games/ludra/ludraApp';
import { ludraCodec } from '../games/ludra/ludraCodec';
import { orvelApp } from '../games/orvel/orvelApp';
import { orvelCodec } from '../games/orvel/orvelCodec';
import { VindleApp } from '../games/vindle/VindleApp';
import { vindleCodec } from '../games/vindle/vindleCodec';
import { diceHundredApp } from '../hundred/dice/diceHundredApp';
import { diceHundredCodec } from '../hundred/dice/diceHundredCodec';
import { korrinHundredApp } from '../hundred/korrin/korrinHundredApp';
import { korrinHundredCodec } from '../hundred/korrin/korrinHundredCodec';

/** The games that can be played, each with its way of speaking to its tables. */
export function codecs(): GameCodec[] {
  return [ludraCodec(), korrinCodec(), orvelCodec(), vindleCodec(), korrinHundredCodec(), diceHundredCodec()];
}

export function controllers(): GameController[] {
  return [ludraApp(), korrinApp(), orvelApp(), new VindleApp(), korrinHundredApp(), diceHundredApp()];
}
