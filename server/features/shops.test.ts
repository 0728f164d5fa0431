/*
 * Follows purchases in the gift and prop shops from the request to the purse, the messages at the
 * table and the pushes to the player. `openTable` gives each test its own operator and a bench
 * game whose `said` collects what the table was told. The last two tests look at the catalogue and
 * the top-up shelves instead.
 */
import { expect, test } from 'vitest';
import { ErrorCode } from '../../src/protocol/errorCode';
import { allGifts } from '../content/gifts';
import { MAGIC_PRICE } from '../content/props';
import { SHELVES } from '../content/topUps';
import { BenchGame } from '../testing/BenchGame';
import { startOperator } from '../testing/startOperator';

/**
 * The price must agree with the gift's entry in the content, since the tests calculate with it.
 */
const ROSE = { giftId: 101, chips: 5_000 };
const DAY = 24 * 3600 * 1000;

function openTable() {
  const game = new BenchGame();
  const operator = startOperator({ games: [game.plugIn] });
  const [buyer, friend, stranger] = [operator.signIn('a'), operator.signIn('b'), operator.signIn('c')];
  // The place on the bench is the seat id: 0 for the buyer, 1 for the friend. The stranger is
  // signed in but not seated.
  game.bench.push(buyer.uid, friend.uid);
  // Looks the account up on each call, because the sign-in reply keeps the old numbers.
  const chips = (player: { uid: number }) => operator.operator.world.accounts.byUid(player.uid)!.chips;
  return { ...operator, game, buyer, friend, stranger, chips };
}

test('a gift for oneself is paid, worn at once, and wears out', () => {
  const { buyer, chips, clock, game } = openTable();
  const before = chips(buyer);
  expect(buyer.post('gift_shop/buy', { giftId: ROSE.giftId })).toMatchObject({ ret: 0, giftId: ROSE.giftId });
  expect(chips(buyer)).toBe(before - ROSE.chips);
  // Type 5 is SEAT_GIFT. The exact comparison also rules out a second message.
  expect(game.said).toEqual([{ type: 5, uid: buyer.uid, giftId: ROSE.giftId }]);
  expect(buyer.post('gift_shop/myList')).toMatchObject({ gift: [{ giftId: 101, days: 3 }], usedGiftId: 101 });
  // The gift ends exactly after its three days, and the worn gift falls back to 0 without any
  // request to take it off.
  clock.advance(3 * DAY);
  expect(buyer.post('gift_shop/myList')).toMatchObject({ gift: [], usedGiftId: 0 });
  expect(buyer.post('gift_shop/use', { giftId: 101 }).ret).toBe(ErrorCode.ERR_NOT_FOUND);
});

test('a gift for others goes to who really sits there and wears it, and the table sees it', () => {
  const { buyer, friend, stranger, game, chips } = openTable();
  // Puts the stranger on seat 2 for this test.
  game.bench.push(stranger.uid);
  const before = chips(buyer);
  // Seat 3 is wrong for both receivers, so the message can only be right if the server looks the
  // seats up itself.
  const dstInfo = JSON.stringify([friend, stranger].map(({ uid }) => ({ uid, seatId: 3 })));
  expect(buyer.post('gift_shop/buy', { giftId: ROSE.giftId, dstInfo }).ret).toBe(0);
  // The price is due per receiver, here 2 times 5,000.
  expect(chips(buyer)).toBe(before - 2 * ROSE.chips);
  // Seat 0 is the buyer's, so the receivers start at 1.
  const seats = [friend, stranger].map(({ uid }, i) => ({ uid, seatId: i + 1 }));
  expect(game.said).toMatchObject([{ type: 2, uid: buyer.uid, seatId: 0, dstInfo: seats }]);
  expect(friend.post('gift_shop/myList')).toMatchObject({ gift: [{ giftId: 101 }], usedGiftId: 101 });
});

