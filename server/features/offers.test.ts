/*
 * Plays the limited offer and the flash sale through the operator's routes, moving time on by
 * hand. A helper starts an operator with one signed-in player for each test; hands are noted
 * straight in the accounts, while orders and payments go in as requests. Buying takes two steps:
 * an order answers with an href, and a post to its path pays.
 */
import { expect, test } from 'vitest';
import { ErrorCode } from '../../src/protocol/errorCode';
import { topUpById } from '../content/topUps';
import { startOperator } from '../testing/startOperator';

const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;

function openOffers() {
  const { operator, clock, signIn } = startOperator();
  const player = signIn('a');
  return {
    clock,
    player,
    chips: () => operator.world.accounts.byUid(player.uid)!.chips,
    playHands: (count: number) => {
      for (let hand = 0; hand < count; hand++)
        operator.world.accounts.noteHand(player.uid, { gameType: 'zq', hasWon: false, won: 0 });
    },
    // The amount is the listed price, so an item id that topUps doesn't know fails here before any
    // request.
    order: (itemId: number) =>
      player.post('pay_order/createCodapayOrder', { itemId, amount: topUpById(itemId)!.price }),
    pay: (href: unknown) =>
      operator.request({ method: 'POST', path: new URL(String(href)).pathname, form: { answer: 'pay' } }),
    /** Answers with what was said of the offer from now on. */
    listen: () => {
      const line = player.listen();
      // Other pushes are dropped, so a test can compare the whole list and its order.
      return () => line.pushes.map(({ type }) => type).filter((type) => type === 51 || type === 52);
    },
  };
}

test('the limited offer begins while somebody plays, once a day, and ends by itself', () => {
  const { clock, player, playHands, order, listen } = openOffers();
  const offer = () => player.post('pay_order/limitPaySet');
  expect(offer()).toMatchObject({ ret: 0, leftTime: 0 });
  playHands(5);
  const { paymentId } = (offer()['payOrderInfo'] as { paymentId: number }[])[0]!;
  // The offer lasts 1800 seconds; after 29 minutes, 1740 are gone and 60 are left.
  clock.advance(29 * MINUTE);
  expect(offer()).toMatchObject({ leftTime: 60 });
  expect(order(paymentId).ret).toBe(0);
  // Listening starts after the offer began, so its 51 is missing below and the closing 52 stands
  // alone.
  const told = listen();
  clock.advance(MINUTE);
  // Five more hands on the same day begin no second offer.
  playHands(5);
  expect(offer()).toMatchObject({ leftTime: 0 });
  expect(order(paymentId).ret).toBe(ErrorCode.ERR_FINISH);
  expect(told()).toEqual([52]);
  clock.advance(DAY);
  playHands(5);
  expect(offer()).toMatchObject({ leftTime: 1800 });
});

test('a limited offer after midnight lasts its half hour though one of the evening before ends in it', () => {
  const { clock, player, playHands } = openOffers();
  clock.advance(new Date(clock.now()).setHours(23, 50) - clock.now());
  playHands(5);
  clock.advance(15 * MINUTE);
  playHands(5);
  // The first offer runs from 23:50 to 00:20, the second from 00:05 to 00:35. At 00:30 the second
  // has 300 seconds left, though the first one's end has passed meanwhile.
  clock.advance(25 * MINUTE);
  expect(player.post('pay_order/limitPaySet')).toMatchObject({ leftTime: 300 });
});

test('the limited offer is bought once', () => {
  const { player, chips, playHands, order, pay, listen } = openOffers();
  const told = listen();
  playHands(5);
  const [{ paymentId }] = player.post('pay_order/limitPaySet')['payOrderInfo'] as [{ paymentId: number }];
  const before = chips();
  pay(order(paymentId)['href']);
  expect(chips()).toBe(before + 20_000_000);
  expect(order(paymentId).ret).toBe(ErrorCode.ERR_FINISH);
  expect(told()).toEqual([51, 52]);
});

test('a flash sale sells so many to each player and closes', () => {
  const { clock, player, order, pay } = openOffers();
  const sale = () => player.post('flash_sale/list');
  const info = () => sale()['info'] as { detailinfo: { paymentId: number; enable: number }[]; theRestTime: number };
  // No sale may be open at the start, so time moves on by half days until the list answers 0.
  while (sale().ret !== 0) clock.advance(DAY / 2);
  const [single, several, any] = info().detailinfo;
  expect([single!.enable, several!.enable, any!.enable]).toEqual([1, 3, -1]);
  for (const { paymentId } of [single!, several!, any!]) pay(order(paymentId)['href']);
  // One of each was bought: 1 falls to 0, 3 to 2, and -1 stays, as it stands for no limit.
  expect(info().detailinfo.map(({ enable }) => enable)).toEqual([0, 2, -1]);
  expect(order(single!.paymentId).ret).toBe(ErrorCode.ERR_FINISH);
  // theRestTime is in seconds, the clock in milliseconds.
  clock.advance(info().theRestTime * 1000);
  expect(sale().ret).toBe(ErrorCode.ERR_FINISH);
  expect(order(any!.paymentId).ret).toBe(ErrorCode.ERR_FINISH);
});
