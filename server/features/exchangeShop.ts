/*
 * Sells chips, phone credit and goods for tickets, with limits by player, by day and by stock. An
 * exchange passes a row of refusals and then goes to deliver, which takes the tickets, counts the
 * sale, writes the history and pays out chips. The counts and the used phone numbers belong to one
 * day, while the history outlasts it and also decides who is still a newcomer.
 */
import { ErrorCode } from '../../src/protocol/errorCode';
import { pick } from '../../src/shared/random';
import { Period } from '../accounts/Period';
import { PerPeriod } from '../accounts/PerPeriod';
import { PerPlayer } from '../accounts/PerPlayer';
import { EXCHANGE_GOODS, type ExchangeGoods } from '../content/exchange';
import type { Account } from '../contract';
import { dayOf } from '../days';
import { OPERATORS, PhoneCredit, phoneNumber } from '../payments/PhoneCredit';
import { oneOf, optional, whole } from '../web/fields';
import { refuseUnless, route } from '../web/route';
import type { Feature, Services } from './Feature';

const NEWCOMER = 1;
const PHONE_CREDIT = 3;
/** Electronics and other things are sent home. */
const isSent = ({ type }: ExchangeGoods) => type > PHONE_CREDIT;
const STOCK = 18;
const HISTORY = 50;
const LAST_RECORDS = 10;

interface Exchange {
  goods: ExchangeGoods;
  /** Seconds. */
  time: number;
}

/** Tickets are changed into chips and phone credit here. */
export function exchangeShop({ accounts, contacts, mails, regulars, pushes, clock, random }: Services): Feature {
  const day = () => dayOf(clock);
  // Newest first, since deliver puts each exchange at the front.
  const history = new PerPlayer((): Exchange[] => []);
  // The goods objects themselves are the keys. That works because they are all taken from
  // EXCHANGE_GOODS; a copy of one would count from 0.
  const gotToday = new PerPeriod(day, () => new Map<ExchangeGoods, number>());
  /** Phone numbers are kept for nothing but the rule that each gets credit once a day. */
  const today = new Period(clock, day, () => ({ sold: new Map<ExchangeGoods, number>(), phones: new Set<string>() }));
  const credit = new PhoneCredit({ mails, random });
  // One list for all players, filled when it is first needed.
  let records: { userName: string; desc: string }[] | undefined;

  // The test is on the type, so having bought one item for newcomers closes them all.
  const isNewcomer = (player: Account) => !history.of(player).some(({ goods }) => goods.type === NEWCOMER);
  const tickets = ({ props }: Account) => props['ticket'] ?? 0;
  const gotTimes = (player: Account, goods: ExchangeGoods) => gotToday.of(player).get(goods) ?? 0;
  // Goods without a stock are never sold out, as infinity less any number stays infinity. A stock
  // of 3 with 2 sold leaves 1.
  const leftOf = (goods: ExchangeGoods) =>
    (goods.stock ?? Number.POSITIVE_INFINITY) - (today.current.sold.get(goods) ?? 0);

  const lastRecords = () => {
    // Before anybody has exchanged something, the names of regulars stand beside goods drawn at
    // random. The draw is kept, or the list would change with each request.
    records ??= regulars.greeters.map(({ name }) => ({ userName: name, desc: pick(EXCHANGE_GOODS, random).desc }));
    return records;
  };

  const describe = (player: Account, goods: ExchangeGoods) => ({
    ...{ gid: goods.gid, type: goods.type, desc: goods.desc, ticket: goods.ticket, dailyLimit: goods.dailyLimit },
    ...{ chips: goods.chips, tariffe: goods.tariffe, icon: goods.icon },
    status: leftOf(goods) > 0 ? 1 : 0,
    gotTimes: gotTimes(player, goods),
    ...(goods.stock !== undefined && { leftCount: leftOf(goods) }),
  });

  const takeFromStock = (goods: ExchangeGoods) => {
    const { sold } = today.current;
    // Counted before the push, so that the number sent out includes this sale: the first of 3
    // announces 2.
    sold.set(goods, (sold.get(goods) ?? 0) + 1);
    if (goods.stock !== undefined) pushes.toAll(STOCK, { msg: { [goods.gid]: leftOf(goods) } });
  };

  const deliver = (player: Account, goods: ExchangeGoods) => {
    const time = Math.floor(clock.now() / 1000);
    // Nothing is refused from here on; the caller must have checked balance, limits and stock.
    accounts.addProp(player, 'ticket', -goods.ticket);
    gotToday.of(player).set(goods, gotTimes(player, goods) + 1);
    history.of(player).unshift({ goods, time });
    // The new exchange goes to the front, and the oldest entry falls out once there are more than
    // 10.
    records = [{ userName: player.name, desc: goods.desc }, ...lastRecords()].slice(0, LAST_RECORDS);
    takeFromStock(goods);
    if (goods.chips) accounts.addChips(player.uid, goods.chips);
  };

  return {
    switches: (player) => ({ exchange: 1, exchangeGuide: Number(isNewcomer(player)) }),
    routes: {
      'exchange_center/list': route({}, (player) => ({
        category: 1,
        ticket: tickets(player),
        info: EXCHANGE_GOODS.filter(({ type }) => type !== NEWCOMER || isNewcomer(player)).map((goods) =>
          describe(player, goods),
        ),
      })),

      'exchange_center/exchange': route(
        {
          goodsId: whole,
          phoneNo: optional(phoneNumber, ''),
          phoneOpt: optional(oneOf(...OPERATORS), OPERATORS[0]),
        },
        (player, { goodsId, phoneNo, phoneOpt }) => {
          const goods = EXCHANGE_GOODS.find(({ gid }) => gid === goodsId);
          refuseUnless(goods, ErrorCode.ERR_INVALID);
          refuseUnless(goods.type !== NEWCOMER || isNewcomer(player), ErrorCode.ERR_OVERR_LIMIT);
          refuseUnless(gotTimes(player, goods) < goods.dailyLimit, ErrorCode.ERR_OVERR_LIMIT);
          refuseUnless(leftOf(goods) > 0, ErrorCode.ERR_INVALID);
          refuseUnless(tickets(player) >= goods.ticket, ErrorCode.ERR_NOT_ENOUGH);
          // The phone steps come after the checks on limit, stock and tickets, because they use up
          // the number and send the letter. An exchange refused for one of those leaves the number
          // free for another try.
          if (goods.type === PHONE_CREDIT) {
            // The number is optional in the form because other goods don't need one, so a missing
            // one is refused here.
            refuseUnless(phoneNo, ErrorCode.ERR_PARAM);
            const { phones } = today.current;
            refuseUnless(!phones.has(phoneNo), ErrorCode.ERR_EXIST);
            phones.add(phoneNo);
            credit.send(player, goods.tariffe!, phoneOpt);
          }
          // Things that are sent home need contact details on record, checked before deliver takes
          // the tickets.
          refuseUnless(!isSent(goods) || contacts.current.has(player.uid), ErrorCode.ERR_PARAM);
          deliver(player, goods);
          return { ticket: tickets(player) };
        },
      ),

      'exchange_center/history': route({}, (player) => ({
        info: history
          .of(player)
          .slice(0, HISTORY)
          .map(({ goods, time }) => ({ desc: goods.desc, ticket: goods.ticket, time, status: isSent(goods) ? 0 : 1 })),
      })),

      'exchange_center/lastRecord': route({}, () => ({ exchangeRecord: lastRecords() })),
    },
  };
}
