import { g } from '../../core/context';
import { Component, call, delay, fadeOut, moveTo, type Node, type Point, removeSelf, sequence } from '../../engine';
import { picture } from '../../kit';

const TILES = 28;
const LAPS = 7;
const ROW = 14;
const SCALE = 0.8;
const FLIGHT = 0.04;

export interface DealtTile {
  seatId: number;
  /** 0 for the first tile of a hand. */
  lap: number;
}

/** The tiles of the game lie face down in two rows and go out one by one. */
export class DealPile extends Component {
  /** `order` names a seat for each tile of a lap; `target` tells where a tile flies. */
  deal(
    order: readonly number[],
    target: (tile: DealtTile) => Point,
    landed: (tile: DealtTile) => void,
    done: () => void,
  ): void {
    this.clear();
    const pile = Array.from({ length: TILES }, (_, i) => this.lay(i));
    const dealt = Array.from({ length: LAPS }, (_, lap) => order.map((seatId) => ({ seatId, lap }))).flat();
    dealt.forEach((tile, i) => {
      const isLast = i === dealt.length - 1;
      const { x, y } = target(tile);
      const arrive = call(() => {
        g.audio.playSound('DEAL_CARD');
        landed(tile);
        if (!isLast) return;
        for (const left of pile) left.run(sequence(fadeOut(0.2), removeSelf()));
        done();
      });
      pile.pop()!.run(sequence(delay(FLIGHT * i), moveTo(FLIGHT, x, y), arrive, removeSelf()));
    });
  }

  clear(): void {
    this.node.removeAllChildren();
  }

  private lay(index: number): Node {
    const x = 40.8 * (index % ROW) - 265.2;
    const y = index < ROW ? 50 : 59;
    const back = picture('domino_card/back', { name: `deal${index}`, x, y, scale: SCALE }).node;
    this.node.addChild(back, index);
    return back;
  }
}
