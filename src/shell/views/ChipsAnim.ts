import { Component, repeatForever, rotateBy, scaleTo, sequence } from '../../engine';
import { random } from '../../shared/random';

/** A chip that tumbles while it flies; each at its own pace, so that a handful looks alive. */
export class ChipsAnim extends Component {
  override onLoad(): void {
    const speed = 0.5 + random();
    this.node.run(repeatForever(rotateBy(0.8 / speed, 360)));
    this.node.run(repeatForever(sequence(scaleTo(0.2 / speed, 1, 0.55), scaleTo(0.2 / speed, 1, 1))));
  }
}
