import { g } from '../../core/context';
import type { GameKey } from '../../core/games';
import { pictures, type Skeleton } from '../../engine';

const TILES = { figure: 'SceneLoadingAnim_ske', picture: 'loading/tile-6-6' };
const CARDS = { figure: 'SceneLoadingCards', picture: 'loading/card-A' };
const CARD_GAMES: readonly string[] = ['vindle', 'orvel'] satisfies GameKey[];

const kept = new Set<string>();

/** What hops while something loads: tiles, or cards on the way to a game of cards. The edition's own game is the usual one. */
export function showPieces(anim: Skeleton, game: string = g.packageConf.edition ?? ''): void {
  const { figure, picture } = CARD_GAMES.includes(game) ? CARDS : TILES;
  keep(picture);
  anim.load(`spine/SceneLoadingAnim/${figure}`);
  anim.play(0, 'play', true);
}

/** While something loads a device has no time to unpack pictures: its file stays, a small one. */
function keep(path: string): void {
  if (kept.has(path)) return;
  kept.add(path);
  pictures.load(path, (picture) => (picture ? picture.file.use() : kept.delete(path)));
}
