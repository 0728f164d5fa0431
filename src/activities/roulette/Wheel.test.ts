import { expect, test } from 'vitest';
import { openScene, run } from '../../../tests/harness/scene';
import { Node } from '../../engine';
import { rouletteItem } from './RouletteItem';
import { Wheel } from './Wheel';

const PRIZES = Array.from({ length: 10 }, (_, index) => ({ index, desc: `${index}`, pic: '', count: 0 }));

test('the drawn prize ends straight up, wherever the wheel stood before', () => {
  const disc = new Node({ children: PRIZES.map(rouletteItem) });
  const tongue = new Node();
  const wheel = new Wheel(disc, tongue);
  openScene().addChild(new Node({ components: [wheel], children: [disc, tongue] }));
  for (const drawn of [0, 9, 9, 1, 8, 2, 5, 7, 3, 6, 4, 0]) {
    let stopped = 0;
    wheel.turnTo(drawn, () => stopped++);
    run(4.9);
    expect(stopped).toBe(0);
    run(0.5);
    expect(stopped).toBe(1);
    const [up] = disc.children.filter((item) => Math.abs((item.rotation + disc.rotation) % 360) < 0.01);
    expect(disc.children.indexOf(up!)).toBe(drawn);
    expect(Math.abs(tongue.rotation)).toBeLessThan(1);
  }
});
