import { call, easing, type Label, progress, scaleTo, sequence } from '../engine';

const COUNTING = 0.6;
const PULSE = { scale: 1.12, seconds: 0.1 };

/** An amount to be proud of runs up from nothing and pulses once it is whole. */
export function countUp(label: Label, amount: number, write: (amount: number) => string): void {
  const { node } = label;
  const { scale } = node;
  label.text = write(0);
  node.run(
    sequence(
      progress(COUNTING, (part) => {
        label.text = write(Math.round(amount * part));
      }).ease(easing.quadOut),
      call(() => {
        label.text = write(amount);
      }),
      scaleTo(PULSE.seconds, scale * PULSE.scale).ease(easing.sineOut),
      scaleTo(PULSE.seconds, scale).ease(easing.sineIn),
    ),
  );
}
