/*
 * Takes a ring through ten-second turns on a hand-moved clock, collecting the sound keys it asks
 * for.
 */
import { expect, test } from 'vitest';
import { openScene, run } from '../../../tests/harness/scene';
import { startCore } from '../../../tests/harness/startCore';
import { g } from '../../core/context';
import { Sound } from '../../shell/sound/Sound';
import { turnRing } from './TurnRing';

test('the own time is heard towards its end and runs out by the time of day', () => {
  const { clock } = startCore();
  const heard: string[] = [];
  g.audio = Object.assign(new Sound(), { playSound: (key: string) => heard.push(key) });
  const ring = turnRing();
  openScene().addChild(ring.node);
  // The scene runs only a tenth of a second, so the rest must come from the clock.
  const pass = (seconds: number) => {
    clock.advance(seconds * 1000);
    run(0.1);
  };
  ring.runTimer(10, false);
  pass(7);
  ring.reset();
  expect(heard).toEqual([]);
  ring.runTimer(10, true);
  pass(5.9);
  // A restart here would leave the ring silent after the next 0.2 seconds.
  ring.runTimer(10, true); // goes on
  expect(heard).toEqual([]);
  pass(0.2);
  expect([heard, ring.isRunning]).toEqual([['TIME_LIMIT'], true]);
  pass(4);
  expect([ring.isRunning, ring.node.active]).toEqual([false, false]);
});
