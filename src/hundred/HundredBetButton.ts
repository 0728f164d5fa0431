/*
 * Makes the chips a player picks his bet from and switches their look. The factory builds the
 * parts, gives them to the component and hangs both on one node; afterwards `show()` is the way to
 * change the state. A click only calls the callback, so selecting a chip is up to the caller.
 */
import { Button, Component, easing, moveTo, Node, scaleTo, together } from '../engine';
import { COLOR, picture, title } from '../kit';
import { chipAmount, chipKind } from './chips/ChipLayer';

export interface BetButtonState {
  isSelected: boolean;
  /** Bets are open and the player has so many chips. */
  isUsable: boolean;
}

interface BetButtonParts {
  glow: Node;
  tick: Node;
  shade: Node;
}

const RAISED = { y: 25, scale: 1 };
const RESTING = { y: 2, scale: 0.93 };
const RISE = 0.2;

/** A chip to bet with. The chosen one stands out, one that can't be used is dark. */
export class HundredBetButton extends Component {
  /**
   * Matches `RESTING`, where the factory puts the node; otherwise the first `show()` could skip a
   * needed move.
   */
  private isRaised = false;

  constructor(private readonly parts: BetButtonParts) {
    super();
  }

  show({ isSelected, isUsable }: BetButtonState): void {
    const { glow, tick, shade } = this.parts;
    this.node.component(Button).interactable = isUsable;
    shade.active = !isUsable;
    // A selected chip that can't be used goes down as well. This comes before glow and tick, which
    // follow the new `isRaised`.
    this.rise(isSelected && isUsable);
    glow.active = this.isRaised;
    tick.active = this.isRaised;
  }

  private rise(isRaised: boolean): void {
    // Repeated calls with an unchanged state leave a running move alone instead of starting it
    // again.
    if (isRaised === this.isRaised) return;
    this.isRaised = isRaised;
    const { y, scale } = isRaised ? RAISED : RESTING;
    // A chip that turns round halfway drops its old move and goes on from where it is.
    this.node.stopAllActions();
    this.node.run(together(moveTo(RISE, this.node.x, y), scaleTo(RISE, scale)).ease(easing.sineOut));
  }
}

export function hundredBetButton(values: readonly number[], value: number, x: number, click: () => void) {
  const glow = picture('light/glow', { width: 150, height: 150, active: false }).node;
  const tick = picture('hundred/tick', { x: 30, y: -28, active: false }).node;
  const shade = picture('table/out', { name: 'shade', width: 88, height: 88 }).node;
  const kind = chipKind(values, value);
  const words = chipAmount(value);
  const color = kind === 'ivory' ? COLOR.white : COLOR.ink;
  const button = new HundredBetButton({ glow, tick, shade });
  new Node({
    name: 'HundredBetButton',
    x,
    ...RESTING,
    width: 88,
    height: 88,
    components: [button, new Button({ click, pressScale: 0.95 })],
    children: [
      glow,
      picture(`hundred/chip-${kind}`),
      title(words, { size: words.length > 4 ? 23 : 27, color, maxWidth: 56 }),
      shade,
      tick,
    ],
  });
  return button;
}
