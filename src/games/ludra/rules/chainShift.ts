import type { LaidTile } from '../../../shared/domino';
import { halfHeight, layTile, type PlacedTile } from './chainLayout';

/** The chain is drawn at this size. */
export const CHAIN_SCALE = 0.5;
/** Where its first tile lies above the middle of the table. */
export const CHAIN_Y = 50;

/** The felt between the upper rail and the own hand. No chain of 28 tiles needs more. */
const HIGHEST = 240;
const LOWEST = -136;

/** Where the chain's middle line lies: it moves back from where it has grown too far up or down. */
export function chainShift(tiles: readonly LaidTile[]): number {
  let y = CHAIN_Y;
  let chain: PlacedTile[] = [];
  let [top, bottom] = [0, 0];
  for (const tile of tiles) {
    chain = layTile(chain, tile);
    const end = tile.pos === 0 ? chain[0]! : chain.at(-1)!;
    top = Math.max(top, (end.y + halfHeight(end)) * CHAIN_SCALE);
    bottom = Math.min(bottom, (end.y - halfHeight(end)) * CHAIN_SCALE);
    y -= Math.max(0, y + top - HIGHEST);
    y += Math.max(0, LOWEST - y - bottom);
  }
  return y;
}
