/*
 * Moves a fake clock and runs the scene a little after each step, then reads the label. Hidden
 * counts as `false`, so one list covers both the numbers and the moment the countdown goes.
 */
import { expect, test } from 'vitest';
import { openScene, run } from '../../../tests/harness/scene';
import { startCore } from '../../../tests/harness/startCore';
import { g } from '../../core/context';
import { Label } from '../../engine';
import { Sound } from '../../shell/sound/Sound';
import { korrinArrangeCardCountDown } from './KorrinArrangeCardCountDown';

test('counts the seconds that are left since they were given, and goes with the last one', () => {
  const { clock } = startCore();
  g.audio = new Sound();
  const countDown = korrinArrangeCardCountDown();
  const { node } = countDown;
  openScene().addChild(node);
  const shown = () => node.active && node.get('dial/count_down_label').component(Label).text;
  const pass = (seconds: number) => {
    clock.advance(1000 * seconds);
    run(0.1);
    return shown();
  };
  countDown.runTimer(0);
  expect(shown()).toBe(false);
  countDown.runTimer(5);
  expect([shown(), ...[1, 1, 1, 1, 1].map(pass)]).toEqual(['4', '3', '2', '1', '0', false]);
  // Five seconds given 3.5 seconds ago leave 1.5, which shows as 1; another 1.5 use them up.
  countDown.runTimer(5, true, clock.now() - 3500);
  expect([shown(), pass(1.5)]).toEqual(['1', false]);
});
