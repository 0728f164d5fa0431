import { expect, test } from 'vitest';
import { openScene, run } from '../../../tests/harness/scene';
import { Sprite } from '../../engine';
import { slotReel } from './SlotReel';

test('a reel stands in time on the picture that was drawn, wherever it stood before', () => {
  const reel = slotReel('reel', 0);
  openScene().addChild(reel.node);
  for (const drawn of [...'AJJABIEC']) {
    let stopped = 0;
    reel.turnTo(drawn, 0.12, 3, () => stopped++);
    run(2.9);
    expect(stopped).toBe(0);
    run(0.2);
    expect(stopped).toBe(1);
    expect(reel.middle.y).toBeCloseTo(0);
    expect(reel.middle.component(Sprite).picturePath).toBe(`slot/${drawn}`);
  }
});
