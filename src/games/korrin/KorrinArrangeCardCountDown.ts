import { g } from '../../core/context';
import { Component, display, type Label, Node, Shape } from '../../engine';
import { button, COLOR, picture, title } from '../../kit';
import { clock, type TimerId } from '../../shared/clock';

const SECOND = 1000;
const RING = { radius: 24, width: 5.5 };

/** The own time to arrange, and the button for who is done early. */
export class KorrinArrangeCardCountDown extends Component {
  private timer?: TimerId;
  private total = 0;
  private left = 0;

  constructor(
    private readonly countDownLabel: Label,
    private readonly ring: Shape,
  ) {
    super();
  }

  setData(seconds: number): void {
    this.stopCount();
    if (seconds <= 0) return;
    this.total = seconds;
    this.left = seconds;
    this.node.active = true;
    this.onCount();
    this.timer = clock.every(SECOND, () => this.onCount());
  }

  stopCount(): void {
    clock.clear(this.timer);
    this.timer = undefined;
  }

  hide(): void {
    this.node.active = false;
  }

  override onDestroy(): void {
    this.stopCount();
  }

  /** The first second counts as soon as it begins: at 0 one is left. */
  private onCount(): void {
    if (this.left <= 0) {
      this.stopCount();
      this.hide();
      return;
    }
    this.left--;
    this.countDownLabel.text = this.left;
    const color = this.left <= 3 ? 0xff5a48 : 0x7be04a;
    const from = 360 * (1 - this.left / this.total);
    if (from >= 360) this.ring.draw();
    else this.ring.draw({ kind: 'arc', radius: RING.radius, from, to: 360, line: { width: RING.width, color } });
  }
}

export function korrinArrangeCardCountDown({ confirm }: { confirm(): void }): KorrinArrangeCardCountDown {
  const label = title('', { name: 'count_down_label', size: 27, color: COLOR.white });
  const ring = new Shape();
  const countDown = new KorrinArrangeCardCountDown(label, ring);
  const dial = picture('table/dial', {
    name: 'dial',
    x: -152,
    y: 2,
    children: [new Node({ name: 'ring', components: [ring] }), label],
  });
  const words = g.lang.getContent('korrin.confirmArrangeCard');
  new Node({
    name: 'arrange_card_count_down_node',
    x: display.width / 2 - 126,
    y: 36 - display.height / 2,
    active: false,
    components: [countDown],
    children: [dial, button({ name: 'ConfirmBtn', label: words, width: 216, click: confirm })],
  });
  return countDown;
}
