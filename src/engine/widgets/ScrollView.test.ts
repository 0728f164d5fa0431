import { beforeEach, describe, expect, test } from 'vitest';
import { drag, openScene, run, tap } from '../../../tests/harness/scene';
import { Button, Node, ScrollView, type ScrollViewOptions, touchInput } from '..';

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
  drag(480, 320, 0, 5);
  view.scrollTo(200);
  tap(480, 320);
  expect(log).toEqual(['end', 'row1', 'end', 'row3']);
});

test('a drag moves the list and clicks nothing, but the row hears the end', () => {
  const view = openList();
  drag(480, 250, 0, 80, 0.5);
  expect(view.offset).toBeCloseTo(80);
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
    drag(480, 220, 0, 60, 0.5);
    expect(view.offset).toBeCloseTo(60);
  });
});

test('the wheel moves the list under the pointer only', () => {
  const view = openList();
  touchInput.wheel(480, 320, 40);
  touchInput.wheel(100, 100, 40);
  expect(view.offset).toBe(40);
});
