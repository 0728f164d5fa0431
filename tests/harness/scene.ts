import { director, display, type Node, touchInput } from '../../src/engine';

const FRAME = 1 / 60;
const FINGER = 1;

/** An empty scene for tests of the scene layer itself; what an earlier test left there is gone. */
export function openScene(): Node {
  touchInput.cancelAll();
  for (const node of [...director.root.children]) node.dispose();
  display.follow(960, 640);
  director.start();
  return director.root;
}

/** Lets this many seconds pass, frame by frame. */
export function run(seconds: number): void {
  for (let frames = Math.round(seconds / FRAME); frames > 0; frames--) director.frame(FRAME);
}

export function tap(x: number, y: number): void {
  touchInput.begin(FINGER, x, y);
  touchInput.end(FINGER, x, y);
}

/** Drags by so much in 0.1 seconds and holds still for some time before letting go. */
export function drag(x: number, y: number, byX: number, byY: number, hold = 0): void {
  touchInput.begin(FINGER, x, y);
  for (let step = 1; step <= 6; step++) {
    touchInput.move(FINGER, x + (byX * step) / 6, y + (byY * step) / 6);
    run(FRAME);
  }
  run(hold);
  touchInput.end(FINGER, x + byX, y + byY);
}
