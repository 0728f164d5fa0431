/*
 * Plays actions on a node of a freshly opened scene and checks where the node ends up and which
 * calls were reached. Words written by `say` take no time, so the order of the log is the order of
 * the steps. `run` passes its seconds in small frames, twelve for 0.2 seconds, while
 * `director.frame` makes a single frame of any length. Chains must give the same result both ways.
 */
import { beforeEach, describe, expect, test } from 'vitest';
import { openScene, run } from '../../../tests/harness/scene';
import {
  type Action,
  bezierTo,
  call,
  delay,
  director,
  easing,
  fadeTo,
  moveBy,
  moveTo,
  Node,
  removeSelf,
  repeat,
  repeatForever,
  rotateTo,
  sequence,
  together,
} from '..';

let node: Node;
let log: string[];
/**
 * Looks up `log` when the step runs, not when it is built, so it writes to the array of the
 * present test.
 */
const say = (word: string): Action => call(() => log.push(word));

beforeEach(() => {
  node = openScene().addChild(new Node());
  log = [];
});

test('a step reads its start value when it begins, not when it is written', () => {
  node.run(sequence(delay(0.1), moveTo(0.1, 100, 0)));
  run(0.05);
  node.x = 50;
  run(0.1);
  // The move begins at 0.1 seconds from 50 and is half over at 0.15: 50 + (100 - 50) / 2 = 75. A
  // start read at writing time would give 50.
  expect(node.x).toBeCloseTo(75);
});

test('a very long frame runs every step in order, so that locks at the end of a chain are released', () => {
  node.run(
    sequence(say('a'), moveTo(0.2, 100, 0), repeat(2, sequence(delay(0.1), say('b'))), fadeTo(0.1, 0), say('c')),
  );
  // One frame, ten times as long as the whole chain of 0.5 seconds.
  director.frame(5);
  expect(log).toEqual(['a', 'b', 'b', 'c']);
  expect([node.x, node.opacity]).toEqual([100, 0]);
});

describe('an easing over a whole sequence', () => {
  test('calls inside run when the bent time passes them', () => {
    const steps = () => sequence(delay(0.5), say('half'), moveTo(0.5, 100, 0), say('end'));
    node.run(steps().ease(easing.quadIn)); // half of the way is done after 0.707 seconds
    run(0.65);
    expect(log).toEqual([]);
    run(0.1);
    expect(log).toEqual(['half']);
    run(0.25);
    expect(log).toEqual(['half', 'end']);
    expect(node.x).toBe(100);
  });

  test('a curve that runs over the end comes back to it', () => {
    let farthest = 0;
    node.run(sequence(moveTo(0.2, 40, 0), moveTo(0.2, 100, 0)).ease(easing.backOut));
    for (let i = 0; i < 30; i++) {
      run(1 / 60);
      farthest = Math.max(farthest, node.x);
    }
    // Time that runs a tenth past the 0.4 seconds puts the second move at 0.24 of its 0.2 seconds:
    // 40 + 60 * 1.2 = 112. The last step must therefore still be sought after its end.
    expect(farthest).toBeGreaterThan(102);
    expect(node.x).toBe(100);
  });

  test('a curve that starts backwards may wrap rounds that repeat', () => {
    node.run(repeat(2, moveBy(0.2, 50, 0)).ease(easing.backIn));
    run(0.1);
    // At a quarter of the time the curve is at about -0.064, so the first round is sought before
    // its start and moves the node to about -6.
    expect(node.x).toBeLessThan(0);
    run(0.4);
    expect(node.x).toBeCloseTo(100);
  });
});

describe('stopping', () => {
  test('"stop all" leaves the node where it is and runs no remaining call', () => {
    node.run(sequence(moveTo(0.2, 100, 0), say('never')));
    node.run(repeatForever(rotateTo(0.2, 90)));
    run(0.1);
    node.stopAllActions();
    run(1);
    expect(node.x).toBeCloseTo(50);
    expect(log).toEqual([]);
  });

  test('a call may stop its own chain, even in a frame that would have run it all', () => {
    node.run(
      sequence(
        call(() => node.stopAllActions()),
        say('never'),
      ),
    );
    node.run(
      sequence(
        together(
          call(() => node.stopAllActions()),
          say('never'),
        ),
        say('never'),
      ),
    );
    director.frame(1);
    expect(log).toEqual([]);
  });

  test('a call may destroy its node and start something new on it', () => {
    // The new action waits for the next frame, and by then the node is destroyed.
    node.run(
      sequence(
        call(() => node.run(say('new'))),
        removeSelf(),
        delay(0.1),
        say('never'),
      ),
    );
    run(0.5);
    expect(log).toEqual([]);
    expect(node.isValid).toBe(false);
  });

  test('one action of several can be stopped', () => {
    const move = node.run(moveTo(0.2, 100, 0));
    node.run(fadeTo(0.2, 55));
    run(0.1);
    node.stop(move);
    run(0.2);
    expect([Math.round(node.x), node.opacity, move.done]).toEqual([50, 55, true]);
  });

  test('what has been told to go calls nobody any more, however soon that was due', () => {
    node.addChild(new Node()).run(sequence(delay(0.1), say('never')));
    run(0.09);
    node.destroy();
    run(0.5);
    expect(log).toEqual([]);
  });

  test('taking a node out of the scene stops everything in it, as a pool needs', () => {
    const child = node.addChild(new Node());
    child.run(sequence(delay(0.1), say('never')));
    const { parent } = node;
    node.removeFromParent();
    // The node is back before the next frame, so the call stays silent only if leaving the scene
    // really ended the child's action and did not just pause it.
    parent!.addChild(node);
    run(0.5);
    expect(log).toEqual([]);
  });
});

test('actions stand still while the node is inactive, and go on with opacity 0', () => {
  node.run(moveTo(0.2, 100, 0));
  node.opacity = 0;
  run(0.1);
  node.active = false;
  run(1);
  // The second spent inactive does not count: half of the move is left and is played afterwards.
  expect(node.x).toBeCloseTo(50);
  node.active = true;
  run(0.1);
  expect(node.x).toBeCloseTo(100);
});

test('moves by a way add up, and what repeats without taking time runs once a frame', () => {
  node.run(moveBy(0.2, 100, 0));
  node.run(moveBy(0.1, 0, 30));
  node.run(moveBy(0.1, 10, 0));
  node.run(repeatForever(say('frame')));
  run(0.2);
  expect([node.x, node.y].map(Math.round)).toEqual([110, 30]);
  expect(log).toHaveLength(12);
});

test('a curve ends exactly at its end', () => {
  node.run(bezierTo(0.3, { x: 0, y: 200 }, { x: -200, y: 100 }, { x: 70, y: -20 }).ease(easing.quadIn));
  run(0.5);
  // Compared exactly: at progress 1 the weights of the start and of both control points are 0 and
  // that of the end is 1.
  expect([node.x, node.y]).toEqual([70, -20]);
});
