import { display, moveTo, Node, place, repeatForever, sequence } from '../../engine';
import { picture } from '../../kit';

const FLAKES = 26;
/** The far ones are smaller and slower. */
const SIZES = [0.12, 0.17, 0.24];
const FALLING = [13, 10, 7];
const DRIFT = 60;

/** Flakes that drift down over the whole display; when it opens they are on their way. */
export function snowfall(): Node {
  const { width, height } = display;
  const top = height / 2 + 10;
  const children = Array.from({ length: FLAKES }, (_, i) => {
    const depth = i % SIZES.length;
    const x = ((i * 0.618) % 1) * width - width / 2;
    const way = (i * 0.382) % 1;
    const fall = (from: number) => moveTo(FALLING[depth]! * (1 - from), x + DRIFT, -top);
    const y = top * (1 - 2 * way);
    const flake = picture('magic/snow', { x: x + DRIFT * way, y, scale: SIZES[depth], opacity: 190 }).node;
    flake.run(sequence(fall(way), repeatForever(sequence(place(x, top), fall(0)))));
    return flake;
  });
  return new Node({ name: 'snowfall', children });
}
