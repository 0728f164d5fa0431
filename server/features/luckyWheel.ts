import { ErrorCode } from '../../src/protocol/errorCode';
import { pickWeighted } from '../../src/shared/random';
import { PerPlayer } from '../accounts/PerPlayer';
import { SEGMENTS, type Segment } from '../content/wheel';
import type { Account } from '../contract';
import { dayOf, isOver } from '../days';
import { refuseUnless, route } from '../web/route';
import type { Feature, Services } from './Feature';

const FREE = 1;
/** Hands to play in a day, and the turns they bring. */
const PLAY = { times: 20, multiple: 1 };
/** Rupiah to top up in a day, and the turns they bring. */
const PAY = { times: 50_000, multiple: 3 };
const TURN_LIT = 7;
/** The balance would give the prize away while the wheel still turns. */
const TURNING = 7000;
const WINNERS = 20;
const WELCOME_WINNERS = 12;

interface Turns {
  day: number;
  /** Of this day, gone with it; taken before the others. */
  free: number;
  earned: number;
  hands: number;
  /** Rupiah. */
  paid: number;
}

interface Win {
  player: Account;
  segment: Segment;
}

/** A wheel of ten prizes, to be turned once a day and more often by those who play. */
export function luckyWheel({ accounts, orders, pushes, clock, random }: Services): Feature {
  const turns = new PerPlayer((): Turns => ({ day: 0, free: 0, earned: 0, hands: 0, paid: 0 }));
  let winners: Win[] | undefined;

  const today = (player: Account): Turns => {
    const own = turns.of(player);
    const day = dayOf(clock);
    if (isOver(own.day, day)) Object.assign(own, { day, free: FREE, hands: 0, paid: 0 });
    return own;
  };

  const left = (player: Account) => {
    const { free, earned } = today(player);
    return free + earned;
  };

  const turnInfo = (player: Account) => {
    const { hands, paid } = today(player);
    return {
      turnTimes: left(player),
      sys: { total: FREE },
      play: { ...PLAY, progress: Math.min(hands, PLAY.times), total: PLAY.times },
      pay: { ...PAY, progress: Math.min(paid, PAY.times), total: PAY.times },
    };
  };

  const spin = (player: Account) => {
    refuseUnless(left(player) > 0, ErrorCode.ERR_NOT_ENOUGH);
    const own = today(player);
    own[own.free ? 'free' : 'earned']--;
    const segment = pickWeighted(SEGMENTS, random);
    const { chips = 0, ...props } = segment.prize;
    accounts.addChips(player.uid, chips, { silent: true });
    accounts.grant(player, props);
    clock.after(TURNING, () => accounts.addChips(player.uid, 0));
    winners = [{ player, segment }, ...lastWinners()].slice(0, WINNERS);
    return { index: segment.index, reward: segment.prize, turnInfo: turnInfo(player) };
  };

  /** Somebody has always won before. */
  const lastWinners = (): Win[] => {
    winners ??= Array.from({ length: WELCOME_WINNERS }, () => ({
      player: accounts.createBot(0),
      segment: pickWeighted(SEGMENTS, random),
    }));
    return winners;
  };

  const earn = (player: Account, turnsEarned: number) => {
    today(player).earned += turnsEarned;
    pushes.toUser(player.uid, TURN_LIT, {});
  };

  accounts.watchHands((player) => {
    if (!player.isBot && ++today(player).hands === PLAY.times) earn(player, PLAY.multiple);
  });

  orders.watchPayments(({ player, item }) => {
    const own = today(player);
    const hadReached = own.paid >= PAY.times;
    own.paid += item.price;
    if (!hadReached && own.paid >= PAY.times) earn(player, PAY.multiple);
  });

  return {
    redDots: (player) => ({ luckRoulette: left(player) > 0 ? 1 : 0 }),
    routes: {
      'luck_roulette/staticInfo': route({}, () => ({
        rouletteInfo: SEGMENTS.map(({ index, desc, pic, count }) => ({ index, desc, pic, count })),
      })),
      'luck_roulette/info': route({}, (player) => ({ turnInfo: turnInfo(player) })),
      'luck_roulette/spin': route({}, spin),
      'luck_roulette/history': route({}, () => ({
        awardRecord: lastWinners().map(({ player: { uid, name, gender, picture }, segment }) => {
          return { uid, userName: name, gender, pic: picture, index: SEGMENTS.indexOf(segment) + 1 };
        }),
      })),
    },
  };
}
