import { type Action, delay, easing, fadeIn, fadeOut, moveTo, sequence, together } from '../engine';

/** An amount rises from where it was won or lost, can be read for a while and fades. */
export const floatUp = (height: number, stay: number): Action =>
  sequence(together(fadeIn(0.5), moveTo(0.5, 0, height).ease(easing.quadOut)), delay(stay), fadeOut(0.25));
