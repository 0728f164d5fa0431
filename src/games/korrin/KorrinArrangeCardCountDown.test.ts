import { expect, test } from 'vitest';
import { openScene } from '../../../tests/harness/scene';
import { startCore } from '../../../tests/harness/startCore';
import { Label } from '../../engine';
import { korrinArrangeCardCountDown } from './KorrinArrangeCardCountDown';

test('counts the seconds that are left and goes with the last one', () => {
  const { clock } = startCore();
  const countDown = korrinArrangeCardCountDown({ confirm: () => {} });
  const { node } = countDown;
  openScene().addChild(node);
  const shown = () => node.active && node.get('dial/count_down_label').component(Label).text;
  countDown.setData(0);
  expect(shown()).toBe(false);
  countDown.setData(5);
  const seen = [shown()];
  for (let second = 1; second <= 5; second++) {
    clock.advance(1000);
    seen.push(shown());
  }
  expect(seen).toEqual(['4', '3', '2', '1', '0', false]);
});
