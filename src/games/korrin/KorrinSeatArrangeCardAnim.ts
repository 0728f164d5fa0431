/*
 * Shows beside a player whether he is still arranging. While he is, a timer makes one dot after
 * another big; when he confirms, the count stops and the bubble turns over to its other picture.
 * The timer and the index of the big dot are the state that the methods share, and resetData
 * brings both back to the start for the next hand.
 */
import { Component, call, Node, type Sprite, scaleTo, sequence } from '../../engine';
import { picture } from '../../kit';
import { clock, type TimerId } from '../../shared/clock';

const DOT_TIME = 400;
const DOTS = [-15, 0, 15];
const TURN = 0.15;
const NARROW = 0.3;

/** The bubble of a player who arranges his tiles: three dots, then a tick. */
export class KorrinSeatArrangeCardAnim extends Component {
  private timer?: TimerId;
  private big = -1;

  constructor(
    private readonly bubble: Sprite,
    private readonly dots: readonly Sprite[],
  ) {
    super();
  }

  showAwaitAnim(): void {
    this.node.active = true;
    // A second call while the count runs keeps the timer there is, so the dots don't step twice as
    // fast.
    this.timer ??= clock.every(DOT_TIME, () => this.nextDot());
  }

  /** The bubble turns over. */
  showConfirmAnim(): void {
    this.stopCount();
    this.node.active = true;
    const { node } = this.bubble;
    node.stopAllActions();
    node.run(
      sequence(
        scaleTo(TURN, NARROW, 1),
        call(() => this.showDone(true)),
        scaleTo(TURN, 1, 1),
      ),
    );
  }

  resetData(): void {
    this.stopCount();
    this.bubble.node.stopAllActions();
    // A turn that is cut short leaves the bubble narrow, so the scale has to be set back by hand.
    this.bubble.node.scale = 1;
    this.showDone(false);
  }

  hide(): void {
    this.node.active = false;
  }

  stopCount(): void {
    clock.clear(this.timer);
    this.timer = undefined;
  }

  override onDestroy(): void {
    this.stopCount();
  }

  private nextDot(): void {
    // From -1 the first step gives 0, then 1 and 2, and with three dots (2 + 1) % 3 is 0 again.
    this.big = (this.big + 1) % this.dots.length;
    this.showDots();
  }

  private showDots(): void {
    this.dots.forEach((dot, i) => {
      dot.setPicture(i === this.big ? 'korrin/dot-big' : 'korrin/dot');
    });
  }

  private showDone(isDone: boolean): void {
    this.bubble.setPicture(isDone ? 'korrin/arranged' : 'korrin/arranging');
    for (const { node } of this.dots) node.active = !isDone;
    this.big = -1;
    this.showDots();
  }
}

export function korrinSeatArrangeCardAnim(): KorrinSeatArrangeCardAnim {
  const dots = DOTS.map((x) => picture('korrin/dot', { name: 'korrin_seat_arrange_card_dot', x }));
  const bubble = picture('korrin/arranging', { name: 'korrin_seat_arrange_card_bg', children: dots });
  const marker = new KorrinSeatArrangeCardAnim(bubble, dots);
  new Node({ name: 'KorrinSeatArrangeCardAnim', active: false, components: [marker], children: [bubble] });
  return marker;
}
