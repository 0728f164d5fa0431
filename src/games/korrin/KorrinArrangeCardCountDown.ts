/*
 * Shows the own player's time to arrange as a number in a shrinking ring, beside a button for
 * finishing early. `KorrinArranging` starts the timer, locks the button once the player has
 * confirmed and resets everything when the arranging ends.
 */
import { g } from '../../core/context';
import { type Button, display, type Label, Node, Shape } from '../../engine';
import { button, COLOR, picture, title } from '../../kit';
import { Countdown } from '../../table/Countdown';

const RING = { radius: 24, width: 5.5 };

/** The own time to arrange, and the button for who is done early. */
export class KorrinArrangeCardCountDown extends Countdown {
  constructor(
    private readonly countDownLabel: Label,
    private readonly ring: Shape,
    readonly confirmButton: Button,
  ) {
    super();
  }

  /**
   * Undoes `onConfirmed`; without it the button would still be locked at the next arranging.
   */
  override reset(): void {
    super.reset();
    this.confirmButton.interactable = true;
  }

  /** He has said that he is done; the time runs until the server has heard it. */
  onConfirmed(): void {
    this.confirmButton.interactable = false;
  }

  protected override show(left: number, gone: number): void {
    this.countDownLabel.text = left;
    const color = left <= 3 ? 0xff5a48 : 0x7be04a;
    // The start of the arc moves towards its fixed end: with a quarter gone it runs from 90 to 360
    // degrees.
    this.ring.draw({ kind: 'arc', radius: RING.radius, from: 360 * gone, to: 360, line: { width: RING.width, color } });
  }
}

export function korrinArrangeCardCountDown(): KorrinArrangeCardCountDown {
  const label = title('', { name: 'count_down_label', size: 27, color: COLOR.white });
  const ring = new Shape();
  const words = g.lang.getContent('korrin.confirmArrangeCard');
  const confirmButton = button({ name: 'ConfirmBtn', label: words, width: 216 });
  const countDown = new KorrinArrangeCardCountDown(label, ring, confirmButton);
  const dial = picture('table/dial', {
    name: 'dial',
    x: -152,
    y: 2,
    children: [new Node({ name: 'ring', components: [ring] }), label],
  });
  // The component gets its `node` here, which is how callers reach the whole tree though only the
  // component is returned. It stays hidden until a timer with time left is run.
  new Node({
    name: 'arrange_card_count_down_node',
    x: display.width / 2 - 126,
    y: 36 - display.height / 2,
    active: false,
    components: [countDown],
    children: [dial, confirmButton],
  });
  return countDown;
}
