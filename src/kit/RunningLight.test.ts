import { expect, test } from 'vitest';
import { openScene, run } from '../../tests/harness/scene';
import { Node } from '../engine';
import { type LightRun, ROUND, RunningLight } from './RunningLight';

const SHUTTLE: LightRun = { laps: 4, wave: (steps) => Math.PI / steps / 5, isShuttle: true };
const TENTH: LightRun = { laps: 2, wave: (steps, cell) => (Math.PI / steps / 30) * cell, isShuttle: true };

test.each([
  ['round', ROUND, 0, 4.375],
  ['round', ROUND, 9, 4.495],
  ['to and fro', SHUTTLE, 0, 1.876],
  ['to and fro', SHUTTLE, 5, 2.002],
  ['to and fro, quickly', TENTH, 0, 0.48],
  ['to and fro, quickly', TENTH, 9, 1.891],
])('the light goes %s and stops in time where it was told to (%#)', (_, way, cell, seconds) => {
  const lights = Array.from({ length: 10 }, () => new Node({ active: false }));
  const light = new RunningLight(lights);
  openScene().addChild(new Node({ components: [light], children: lights }));
  let stopped = 0;
  light.runTo(cell, way, () => stopped++);
  const lit = () => lights.flatMap(({ active }, i) => (active ? [i] : []));
  const seen = [lit()];
  for (let time = 0; time < seconds - 0.03; time += 1 / 60) {
    run(1 / 60);
    seen.push(lit());
  }
  expect(seen.every(({ length }) => length === 1)).toBe(true);
  expect(new Set(seen.flat()).size).toBe(10);
  expect(stopped).toBe(0);
  run(0.06);
  expect([stopped, lit()]).toEqual([1, [cell]]);
});
