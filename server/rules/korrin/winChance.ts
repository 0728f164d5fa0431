import { doubleSixSet, type Tile } from '../../../src/shared/domino';
import { arrangementsOf, strengthOf } from './arrangements';

let weakerShares: number[] | undefined;

/** The chance to beat `rivals` unknown hands with three or four tiles, laid at their best. */
export function winChance(cards: readonly Tile[], rivals: number): number {
  if (cards.length === 4) return shareBeatenBy(cards) ** rivals;
  const unseen = doubleSixSet.filter((tile) => !cards.includes(tile));
  return unseen.reduce((sum, tile) => sum + shareBeatenBy([...cards, tile]) ** rivals, 0) / unseen.length;
}

function shareBeatenBy(cards: readonly Tile[]): number {
  weakerShares ??= countWeakerShares();
  return weakerShares[strengthOf(arrangementsOf(cards)[0]!)]!;
}

/** For each strength the share of all hands that are weaker; equal hands count half. */
function countWeakerShares(): number[] {
  const counts: number[] = [];
  const tiles = doubleSixSet;
  let total = 0;
  for (let a = 0; a < tiles.length; a++) {
    for (let b = a + 1; b < tiles.length; b++) {
      for (let c = b + 1; c < tiles.length; c++) {
        for (let d = c + 1; d < tiles.length; d++) {
          const strength = strengthOf(arrangementsOf([tiles[a]!, tiles[b]!, tiles[c]!, tiles[d]!])[0]!);
          counts[strength] = (counts[strength] ?? 0) + 1;
          total++;
        }
      }
    }
  }
  let weaker = 0;
  const shares: number[] = [];
  counts.forEach((count, strength) => {
    shares[strength] = (weaker + count / 2) / total;
    weaker += count;
  });
  return shares;
}