test.each([
  ['more than the purse holds', { giftId: 310 }, ErrorCode.ERR_CHIPS_NEEDED],
  ['a gift that nobody sells', { giftId: 1 }, ErrorCode.ERR_NOT_FOUND],
  ['receivers that are no list', { giftId: 101, dstInfo: '{"uid":1}' }, ErrorCode.ERR_PARAM],
  ['somebody who is not at the table', { giftId: 101, dstInfo: '[{"uid":100003}]' }, ErrorCode.ERR_NOT_FOUND],
])('no sale: %s', (_, form, ret) => {
  const { buyer, chips, game } = openTable();
  const before = chips(buyer);
  expect(buyer.post('gift_shop/buy', form).ret).toBe(ret);
  // A refusal must come before the charge and before any word to the table.
  expect(chips(buyer)).toBe(before);
  expect(game.said).toEqual([]);
});

test('nobody spends for somebody else', () => {
  const { buyer, friend, post, chips } = openTable();
  const before = chips(friend);
  // The login key is valid, but it belongs to the buyer and not to the uid in the form.
  const form = { giftId: ROSE.giftId, uid: friend.uid, loginKey: buyer.loginKey };
  expect(post('gift_shop/buy', form).ret).toBe(ErrorCode.ERR_NOT_LOGIN);
  expect(chips(friend)).toBe(before);
});

test('a magic emoji flies from the true seat and is used up', () => {
  const { buyer, friend, stranger, game, clock } = openTable();
  const line = buyer.listen();
  // The form claims seat 2 although the buyer sits on 0; the table must hear 0.
  const throwAt = { dstUid: friend.uid, dstSeatId: 1, magicId: 3, itemId: 1, seatId: 2 };
  expect(buyer.post('prop_shop/useMagic', throwAt).ret).toBe(0);
  expect(game.said).toMatchObject([{ type: 1, magicId: 3, seatId: 0, dstSeatId: 1 }]);
  clock.advance(2000);
  // One emoji is gone from a supply of 20. The push is looked for after two seconds on the clock.
  expect(line.pushes).toEqual([{ type: 10, propId: 'magic', total: 19 }]);
  // Somebody off the bench can be neither target nor thrower, and the two cases have different
  // codes.
  expect(buyer.post('prop_shop/useMagic', { ...throwAt, dstUid: stranger.uid }).ret).toBe(ErrorCode.ERR_NOT_FOUND);
  expect(stranger.post('prop_shop/useMagic', throwAt).ret).toBe(ErrorCode.ERR_NOT_SIT);
});

test('who has no magic emoji left pays for each throw', () => {
  const { buyer, friend, operator, chips } = openTable();
  const throwAt = { dstUid: friend.uid, dstSeatId: 1, magicId: 3, itemId: 1, seatId: 0 };
  const before = chips(buyer);
  // With the supply at 0, the throw has to be paid in chips.
  operator.world.accounts.byUid(buyer.uid)!.props['magic'] = 0;
  expect(buyer.post('prop_shop/useMagic', throwAt).ret).toBe(0);
  expect(chips(buyer)).toBe(before - MAGIC_PRICE);
  // Taking away the whole balance leaves neither emoji nor chips, so the next throw is refused.
  operator.world.accounts.addChips(buyer.uid, -chips(buyer));
  expect(buyer.post('prop_shop/useMagic', throwAt).ret).toBe(ErrorCode.ERR_NOT_ENOUGH);
});

test('the catalogue describes everything on the shelves, with pictures that are there', () => {
  const { buyer, operator } = openTable();
  // The catalogue file and its icons are both named relative to the content folder.
  const get = (path: string) => operator.request({ method: 'GET', path: `/content/${path}` });
  const catalogue = JSON.parse(get(String(buyer.user['giftFile'])).body as string);
  expect(catalogue.gift).toHaveLength(allGifts().length);
  // The second argument of `expect` makes a failure name the missing picture.
  for (const { icon } of [...catalogue.gift, ...catalogue.prop]) expect(get(icon), icon).toMatchObject({ status: 200 });
});

test.each(SHELVES)('each step of the shelf $channel has a face of its own', ({ products }) => {
  // Two products with the same icon would make the set smaller than the list.
  expect(new Set(products.map(({ icon }) => icon)).size).toBe(products.length);
});
