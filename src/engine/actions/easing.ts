import {
  easeBackIn,
  easeBackInOut,
  easeBackOut,
  easeCircleIn,
  easeCircleInOut,
  easeCircleOut,
  easeCubicIn,
  easeCubicInOut,
  easeCubicOut,
  easeExpIn,
  easeExpInOut,
  easeExpOut,
  easePolyIn,
  easePolyInOut,
  easePolyOut,
  easeQuadIn,
  easeQuadInOut,
  easeQuadOut,
  easeSinIn,
  easeSinInOut,
  easeSinOut,
} from 'd3-ease';

/** Bends progress: 0 stays 0 and 1 stays 1, between them it may run ahead, behind or over the ends. */
export type Easing = (progress: number) => number;

export const easing = {
  quadIn: easeQuadIn,
  quadOut: easeQuadOut,
  quadInOut: easeQuadInOut,
  cubicIn: easeCubicIn,
  cubicOut: easeCubicOut,
  cubicInOut: easeCubicInOut,
  sineIn: easeSinIn,
  sineOut: easeSinOut,
  sineInOut: easeSinInOut,
  circleIn: easeCircleIn,
  circleOut: easeCircleOut,
  circleInOut: easeCircleInOut,
  expoIn: easeExpIn,
  expoOut: easeExpOut,
  expoInOut: easeExpInOut,
  backIn: easeBackIn,
  backOut: easeBackOut,
  backInOut: easeBackInOut,
  /** Power curves: a rate of 1 is linear, 2 quadratic, 3 cubic. */
  powerIn: (rate: number): Easing => easePolyIn.exponent(rate),
  powerOut:
    (rate: number): Easing =>
    (progress) =>
      progress ** (1 / rate),
  powerInOut: (rate: number): Easing => easePolyInOut.exponent(rate),
  /** The mirror of `powerIn`. */
  polyOut: (rate: number): Easing => easePolyOut.exponent(rate),
} satisfies Record<string, Easing | ((rate: number) => Easing)>;
