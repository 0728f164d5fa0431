/*
 * Drives one hand in a test scene and checks which tiles lie there, which values are shown and
 * which arrangements are reported. Each test gets a fresh hand and an empty list, which the
 * arranged callback fills with the chosen indexes. The helpers read tiles and values from the node
 * tree by name, so a node renamed in the component breaks them. Moves take time, so the tests let
 * it run before they look at the places of tiles.
 */
import { beforeEach, expect, test } from 'vitest';
import { openScene, run, tap } from '../../../tests/harness/scene';
import { startCore } from '../../../tests/harness/startCore';
import { g } from '../../core/context';
import { Label, Node } from '../../engine';
import { Sound } from '../../shell/sound/Sound';
import { DominoCard } from '../../table/cards/DominoCard';
import type { Arrangement } from './KorrinBeanEvent';
import { type KorrinSeatCard, korrinSeatCard } from './KorrinSeatCard';
import { SPREADS } from './korrinSpreads';

const way = (cards: number[], taemA: number, taemB: number): Arrangement => ({
  cardType: cards.length === 3 ? 0 : 1,
  cards,
  taemA,
  taemB,
});
/**
 * The same four tiles twice, with the first and the third swapped, so from either way a tap has
 * one other to go to.
 */
const WAYS = [way([0x00, 0x12, 0x33, 0x46], 3, 6), way([0x33, 0x12, 0x00, 0x46], 9, 0)];

let hand: KorrinSeatCard;
let chosen: number[];

beforeEach(() => {
  startCore();
  g.audio = Object.assign(new Sound(), { playSound: () => undefined });
  chosen = [];
  const point = { x: 0, y: 130 };
  hand = korrinSeatCard({ dealPoint: point, foldPoint: point, arranged: ({ index }) => chosen.push(index) });
  openScene().addChild(new Node({ x: 480, y: 320, children: [hand] }));
});

/**
 * The hand keeps a node for each of its four slots and switches unused ones off, so only active
 * ones count as tiles.
 */
const tiles = () => hand.node.get('cards_node').children.filter(({ active }) => active);
/** The open tiles from left to right. */
const row = () => [...tiles()].sort((a, b) => a.x - b.x).map((node) => node.component(DominoCard).value);
const values = () =>
  hand.node
    .get('korrin_card_type_node/values')
    .children.map((field) => field.get('label').component(Label).text)
    .join(' ');
/**
 * The hand stands at 480, 320, so the x of a slot in the spread is added to 480 to hit its tile.
 */
const tapTile = (slot: number) => tap(480 + SPREADS.own[slot]!.x, 320);

function holdFour(): void {
  // Laying tiles with known values also allows taps, so nothing else has to be switched on.
  hand.setFourCardShow(WAYS[0]!.cards);
  hand.setArrangeGroupData(WAYS);
  hand.showValue(WAYS[0]!);
}

test('each tap lays the own tiles in the next way and says which', () => {
  holdFour();
  tapTile(1);
  run(0.1);
  expect([row(), values(), chosen]).toEqual([WAYS[1]!.cards, '9 0', [1]]);
  // No time runs between these three taps. The hand goes by the order of its tiles, which changes
  // at once, and not by where they are on the screen, so the taps lead from way 1 to 0, 1 and 0.
  tapTile(3);
  tapTile(0);
  tapTile(0);
  run(0.1);
  expect([row(), values(), chosen]).toEqual([WAYS[0]!.cards, '3 6', [1, 0, 1, 0]]);
});

test.each<[string, () => void]>([
  ['while tiles are dealt', () => hand.deal(3, { tile: 0x46 })],
  ['after the confirmation', () => hand.setIsTouch(false)],
  ['when the hands lie open', () => hand.layOpen(WAYS[0]!.cards)],
  ['of a folded hand', () => hand.selfFold()],
  ['without another way', () => hand.setArrangeGroupData([])],
])('a tap does nothing %s', (_when, happens) => {
  // Taps would work from here on, so it is what happens next that stops them.
  holdFour();
  happens();
  tapTile(0);
  expect(chosen).toEqual([]);
});

test('dealt tiles turn over, and three of them have one value', () => {
  const three = way([0x12, 0x00, 0x33], 3, 6);
  let turned = 0;
  three.cards.forEach((tile, slot) => {
    hand.deal(slot, { tile, delay: slot * 0.1, done: () => turned++ });
  });
  // The tiles leave after 0, 0.1 and 0.2 seconds and fly for 0.1, which leaves most of the second
  // for turning over.
  run(1);
  hand.onExchangeCard(way([0x00, 0x33, 0x12], 6, 3));
  run(0.1);
  // With three tiles the second value is still open, so "?" stands there although the arrangement
  // says 3.
  expect([turned, row(), values()]).toEqual([3, [0x00, 0x33, 0x12], '6 ?']);
});

test.each<[string, () => void, (done: () => void) => void]>([
  ['the own hand', holdFour, (done) => hand.selfFold(done)],
  ["another's hand", () => hand.setThreeCardShow(), (done) => hand.otherFold(done)],
])('who folds %s is told when the tiles are gone', (_whose, lay, fold) => {
  let told = 0;
  lay();
  fold(() => told++);
  // A fold takes 0.5 seconds: at 0.4 nothing is told yet, at 0.6 it is.
  run(0.4);
  expect(told).toBe(0);
  run(0.2);
  expect(told).toBe(1);
  // Four and not eight: the backs that flew away in place of the own tiles no longer count, while
  // another player's own nodes are gone from view.
  expect(tiles()).toHaveLength(_whose === 'the own hand' ? 4 : 0);
});

test('a fold is over at once when there is nothing to fold, the tiles are shown or the next hand begins', () => {
  let told = 0;
  // No tile is active yet, so there is nothing to fly.
  hand.otherFold(() => told++);
  expect(told).toBe(1);
  hand.setFourCardShow();
  hand.otherFold(() => told++);
  // Opening the tiles ends a fold that is still in the air, and ending it tells its callback. The
  // reset below does the same.
  hand.layOpen(WAYS[0]!.cards);
  expect(told).toBe(2);
  hand.otherFold(() => told++);
  hand.resetData();
  expect(told).toBe(3);
});
