import { Component, call, display, type Label, moveTo, type Node, sequence } from '../../engine';
import type { WorldMessage } from './WorldMessage';

export interface WorldTickerParts {
  /** Clips the line that runs through it. */
  mask: Node;
  line: Node;
  label: Label;
  exchange: Node;
}

/** Units a second. */
const SPEED = 75;
const EXCHANGE_GAP = 60;

/** At a table there is the stake on one side of it and the purse on the other. */
const NEIGHBOURS = 536;
const LONGEST = 760;
export const tickerWidth = (): number => Math.min(display.width - NEIGHBOURS, LONGEST);

/** Runs one message after the other across the screen; out of sight when there is none. */
export class WorldTicker extends Component {
  private readonly queue: WorldMessage[] = [];

  constructor(private readonly parts: WorldTickerParts) {
    super();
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

  private playMessage({ name, msg, isExchange }: WorldMessage): void {
    const { mask, line, label, exchange } = this.parts;
    label.text = `${name} : ${msg}`;
    const { width } = label.node;
    exchange.active = isExchange;
    exchange.x = label.node.x + width + EXCHANGE_GAP;
    const end = -mask.width / 2 - width;
    // a short line begins in sight, a long one at the edge
    line.x = Math.min(-end, mask.width) / 2;
    line.run(
      sequence(
        moveTo((line.x - end) / SPEED, end, line.y),
        call(() => {
          this.queue.shift();
          this.playNext();
        }),
      ),
    );
  }
}
