/*
 * Runs a prize draw whose spins are earned by payments or bought with tickets. A spin is paid for
 * in `pay`, drawn by weight from the cells and added to the player's wins; chips are credited at
 * once. Phone credit stays open in those wins until the player names his number and operator. The
 * list of the latest winners is shared by all players.
 */
import { ErrorCode } from '../../src/protocol/errorCode';
import { pickWeighted } from '../../src/shared/random';
import { PerPeriod } from '../accounts/PerPeriod';
import { PerPlayer } from '../accounts/PerPlayer';
import { CELLS, type DrawPrize, SPINS } from '../content/topUpDraw';
import type { Account } from '../contract';
import { dayOf, spanOfWeek } from '../days';
import { OPERATORS, PhoneCredit, phoneNumber } from '../payments/PhoneCredit';
import { whole } from '../web/fields';
import { refuseUnless, route } from '../web/route';
import type { Feature, Services } from './Feature';

/** The balance would give the prize away while the light still runs. */
const RUNNING = 5500;
/**
 * How many names remain in the shared list after a spin.
 */
const WINNERS = 10;
/**
 * Limits what the history shows; the older wins stay in the list.
 */
const HISTORY = 50;
/** The app asks how all its dots stand; this one has no message of its own. */
const DOTS_CHANGED = 17;
/** As apps number them. */
const OPERATOR_INDEX = { Telkomsel: 0, Indosat: 1, '3 Three': 2, XL: 3 } as const;

/**
 * A claim finds its win by place in the player's list and by time, so wins are appended and not
 * removed or reordered.
 */
interface Win {
  reward: DrawPrize;
  icon: string;
  /** Seconds. */
  time: number;
  /** Phone credit for which the player has named his number. */
  isClaimed?: boolean;
}

