import {
  type Action,
  call,
  delay,
  easing,
  fadeIn,
  fadeOut,
  moveTo,
  type Node,
  type Point,
  rotateTo,
  sequence,
  together,
} from '../../engine';
import { random } from '../../shared/random';

export const FLIGHT = 0.6;
const FADE = 0.3;

export const anyAngle = (): number => random() * 360;

/** Somewhere about a point, up to so far away on each side. */
export const near = ({ x, y }: Point, farX: number, farY = farX): Point => ({
  x: x + (random() * 2 - 1) * farX,
  y: y + (random() * 2 - 1) * farY,
});

const appear = (): Action =>
  call((chip) => {
    chip.opacity = 255;
  });

/** A chip is thrown onto the table and slides to its place. */
export function throwChip(chip: Node, to: Point, wait: number): void {
  const slide = together(moveTo(FLIGHT, to.x, to.y), rotateTo(FLIGHT, anyAngle())).ease(easing.circleOut);
  chip.run(sequence(delay(wait), appear(), slide));
}

/** A chip is paid out to a place on the table. */
export function payChip(chip: Node, to: Point, wait: number): void {
  const way = together(moveTo(FLIGHT, to.x, to.y), rotateTo(FLIGHT, anyAngle())).ease(easing.sineOut);
  chip.run(sequence(delay(wait), fadeIn(0.1), way));
}

/** A chip leaves the table for good. */
export function takeChip(chip: Node, to: Point, wait = 0): void {
  const way = together(moveTo(FLIGHT, to.x, to.y), rotateTo(FLIGHT, anyAngle())).ease(easing.sineOut);
  chip.stopAllActions();
  chip.run(sequence(delay(wait), way, fadeOut(FADE)));
}
