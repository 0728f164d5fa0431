import { Component, easing, fadeIn, moveTo, type Node, rotateTo, sequence, together } from '../../engine';
import { picture } from '../../kit';
import { random } from '../../shared/random';

const CHIPS = 21;
const BOTTOM = -190;
const STEP = 13;
const SCALE = 1.4;
const KINDS = ['red', 'blue', 'green', 'red', 'violet', 'blue', 'gold'];
const FALLS_FROM = 200;

/** The pile beside the raise slider: one more chip drops on it with every notch. */
export class RaiseChips extends Component {
  private readonly chips: Node[] = [];
  private drawn = 0;

  override onAdded(): void {
    for (let i = 0; i < CHIPS; i++) {
      const side = i % 2 ? '-turned' : '';
      const { node } = picture(`chip/${KINDS[i % KINDS.length]}-lying${side}`, { scale: SCALE, active: false });
      node.setPosition(leaning(i), heightOf(i));
      this.chips.push(this.node.addChild(node));
    }
  }

  /** For a slider's position from 0 to 1; there are always two. */
  show(position: number): void {
    const count = Math.max(1, Math.floor(position * CHIPS));
    if (count !== this.drawn) this.draw(count);
  }

  /** The next position is drawn anew. */
  reset(): void {
    this.drawn = 0;
  }

  private draw(count: number): void {
    const wasFull = this.drawn === CHIPS;
    this.drawn = count;
    this.chips.forEach((chip, i) => {
      chip.stopAllActions();
      chip.active = i <= count;
      chip.y = heightOf(i);
      chip.opacity = 255;
      chip.rotation = 0;
    });
    const top = this.chips[count];
    if (top && !wasFull) this.drop(top, count);
  }

  /** It falls in askew and comes to rest in two small hops. */
  private drop(chip: Node, place: number): void {
    const y = heightOf(place);
    const x = leaning(place);
    const tilt = (random() > 0.5 ? 10 : 15) * (random() > 0.5 ? -1 : 1);
    const fall = easing.quadIn;
    const rise = easing.quadOut;
    chip.setPosition(x, y + FALLS_FROM);
    chip.opacity = 0;
    chip.rotation = tilt;
    chip.run(fadeIn(0.05));
    chip.run(
      sequence(
        moveTo(0.1, x, y).ease(fall),
        rotateTo(0.1, 0),
        together(moveTo(0.1, x, y + 7).ease(rise), rotateTo(0.1, -tilt / 3)),
        moveTo(0.1, x, y).ease(fall),
        together(moveTo(0.1, x, y + 3).ease(rise), rotateTo(0.1, -tilt / 6)),
        together(moveTo(0.1, x, y).ease(fall), rotateTo(0.1, 0)),
      ),
    );
  }
}

const heightOf = (place: number): number => BOTTOM + place * STEP;

/** No pile is straight, least of all its top. */
function leaning(place: number): number {
  const by = random();
  return (by > 0.5 ? -by : by) * (place < 15 ? 1 : 10);
}
