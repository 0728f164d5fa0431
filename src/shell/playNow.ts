import { g } from '../core/context';
import { byEdition } from '../core/editions/byEdition';

const PLAY_NOW = {
  ludra: () => g.ludraTableInfo.playNow(),
  korrin: () => g.korrinTableInfo.playNow(),
  vindle: () => g.vindleTableInfo.playNow(),
  orvel: () => g.orvelTableInfo.playNow(),
};

/** To a table of the edition's own game. */
export function playNow(): void {
  byEdition(PLAY_NOW)();
}
