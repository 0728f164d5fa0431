import { type GameType, isGameType } from '../rooms';
import type { FieldReader } from '../web/fields';

/** A game by its name in web requests. */
export const gameType: FieldReader<GameType> = (value = '') =>
  isGameType(value) ? value : new Error(`names no game: "${value.slice(0, 40)}"`);
