import type { GameKey } from '../../src/core/games';
import type { Packet } from '../../src/protocol';
import { DiceHundredProtocol } from '../../src/protocol/games/diceHundred';
import { KorrinProtocol } from '../../src/protocol/games/korrin';
import { KorrinHundredProtocol } from '../../src/protocol/games/korrinHundred';
import { LudraProtocol } from '../../src/protocol/games/ludra';
import { OrvelProtocol } from '../../src/protocol/games/orvel';
import { VindleProtocol } from '../../src/protocol/games/vindle';

/** All that each game's table and the app say to each other. */
export const gamePackets: Record<GameKey, readonly Packet<object, never>[]> = {
  ludra: Object.values(LudraProtocol),
  korrin: Object.values(KorrinProtocol),
  orvel: Object.values(OrvelProtocol),
  vindle: Object.values(VindleProtocol),
  korrinHundred: Object.values(KorrinHundredProtocol),
  diceHundred: Object.values(DiceHundredProtocol),
};
