import { type Action, call, delay, type Node, scaleTo, sequence } from '../../engine';

const NARROW = 0.3;

/** Turns a card or tile round its upright axis: narrow, the other side (`turned` shows it), wide again. */
export function turnOver({ scaleX, scaleY }: Node, turned: () => void, done?: () => void, wait = 0.2): Action {
  return sequence(
    delay(wait),
    scaleTo(0.25, scaleX * NARROW, scaleY),
    call((node) => {
      turned();
      node.scaleX = 0;
    }),
    scaleTo(0.15, scaleX, scaleY),
    call(() => done?.()),
  );
}
