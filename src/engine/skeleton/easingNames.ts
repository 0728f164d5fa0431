import { type Easing, easing } from '../actions/easing';

/** The curves a key may name. */
export const easingsByName = {
  linear: (progress: number) => progress,
  /** Stays at the key before until its own moment. */
  step: (progress: number) => (progress < 1 ? 0 : 1),
  quadIn: easing.quadIn,
  quadOut: easing.quadOut,
  quadInOut: easing.quadInOut,
  cubicIn: easing.cubicIn,
  cubicOut: easing.cubicOut,
  sineIn: easing.sineIn,
  sineOut: easing.sineOut,
  sineInOut: easing.sineInOut,
  circleOut: easing.circleOut,
  expoOut: easing.expoOut,
  backIn: easing.backIn,
  backOut: easing.backOut,
} satisfies Record<string, Easing>;

export type EasingName = keyof typeof easingsByName;
