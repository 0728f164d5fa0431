import { g } from '../../core/context';
import type { GameKey } from '../../core/games';
import type { Skeleton } from '../../engine';

const CARD_GAMES: readonly string[] = ['vindle', 'orvel'] satisfies GameKey[];

/** What hops while something loads: tiles, or cards on the way to a game of cards. The edition's own game is the usual one. */
export function showPieces(anim: Skeleton, game: string = g.packageConf.edition ?? ''): void {
  anim.load(`spine/SceneLoadingAnim/${CARD_GAMES.includes(game) ? 'SceneLoadingCards' : 'SceneLoadingAnim_ske'}`);
  anim.play(0, 'play', true);
}
