import { expect, test } from 'vitest';
import { openScene, run } from '../../../tests/harness/scene';
import { startCore } from '../../../tests/harness/startCore';
import { ludraDoubleFieldIcon } from './LudraDoubleFieldIcon';

test('who has passed pays, also when the table is set right while his passes are counted', () => {
  startCore();
  const badge = ludraDoubleFieldIcon();
  openScene().addChild(badge.node);
  let paid = 0;
  badge.setCountLabel(1, true, () => paid++);
  run(0.3);
  badge.setCountLabel(1, false);
  run(1);
  expect(paid).toBe(1);
});
