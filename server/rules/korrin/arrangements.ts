import { KorrinCardType } from '../../../src/protocol/games/korrinCodes';
import { isDouble, pipsOf, type Tile } from '../../../src/shared/domino';

/** One way to lay a hand: slots 0 and 1 are the left pair, the rest the right one. */
export interface Arrangement {
  cards: Tile[];
  cardType: KorrinCardType;
  /** Worth of the left pair, 0 to 9. */
  taemA: number;
  /** Worth of the right pair; 0 while it has a single tile. */
  taemB: number;
}

const pairValue = (first: Tile, second: Tile): number => (pipsOf(first) + pipsOf(second)) % 10;

/** Every way to lay three or four tiles, the best first and the better pair always on the left. */
export function arrangementsOf(tiles: readonly Tile[]): Arrangement[] {
  return tiles.length === 4 ? fourTiles(tiles) : threeTiles(tiles);
}

/** Compares laid hands of four tiles: the higher number wins, equal numbers share. */
export function strengthOf(hand: Arrangement): number {
  const isSpecial = hand.cardType > KorrinCardType.TYPE_KARTU_BIASA;
  return hand.cardType * 100 + (isSpecial ? 0 : hand.taemA * 10 + hand.taemB);
}

function threeTiles(tiles: readonly Tile[]): Arrangement[] {
  return [
    [0, 1, 2],
    [0, 2, 1],
    [1, 2, 0],
  ]
    .map((order) => order.map((slot) => tiles[slot]!))
    .map((cards) => ({
      cards,
      cardType: KorrinCardType.TYPE_THREE_CARDS,
      taemA: pairValue(cards[0]!, cards[1]!),
      taemB: 0,
    }))
    .sort((a, b) => b.taemA - a.taemA);
}

function fourTiles(tiles: readonly Tile[]): Arrangement[] {
  const special = specialType(tiles);
  const arrangements = [
    [0, 1, 2, 3],
    [0, 2, 1, 3],
    [0, 3, 1, 2],
  ]
    .map((order) => layPairs(order.map((slot) => tiles[slot]!) as FourTiles, special))
    .sort((a, b) => strengthOf(b) - strengthOf(a));
  // These stay what they are however the tiles lie, so there is nothing to choose.
  return special ? arrangements.slice(0, 1) : arrangements;
}

type FourTiles = [Tile, Tile, Tile, Tile];

function layPairs([a, b, c, d]: FourTiles, special: KorrinCardType | undefined): Arrangement {
  const first = pairValue(a, b);
  const second = pairValue(c, d);
  const bothNine = first === 9 && second === 9;
  return {
    cards: first >= second ? [a, b, c, d] : [c, d, a, b],
    cardType: special ?? (bothNine ? KorrinCardType.TYPE_DOUBLE : KorrinCardType.TYPE_KARTU_BIASA),
    taemA: Math.max(first, second),
    taemB: Math.min(first, second),
  };
}

/** The special hands that don't depend on the pairs. Two of a kind never meet: 28 tiles don't hold them twice. */
function specialType(tiles: readonly Tile[]): KorrinCardType | undefined {
  const total = tiles.reduce((sum, tile) => sum + pipsOf(tile), 0);
  if (tiles.every((tile) => pipsOf(tile) === 6)) return KorrinCardType.TYPE_SIX_DEVIL;
  if (tiles.every(isDouble)) return KorrinCardType.TYPE_TWIN;
  if (total <= 9) return KorrinCardType.TYPE_SMALL;
  if (total >= 39) return KorrinCardType.TYPE_BIG;
  return undefined;
}
