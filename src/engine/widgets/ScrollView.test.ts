import { beforeEach, describe, expect, test } from 'vitest';
import { drag, openScene, run, tap } from '../../../tests/harness/scene';
import { Button, director, Node, ScrollView, type ScrollViewOptions, touchInput } from '..';

let log: string[];
const rows = 10;

/** A list 300 high in the middle of the screen with ten buttons of 100. */
function openList(options: Partial<ScrollViewOptions> = {}): ScrollView {
  const content = new Node({ width: 300, height: rows * 100, anchorY: 1 });
  for (let i = 0; i < rows; i++) {
    const row = new Node({ name: `row${i}`, y: -50 - i * 100, width: 300, height: 100 });
    row.addComponent(new Button(() => log.push(`row${i}`)));
    row.on('end', () => log.push('end'));
    content.addChild(row);
  }
  const view = new ScrollView({ content, ended: () => log.push('rest'), ...options });
  openScene().addChild(new Node({ x: 480, y: 320, width: 300, height: 300, components: [view], children: [content] }));
  return view;
}

beforeEach(() => {
  log = [];
});

test('a tap clicks what lies under the finger, also with a shaky finger', () => {
  const view = openList();
  drag(480, 320, 0, 13);
  view.scrollTo(200);
  tap(480, 320);
  expect(log).toEqual(['end', 'row1', 'end', 'row3']);
});

test('a drag moves the list and clicks nothing, but the row hears the end', () => {
  const view = openList();
  drag(480, 250, 0, 120, 0.5);
  expect(view.offset).toBeCloseTo(120);
  expect(log).toEqual(['rest', 'end']);
});

test('a quick drag rolls on and comes to rest once', () => {
  const view = openList();
  drag(480, 250, 0, 120);
  run(5);
  expect(view.offset).toBeGreaterThan(200);
  expect(log).toEqual(['end', 'rest']);
});

test.each([
  ['springs back from beyond its end', {}, 'beyond'],
  ['stays within its ends when it is not elastic', { elastic: false }, 'within'],
])('a list %s', (_, options, place) => {
  const view = openList(options);
  touchInput.begin(1, 480, 320);
  touchInput.move(1, 480, 220);
  expect(view.offset < 0 ? 'beyond' : 'within').toBe(place);
  touchInput.end(1, 480, 220);
  run(2);
  expect(view.offset).toBe(0);
});

test('glides in the time it is given and tells when it is there', () => {
  const view = openList();
  view.scrollToEnd(0.4);
  run(0.3);
  expect(log).toEqual([]);
  run(0.15);
  expect(view.offset).toBe(700);
  expect(log).toEqual(['rest']);
});

test('a finger that catches a glide holds it, and the glide counts as ended when the finger goes', () => {
  const view = openList();
  view.scrollToEnd(0.4);
  run(0.2);
  const { offset } = view;
  tap(480, 320);
  run(1);
  expect(view.offset).toBe(offset);
  expect(log.filter((word) => word === 'rest')).toHaveLength(1);
});

test.each<[string, (view: ScrollView) => void]>([
  ['rolls on', () => drag(480, 250, 0, 120)],
  ['glides', (view) => view.scrollToEnd(0.5)],
  ['springs back', () => drag(480, 350, 0, -120)],
])('a touch on a list that %s only stops it, and so does the second one of a double tap', (_, move) => {
  const view = openList();
  move(view);
  run(0.1);
  log = [];
  tap(480, 320);
  run(0.1);
  tap(480, 320);
  expect(log).not.toContain('end');
  run(0.3);
  tap(480, 320);
  expect(log).toContain('end');
});

test('a list that hardly moves any more takes a tap', () => {
  const view = openList();
  drag(480, 250, 0, 120);
  for (let before = -10; view.offset - before > 5; run(0.1)) before = view.offset;
  expect(log).not.toContain('rest');
  log = [];
  tap(480, 320);
  expect(log).toContain('end');
});

test('a second finger scrolls while a thumb rests on a row, which is not clicked then', () => {
  const view = openList();
  touchInput.begin(2, 480, 320);
  drag(480, 220, 0, 60, 0.5);
  expect(view.offset).toBeGreaterThan(40);
  touchInput.end(2, 480, 320);
  expect(log.some((word) => word.startsWith('row'))).toBe(false);
});

test('the same throw goes as far, however often and whenever frames are drawn', () => {
  const reached = [60, 40, 30].flatMap((rate) => [0, 0.3, 0.6, 0.9].map((phase) => throwAt(rate, phase)));
  expect(Math.max(...reached)).toBeLessThan(1.2 * Math.min(...reached));
});

/** How far 150 units within 0.12 s carry the list. */
function throwAt(framesPerSecond: number, phase: number): number {
  const view = openList();
  const seconds = 1 / framesPerSecond;
  let drawn = phase * seconds;
  touchInput.begin(1, 480, 250);
  for (let time = 0.008; time <= 0.12; time += 0.008) {
    for (; drawn < time; drawn += seconds) director.frame(seconds);
    touchInput.move(1, 480, 250 + 150 * (time / 0.12) ** 1.5);
  }
  touchInput.end(1, 480, 400);
  run(5);
  return view.offset;
}

describe('when the content changes', () => {
  test('the view stays within it', () => {
    const view = openList();
    view.scrollToEnd();
    view.content.height = 500;
    run(1 / 60);
    expect(view.offset).toBe(200);
  });

  test('a touched row may vanish, and the list still scrolls', () => {
    const view = openList();
    touchInput.begin(1, 480, 320);
    view.content.get('row1').destroy();
    run(1 / 60);
    touchInput.end(1, 480, 320);
    drag(480, 220, 0, 120, 0.5);
    expect(view.offset).toBeCloseTo(120);
  });
});

test('the wheel moves the list under the pointer only', () => {
  const view = openList();
  touchInput.wheel(480, 320, 40);
  touchInput.wheel(100, 100, 40);
  expect(view.offset).toBe(40);
});
