import { beforeEach, expect, test } from 'vitest';
import { openScene, run } from '../../../tests/harness/scene';
import { startCore } from '../../../tests/harness/startCore';
import { type ChipPot, chipPot } from './ChipPot';

const TO = { x: 100, y: 200 };
let pot: ChipPot;
let arrived: number;

beforeEach(() => {
  startCore();
  arrived = 0;
  pot = chipPot();
  pot.node.setPosition(40, 50);
  openScene().addChild(pot.node);
});
const arrive = () => arrived++;

test.each(['betAnim', 'moveAnim'] as const)('%s arrives with its last chip and keeps their order', (fly) => {
  pot.createPot(99); // six chips
  pot[fly](TO, arrive, true);
  run(0.65);
  expect(arrived).toBe(0);
  run(0.1);
  const heights = pot.node.get('pile').children.map(({ x, y }) => [x, Math.round(y * 10) / 10]);
  expect([arrived, pot.node.active]).toEqual([1, false]);
  expect(heights).toEqual([0, 4.8, 9.6, 14.4, 19.2, 24].map((height) => [60, 150 + height]));
});

test('whoever waits for chips goes on when there are none, or when they are stopped', () => {
  pot.betAnim(TO, arrive);
  expect(arrived).toBe(1);
  pot.createPot(99);
  pot.moveAnim(TO, arrive);
  pot.stopMoveAnim();
  run(1);
  expect(arrived).toBe(2);
});

test('nobody hears later of chips that were taken away in their flight', () => {
  pot.createPot(99);
  pot.moveAnim(TO, arrive);
  pot.clearData();
  pot.createPot(5);
  pot.moveAnim(TO);
  run(1);
  expect(arrived).toBe(0);
});
