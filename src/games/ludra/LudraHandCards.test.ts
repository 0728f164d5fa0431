import { beforeEach, expect, type MockInstance, test, vi } from 'vitest';
import { drag, openScene, run, tap } from '../../../tests/harness/scene';
import { startCore } from '../../../tests/harness/startCore';
import { g } from '../../core/context';
import { Node, Sprite, touchInput } from '../../engine';
import { Sound } from '../../shell/sound/Sound';
import type { SoundKey } from '../../shell/sound/soundsOf';
import { type LudraHandCards, ludraHandCards } from './LudraHandCards';
import { type LudraOutCards, ludraOutCards } from './LudraOutCards';
import { handSlot } from './ludraLayout';

const MIDDLE = { x: 480, y: 320 };
const TABLE = { x: 480, y: 370 };
const chain = [{ card: 0x35, head: 3, tail: 5, pos: 0 }];

let hand: LudraHandCards;
let outCards: LudraOutCards;
let played: { card: number; pos: number }[];
let line: MockInstance<() => boolean>;

beforeEach(() => {
  startCore();
  g.audio = Object.assign(new Sound(), { playSound: (_: SoundKey) => undefined });
  played = [];
  line = vi.spyOn(g.socketBean, 'hasGameLink', 'get').mockReturnValue(true);
  outCards = ludraOutCards();
  hand = ludraHandCards({ outCards, played: ({ card, pos }) => played.push({ card, pos }) });
  openScene().addChild(new Node({ ...MIDDLE, children: [outCards, hand] }));
  outCards.setData(chain);
  hand.setData([0x33, 0x16, 0x25]);
  run(0.1);
});

/** Where the tile of a slot stands on the display. */
function slot(index: number): [x: number, y: number] {
  const { x, y } = handSlot(index);
  return [MIDDLE.x + x, MIDDLE.y + y];
}

/** From the hand to a point on the table. */
function dragTo(index: number, x: number, y: number): void {
  const [fromX, fromY] = slot(index);
  drag(fromX, fromY, x - fromX, y - fromY);
}

const places = () => hand.node.children.map(({ x, y }) => [Math.round(x), Math.round(y)]);
const slots = (count: number) => Array.from({ length: count }, (_, i) => [handSlot(i).x, handSlot(i).y]);

test('a tile that may be laid goes to the end it fits, and the others close up', () => {
  hand.updateSuggest([0x33, 0x25]);
  dragTo(0, TABLE.x + 200, TABLE.y);
  run(0.3);
  expect(played).toEqual([{ card: 0x33, pos: 0 }]);
  expect(places()).toEqual(slots(2));
});

test('a tile that fits both ends goes to the one it is held to', () => {
  hand.setData([0x35]);
  outCards.setData([
    { card: 0x36, head: 3, tail: 6, pos: 0 },
    { card: 0x56, head: 6, tail: 5, pos: 1 },
  ]);
  hand.updateSuggest([0x35]);
  dragTo(0, TABLE.x + 150, TABLE.y);
  expect(played).toEqual([{ card: 0x35, pos: 1 }]);
});

test('who only taps a tile is told to drag it', () => {
  const tips: string[] = [];
  g.ui.showTopTip = (text) => tips.push(text);
  hand.updateSuggest([0x33]);
  tap(...slot(0));
  expect(tips).toEqual([g.lang.getContent('room.dragToLay')]);
  dragTo(0, ...slot(2));
  expect(tips).toHaveLength(1);
});

test('let go over the hand, a tile returns to its place', () => {
  hand.updateSuggest([0x33]);
  dragTo(0, ...slot(2));
  run(0.3);
  expect(played).toEqual([]);
  expect(places()).toEqual(slots(3));
});

test('without a line to the table, too', () => {
  hand.updateSuggest([0x33]);
  line.mockReturnValue(false);
  dragTo(0, TABLE.x, TABLE.y);
  run(0.3);
  expect(played).toEqual([]);
  expect(places()).toEqual(slots(3));
});

test('who picks up a tile while the last ones still turn over sees them all', () => {
  const faces = () => hand.node.children.map((card) => card.get('face/front').component(Sprite).picturePath);
  hand.hideAll();
  for (const index of [0, 1, 2]) hand.showCardByIdx(index);
  run(0.1);
  expect(faces()).toContain('domino_card/back');
  hand.updateSuggest([0x33]);
  touchInput.begin(1, ...slot(0));
  run(0.3);
  expect(faces()).toEqual(Array(3).fill('domino_card/tile'));
});

test('barred tiles stay put until a drag has come to nothing; then they can be tried, and spring back', () => {
  hand.updateSuggest([0x33]);
  dragTo(1, TABLE.x, TABLE.y);
  expect(places()).toEqual(slots(3));
  dragTo(0, ...slot(0));
  run(0.3);
  touchInput.begin(1, ...slot(1));
  touchInput.move(1, TABLE.x, TABLE.y);
  expect(places()).not.toEqual(slots(3));
  touchInput.end(1, TABLE.x, TABLE.y);
  run(0.3);
  expect(played).toEqual([]);
  expect(places()).toEqual(slots(3));
});

test('when the time runs out under the finger, the tile is back in the hand and can’t be laid any more', () => {
  hand.updateSuggest([0x33]);
  touchInput.begin(1, ...slot(0));
  touchInput.move(1, TABLE.x, TABLE.y);
  run(0.1);
  hand.updateSuggest([]);
  touchInput.end(1, TABLE.x, TABLE.y);
  run(0.3);
  expect(played).toEqual([]);
  expect(places()).toEqual(slots(3));
});

test('a second finger neither takes another tile nor lays the first', () => {
  hand.updateSuggest([0x33, 0x25]);
  touchInput.begin(1, ...slot(0));
  touchInput.move(1, TABLE.x, TABLE.y);
  run(0.3);
  touchInput.begin(2, ...slot(1));
  touchInput.end(2, TABLE.x, TABLE.y);
  expect(played).toEqual([]);
  touchInput.end(1, TABLE.x, TABLE.y);
  expect(played).toHaveLength(1);
});

test('a tile under way lands when the next is laid, and a chain that is shown already keeps it flying', () => {
  const after = [...chain, { card: 0x33, head: 3, tail: 3, pos: 0 }];
  const order: string[] = [];
  outCards.onOutCard(after, { x: -400, y: 60, scale: 0.33 }, 0.4, () => order.push('first'));
  run(0.1);
  const flying = outCards.node.children.find(({ x }) => x < -300);
  outCards.setData(after);
  expect(flying?.isValid).toBe(true);
  const last = [...after, { card: 0x25, head: 5, tail: 2, pos: 1 }];
  outCards.onOutCard(last, { x: 400, y: 60, scale: 0.33 }, 0.4, () => order.push('second'));
  expect(order).toEqual(['first']);
  run(0.5);
  expect(order).toEqual(['first', 'second']);
  expect(outCards.node.children.map(({ x }) => Math.round(x)).sort((a, b) => a - b)).toEqual([-101, 0, 131]);
});
