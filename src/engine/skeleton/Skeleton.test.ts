import { beforeEach, describe, expect, test, vi } from 'vitest';
import { nextTask } from '../../../tests/harness/nextTask';
import { openScene, run } from '../../../tests/harness/scene';
import { clip, joint, loader, Node, Skeleton, skeleton } from '..';

const waver = skeleton([joint('body', { y: 10 }), joint('hand', { parent: 'body', x: 20, rotation: 5 })], {
  wave: clip(1, {
    hand: {
      rotation: [
        [0, 0],
        [0.5, 40],
        [1, 0],
      ],
    },
  }),
  rise: clip(0.5, {
    body: {
      y: [
        [0, 0],
        [0.5, 30],
      ],
    },
    hand: { rotation: [[0, 10]] },
  }),
});
const one = () => Promise.resolve({ default: waver });

let log: string[];
const done = () => log.push('done');

function show(figure: Skeleton): Node {
  return openScene().addChild(new Node({ components: [figure] }));
}

beforeEach(() => {
  log = [];
  loader.provide('skeleton', { waver: one });
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  vi.spyOn(console, 'error').mockImplementation(() => {});
});

describe('whoever waits for the end of a clip is told once', () => {
  test('when it has played, and it stays at its end', () => {
    const figure = new Skeleton(waver);
    const node = show(figure);
    figure.play(0, 'rise', false, done);
    run(0.45);
    expect(log).toEqual([]);
    run(1);
    expect(log).toEqual(['done']);
    expect(node.get('body').y).toBe(40);
  });

  test('when it was asked for before the data had come', async () => {
    const figure = new Skeleton('waver');
    const node = show(figure);
    figure.play(0, 'rise', false, done);
    run(1);
    expect(log).toEqual([]);
    await nextTask();
    run(1);
    expect(log).toEqual(['done']);
    expect(node.get('body').y).toBe(40);
  });

  test.each<[string, () => Skeleton, string]>([
    ['the clip is missing', () => new Skeleton(waver), 'dance'],
    ['the data is missing', () => new Skeleton('nobody'), 'wave'],
    ['there never was any data', () => new Skeleton(), 'wave'],
  ])('when %s, also the second time', async (_, make, name) => {
    const figure = make();
    show(figure);
    for (const count of [1, 2]) {
      figure.play(0, name, false, done);
      expect(log).toHaveLength(count - 1); // never within the call
      await nextTask();
      run(0.1);
      expect(log).toHaveLength(count);
    }
  });
});

test('the end of one clip may begin the next, which goes round', () => {
  const figure = new Skeleton(waver);
  const node = show(figure);
  figure.play(0, 'rise', false, () => figure.play(0, 'wave', true, done));
  run(0.5 + 2.5);
  expect(node.get('body/hand').rotation).toBeGreaterThan(40);
  expect(log).toEqual([]);
});

test('tracks add up, and clearing them brings back the rest pose', () => {
  const figure = new Skeleton(waver);
  const node = show(figure);
  const hand = node.get('body/hand');
  figure.play(0, 'wave', true);
  figure.play(1, 'rise', false, done);
  run(0.5);
  expect(hand.rotation).toBeCloseTo(5 + 40 + 10);
  figure.clearTracks();
  expect([hand.rotation, node.get('body').y]).toEqual([5, 10]);
});

test('other data takes the place of the first, with what hangs on its joints', () => {
  const figure = new Skeleton(waver, { clip: 'wave' });
  const node = show(figure);
  const words = new Node('words');
  figure.attach('body', words);
  figure.setData(skeleton([joint('sign'), joint('body')], {}));
  run(1 / 60);
  expect(node.children.map(({ name }) => name)).toEqual(['sign', 'body']);
  expect(words.parent).toBe(node.get('body'));
  expect(words.isValid).toBe(true);
});
