import { expect, test } from 'vitest';
import { ActionQueue } from './ActionQueue';

function record() {
  const queue = new ActionQueue();
  const begun: string[] = [];
  const ends: Record<string, () => void> = {};
  const add = (name: string) =>
    queue.add((done) => {
      begun.push(name);
      ends[name] = done;
    });
  return { queue, begun, ends, add };
}

test('one action follows the other, however often the first says that it is done', () => {
  const { begun, ends, add } = record();
  for (const name of ['bets', 'pots', 'tiles']) add(name);
  ends['bets']!();
  ends['bets']!();
  expect(begun).toEqual(['bets', 'pots']);
});

test('an action waits until nothing else moves', () => {
  const { queue, begun, add } = record();
  const [first, second] = [queue.hold(), queue.hold()];
  add('pots');
  first();
  first();
  expect(begun).toEqual([]);
  second();
  expect(begun).toEqual(['pots']);
});

test('what belongs to the last hand neither holds nor ends anything in the next', () => {
  const { queue, begun, ends, add } = record();
  const release = queue.hold();
  add('old pots');
  queue.clear();
  add('bets');
  add('pots');
  release();
  expect(begun).toEqual(['bets']);
  ends['bets']!();
  expect(begun).toEqual(['bets', 'pots']);
});

test('news that comes late is shown after what happened before it, and at once when nothing waits', () => {
  const { queue, begun, ends, add } = record();
  const show = (name: string) => queue.afterWaiting(() => begun.push(name));
  queue.hold();
  show('a bet');
  queue.clear();
  add('pots');
  show('the next bet');
  expect(begun).toEqual(['a bet', 'pots']);
  ends['pots']!();
  expect(begun).toEqual(['a bet', 'pots', 'the next bet']);
});