/** A draw for those who top up; some spins can be had for tickets. */
export function topUpDraw({ accounts, orders, mails, regulars, pushes, clock, random }: Services): Feature {
  // Spins earned by payments, and spins used of either kind. Earned ones that are left over lapse
  // with the day.
  const today = new PerPeriod(
    () => dayOf(clock),
    () => ({ earned: 0, forTopUps: 0, forTickets: 0 }),
  );
  // Not bound to a day, so phone credit can still be claimed later.
  const wins = new PerPlayer((): Win[] => []);
  const credit = new PhoneCredit({ mails, random });
  // Leaves room for the ticket spins, so both kinds together stay within the day's total: of, say,
  // 10 spins with 3 for tickets, 7 can come from top-ups.
  const mostForTopUps = SPINS.all - SPINS.forTickets;
  let winners: { userName: string; reward: DrawPrize }[] | undefined;

  orders.watchPayments(({ player }) => {
    const spins = today.of(player);
    // Each payment earns one spin, whatever its price. The cap is on spins earned and not on those
    // left, so using some up makes no room for more.
    spins.earned = Math.min(mostForTopUps, spins.earned + 1);
    pushes.toUser(player.uid, DOTS_CHANGED, {});
  });

  const tickets = ({ props }: Account) => props['ticket'] ?? 0;
  const spinsLeft = (player: Account) => today.of(player).earned - today.of(player).forTopUps;
  const canUseTicket = (player: Account) =>
    today.of(player).forTickets < SPINS.forTickets && tickets(player) >= SPINS.ticketPrice;

  /** Phone credit whose winner hasn't said yet where it is to go. */
  const openClaim = (player: Account) => {
    // Finds the oldest open win, so several claims are offered one after the other. Without one,
    // the reply has no `claim` field.
    const index = wins.of(player).findIndex(({ reward, isClaimed }) => reward.phoneBill && !isClaimed);
    return index < 0 ? {} : { claim: { index, time: wins.of(player)[index]!.time } };
  };

  const lastWinners = () => {
    // Filled once, on first need, with the regulars' names and prizes drawn by the same weights as
    // real spins.
    winners ??= regulars.greeters.map(({ name }) => ({ userName: name, reward: pickWeighted(CELLS, random).reward }));
    return winners;
  };

  /** Spins that came with top-ups are used first. */
  const pay = (player: Account): { curTicket?: number } => {
    const spins = today.of(player);
    if (spinsLeft(player) > 0) {
      spins.forTopUps++;
      return {};
    }
    // Checked apart from the tickets to give a code of its own; after this line, `canUseTicket`
    // can fail only for want of tickets.
    refuseUnless(spins.forTickets < SPINS.forTickets, ErrorCode.ERR_OVERR_LIMIT);
    refuseUnless(canUseTicket(player), ErrorCode.ERR_NOT_SATISFY_CONDITION);
    spins.forTickets++;
    accounts.addProp(player, 'ticket', -SPINS.ticketPrice);
    // Read after the price was taken. A spin from a top-up leaves this field out of the reply.
    return { curTicket: tickets(player) };
  };

  return {
    switches: () => ({ rechargLott: 1 }),
    // Lights for earned spins only, not for those a ticket could still buy.
    redDots: (player) => ({ rechargLott: Number(spinsLeft(player) > 0) }),
    routes: {
      'recharge_lottery/info': route({}, (player) => {
        const { forTopUps, forTickets } = today.of(player);
        const { from, to } = spanOfWeek(clock);
        return {
          ...{ startTime: from, endTime: to },
          item: CELLS.map(({ reward, icon }) => ({ reward, icon })),
          curTicket: tickets(player),
          ...{ totalLimt: SPINS.all, ticketLimit: SPINS.forTickets, ticketCond: SPINS.ticketPrice },
          leftSpinTimes: spinsLeft(player),
          ...{ chargSpinTimes: forTopUps, ticktSpinTimes: forTickets, hasSpinTimes: forTopUps + forTickets },
          canUseTicket: Number(canUseTicket(player)),
          ...openClaim(player),
        };
      }),

      'recharge_lottery/spin': route({}, (player) => {
        // Refuses before anything is drawn, so a refused spin leaves no win behind.
        const paid = pay(player);
        const { id, reward, icon } = pickWeighted(CELLS, random);
        const own = wins.of(player);
        const time = Math.floor(clock.now() / 1000);
        own.push({ reward, icon, time });
        // `lastWinners` fills the list if nobody has asked for it yet; the new winner then goes on
        // top and the last ones drop out.
        winners = [{ userName: player.name, reward }, ...lastWinners()].slice(0, WINNERS);
        // Prizes without chips add 0. The silent credit and the later call with 0 belong together:
        // the chips are his now, the news follows when the light has stopped.
        accounts.addChips(player.uid, reward.chips ?? 0, { silent: true });
        clock.after(RUNNING, () => accounts.addChips(player.uid, 0));
        // The win just added is the last in the list. The app sends this index and time back to
        // claim phone credit.
        return { info: { id, ...(reward.phoneBill && { index: own.length - 1, time }) }, ...paid };
      }),

      'recharge_lottery/history': route({}, (player) => ({
        info: wins
          .of(player)
          .slice(-HISTORY)
          .reverse()
          .map(({ reward, icon, time }) => ({ reward, icon, time })),
      })),

      'recharge_lottery/lastRecord': route({}, () => ({ info: lastWinners() })),

      // The number is checked and forgotten: the code comes by mail.
      'recharge_lottery/exchangeTariffe': route(
        { phoneOptIndx: whole, index: whole, time: whole, phoneNo: phoneNumber },
        (player, { phoneOptIndx, index, time }) => {
          const win = wins.of(player)[index];
          const operator = OPERATORS.find((name) => OPERATOR_INDEX[name] === phoneOptIndx);
          refuseUnless(operator, ErrorCode.ERR_PARAM);
          // An index outside the list gives no win and is refused here, as are other prizes and a
          // time that doesn't fit.
          refuseUnless(win?.reward.phoneBill && win.time === time, ErrorCode.ERR_NOT_FOUND);
          // A repeated claim succeeds without sending a second code. The mark is set after
          // sending, so if that throws, the claim stays open.
          if (!win.isClaimed) credit.send(player, win.reward.phoneBill, operator);
          win.isClaimed = true;
          return {};
        },
      ),
    },
  };
}
