import { expect, test } from 'vitest';
import { openScene, run } from '../../tests/harness/scene';
import { Node } from '../engine';
import { SearchLight } from './SearchLight';

const UPPER_RIGHT = { x: 460, y: 128 };
const LOWER_RIGHT = { x: 460, y: -102 };

test('between two neighbours the light swings past nobody else', () => {
  const light = new SearchLight();
  const node = openScene().addChild(new Node({ active: false, components: [light] }));
  light.turnTo(UPPER_RIGHT);
  for (const target of [LOWER_RIGHT, UPPER_RIGHT]) {
    light.turnTo(target);
    run(0.15);
    // straight down at 0, clockwise
    expect(Math.sin((node.rotation * Math.PI) / 180)).toBeLessThan(-0.9);
    run(0.3);
  }
});
