/*
 * Lays the tiles the other players still hold beside their seats, in one node per seat. The node's
 * name carries the seat's id, which is how remove finds a single hand, while clear takes them all
 * away.
 */
import { Component, Node } from '../../engine';
import type { Tile } from '../../shared/domino';
import { dominoCard } from '../../table/cards/DominoCard';
import type { LudraSeat } from './LudraSeat';
import { pointBeside } from './ludraLayout';

interface Hand {
  uid: number;
  cards?: readonly Tile[];
}

const SCALE = 0.5;
const STEP = 35;

/** When nobody could go on, everybody sees what the others still held. */
export class OpenHands extends Component {
  show(hands: readonly Hand[], seats: readonly LudraSeat[]): void {
    for (const { uid, cards = [] } of hands) {
      // A player who has left his seat by now is not found, and his tiles are skipped.
      const seat = seats.find(({ player }) => player?.uid === uid);
      if (seat && !seat.isMySelf) this.lay(cards, seat);
    }
  }

  /** Whoever leaves takes his tiles along. */
  remove(seatId: number): void {
    this.node.getChild(`hand${seatId}`)?.destroy();
  }

  clear(): void {
    this.node.removeAllChildren();
  }

  /** From the seat towards the middle. */
  private lay(tiles: readonly Tile[], seat: LudraSeat): void {
    seat.tileCount.reset();
    // The third tile lies at x = 70 on the left side (places 0 and 1) and at -70 on the right.
    const step = seat.place < 2 ? STEP : -STEP;
    const children = tiles.map((tile, i) => dominoCard(tile, { x: i * step, scale: SCALE }));
    const first = pointBeside(seat.place, 'openTiles');
    this.node.addChild(new Node({ name: `hand${seat.seatId}`, ...first, children }));
  }
}
