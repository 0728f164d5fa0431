import { Component, call, type Label, moveTo, type Node, type Point, type Shape, sequence } from '../../engine';
import { COLOR, FRAME_ROOM } from '../../kit';
import type { WorldMessage } from './WorldMessage';
import { KIND_COLOR } from './worldMessageItem';

export interface WorldTickerParts {
  /** Keeps lights and boards behind it from mixing with the words. */
  ground: Shape;
  rim: Node;
  /** Leads to the last messages. */
  horn: Node;
  /** Clips the line that runs through it. */
  mask: Node;
  line: Node;
  label: Label;
  exchange: Node;
}

/** Units a second. */
const SPEED = 75;
const EXCHANGE_GAP = 60;

export const TICKER_HEIGHT = 30;
const PADDING = 15;

/** Where there is room for it: its middle, and how long it may be. */
export interface TickerPlace extends Point {
  width: number;
}

/** Runs one message after the other across the screen; out of sight when there is none. */
export class WorldTicker extends Component {
  private readonly queue: WorldMessage[] = [];

  constructor(private readonly parts: WorldTickerParts) {
    super();
  }

  place({ x, y, width }: TickerPlace): void {
    this.node.setPosition(x, y);
    if (width === this.node.width) return;
    const { ground, rim, horn, mask, line } = this.parts;
    this.node.width = width;
    ground.draw({ kind: 'rect', width, height: TICKER_HEIGHT, radius: TICKER_HEIGHT / 2, fill: 0x3a1448 });
    rim.width = width + 2 * FRAME_ROOM;
    horn.x = -width / 2;
    mask.width = width - 2 * PADDING;
    if (this.queue.length > 0) {
      line.stopAllActions();
      this.runOut();
    }
  }

  /** As often as the message wants. */
  add(message: WorldMessage): void {
    const isIdle = this.queue.length === 0;
    for (let i = 0; i < message.count; i++) this.queue.push(message);
    if (isIdle) this.playNext();
  }

  private playNext(): void {
    const [message] = this.queue;
    this.node.active = message !== undefined;
    if (message) this.playMessage(message);
  }

  private playMessage({ isFromPlayer, name, msg, isExchange }: WorldMessage): void {
    const { mask, line, label, exchange } = this.parts;
    label.change({ text: `${name} : ${msg}`, color: isFromPlayer ? COLOR.light : KIND_COLOR.system });
    const { width } = label.node;
    exchange.active = isExchange;
    exchange.x = label.node.x + width + EXCHANGE_GAP;
    // a short line begins in sight, a long one at the edge
    line.x = Math.min(mask.width / 2 + width, mask.width) / 2;
    this.runOut();
  }

  /** On from where the line is. */
  private runOut(): void {
    const { mask, line, label } = this.parts;
    const end = -mask.width / 2 - label.node.width;
    line.run(
      sequence(
        moveTo(Math.max(0, line.x - end) / SPEED, end, line.y),
        call(() => {
          this.queue.shift();
          this.playNext();
        }),
      ),
    );
  }
}
