import { playingCards } from './cards';
import { dominoes } from './dominoes';
import { draws } from './draws';
import { flying } from './flying';
import { hands } from './hands';
import { holidays } from './holidays';
import { hundred } from './hundred';
import { magic } from './magic';
import { manners } from './manners';
import { money } from './money';
import type { Recipes } from './phrases';
import { windows } from './windows';

export { LONGEST, type Recipe } from './phrases';

/**
 * Every sound of the game by its key, but the music. All stand in one small wooden room and share one scale, so that any
 * two agree when they meet; what is heard all the time is dry, short and soft.
 *
 * To add one, write a row with what is played when, [seconds, sound, peak], and run `npx tsx tools/sound/render.ts KEY`.
 * The whole is brought to its step of loudness; peaks only balance the parts.
 */
export const recipes: Recipes = {
  ...windows,
  ...dominoes,
  ...playingCards,
  ...money,
  ...manners,
  ...hands,
  ...hundred,
  ...draws,
  ...magic,
  ...flying,
  ...holidays,
};
