import type { EditionName } from '../core/editions';
import type { GameKey } from '../core/games';

/** Which game an entry's code stands for. */
export const entryRoutes: Readonly<Record<EditionName, Readonly<Record<number, GameKey>>>> = {
  ludra: { 1: 'ludra', 2: 'korrin', 3: 'orvel', 4: 'korrinHundred', 5: 'diceHundred' },
  korrin: { 1: 'korrin', 2: 'ludra', 3: 'orvel', 4: 'korrinHundred', 5: 'diceHundred' },
  vindle: { 1: 'vindle', 2: 'korrin', 4: 'ludra', 5: 'diceHundred' },
  orvel: { 1: 'orvel', 2: 'korrin', 4: 'ludra', 5: 'diceHundred' },
};
