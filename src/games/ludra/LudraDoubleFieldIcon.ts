import {
  Component,
  call,
  delay,
  easing,
  fadeIn,
  fadeOut,
  type Label,
  moveBy,
  Node,
  sequence,
  together,
} from '../../engine';
import { COLOR, frame, title } from '../../kit';

/** How often a player has passed; in double rooms every pass multiplies what he loses. */
export class LudraDoubleFieldIcon extends Component {
  constructor(private readonly countLabel: Label) {
    super();
  }

  /** A new count rolls in; `done` is told when it stands. */
  setCountLabel(count: number, isAnimated: boolean, done?: () => void): void {
    this.node.active = true;
    if (!isAnimated || count === 0) {
      // one that rolls in goes on: somebody waits for it
      this.countLabel.text = count;
      done?.();
      return;
    }
    const { node } = this.countLabel;
    this.rest();
    node.run(
      sequence(
        together(fadeOut(0.2), moveBy(0.2, 0, -10).ease(easing.backIn)),
        moveBy(0.15, 0, 20),
        call(() => {
          this.countLabel.text = count;
        }),
        together(fadeIn(0.1), moveBy(0.2, 0, -10).ease(easing.backOut)),
        delay(0),
        call(() => done?.()),
      ),
    );
  }

  reset(): void {
    this.rest();
    this.node.active = false;
    this.countLabel.text = '';
  }

  private rest(): void {
    const { node } = this.countLabel;
    node.stopAllActions();
    node.opacity = 255;
    node.y = 0;
  }
}

export function ludraDoubleFieldIcon(): LudraDoubleFieldIcon {
  const label = title('', { name: 'pass_count_label', size: 20, color: COLOR.white, x: 9 });
  const badge = new LudraDoubleFieldIcon(label);
  const times = title('X', { name: 'times', size: 16, color: COLOR.pill, x: -8, y: -1 });
  new Node({
    name: 'LudraDoubleFieldIcon',
    active: false,
    components: [badge],
    children: [frame('pill-red', 46, 28, { name: 'double_field_icon' }), times, label],
  });
  return badge;
}
