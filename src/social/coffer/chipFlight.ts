/*
 * Animates five coins that start one after another, rise, and curve over to the target, then
 * remove themselves from the layer. It returns at once; `landed` is called a single time, by the
 * last coin.
 */
import { bezierTo, call, delay, moveTo, type Node, removeSelf, sequence } from '../../engine';
import { picture } from '../../kit';
import { random, randomInt } from '../../shared/random';

const CHIPS = 5;
const APART = 0.2;
const RISE = { seconds: 0.5, y: 70 };
const HEIGHT = 40;
const SUMMIT = { x: -145, y: 140 };

/** A handful of chips flies across the layer; `landed` hears when the last has arrived. */
export function flyChips(layer: Node, fromX: number, toX: number, landed: () => void): void {
  for (let i = 0; i < CHIPS; i++) {
    const chip = picture('kit/coin', {
      name: 'chip',
      x: fromX,
      y: HEIGHT,
      scale: 0.75,
      rotation: randomInt(1, 360),
    }).node;
    const top = { x: fromX, y: RISE.y };
    layer.addChild(chip);
    // The last coin starts after 0.8 seconds. The curve takes 1 second plus a fifth of `random()`,
    // so as long as that stays below 1 the spread is under the 0.2 seconds between starts, and no
    // coin overtakes the last.
    chip.run(
      sequence(
        delay(APART * i),
        moveTo(RISE.seconds, top.x, top.y),
        bezierTo(1 + random() / 5, top, SUMMIT, { x: toX, y: HEIGHT }),
        call(() => i === CHIPS - 1 && landed()),
        removeSelf(),
      ),
    );
  }
}
