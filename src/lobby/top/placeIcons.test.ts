import { expect, test } from 'vitest';
import { type IconRoom, placeIcons } from './placeIcons';

const WIDTH = 1138;
const fromRight: IconRoom = { pattern: 'fromRight', displayWidth: WIDTH, keepFree: 270 };
const fromLeft: IconRoom = { pattern: 'fromLeft', displayWidth: WIDTH };
const columns: IconRoom = { pattern: 'columns', displayWidth: WIDTH };
const CHEST_AND_OTHERS = [90, 100, 100, 100, 100, 100].map((width) => ({ width, nameWidth: 50 }));

test.each([
  ['from the right edge', fromRight, [504, 389, 269]],
  ['from the left edge', fromLeft, [-504, -389, -269]],
])('a row %s', (_, room, expected) => {
  expect(placeIcons(CHEST_AND_OTHERS.slice(0, 3), room).map(({ x, y }) => [x, y])).toEqual(expected.map((x) => [x, 6]));
});

test('two columns of four', () => {
  const places = placeIcons(CHEST_AND_OTHERS, columns).map(({ x, y }) => [x + WIDTH / 2, y]);
  expect(places).toEqual([
    [54, 170],
    [54, 62],
    [54, -46],
    [54, -154],
    [140, 170],
    [140, 62],
  ]);
});

const ALL = [39, 56, 50, 33, 41, 33, 40, 49, 40, 62, 43, 44].map((nameWidth) => ({ width: 100, nameWidth }));

test.each([
  ['a row', fromRight, 960],
  ['a row', fromLeft, 960],
  ['columns', columns, 960],
  ['columns', columns, 1386],
])('with every icon on, %s still gives each a place to touch', (_, room, displayWidth) => {
  const places = placeIcons(ALL, { ...room, displayWidth });
  for (const [i, a] of places.entries()) {
    expect(Math.abs(a.x)).toBeLessThanOrEqual(displayWidth / 2 - 28);
    for (const b of places.slice(i + 1)) expect(Math.hypot(a.x - b.x, a.y - b.y)).toBeGreaterThanOrEqual(55);
  }
});
