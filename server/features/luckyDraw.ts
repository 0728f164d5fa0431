import type { Clock } from '../../src/shared/clock';
import { pick, randomInt } from '../../src/shared/random';
import { Period } from '../accounts/Period';
import { prizePicture } from '../content/content';
import { LUCKY_ITEM, LUCKY_PRIZE } from '../content/luckyDraw';
import type { Account } from '../contract';
import { spanOfWeek, weekOf } from '../days';
import { type FieldReader, oneOf } from '../web/fields';
import { route } from '../web/route';
import type { Feature, Services } from './Feature';

/** The winner is drawn on the last evening of the week, so that everybody can look until midnight. */
const BEFORE_MIDNIGHT = 4 * 3600;
/** The first issue, so that players read small numbers. */
const FIRST_WEEK = 2900;
const CROWD = 30;
const NAMES_SHOWN = 12;
const PERIODS_KEPT = 10;
const LONGEST_LINE = 120;
const PRIZE_PICTURE = prizePicture(LUCKY_PRIZE.prize.chips);

interface Draw {
  issueNumber: number;
  /** Seconds. */
  lotteryTime: number;
  codes: Map<string, Account>;
}

interface Win extends Omit<Draw, 'codes'> {
  num: string;
  winner: Account;
}

/** What was typed stays out of the answer: it is nobody else's business. */
const line: FieldReader<string> = (value = '') =>
  value && value.length <= LONGEST_LINE ? value : new Error('must be a line of text');
const contactFields = {
  gender: oneOf('m', 'f'),
  name: line,
  address: line,
  village: line,
  county: line,
  prefecture: line,
  phoneNo: line,
};

/** Every purchase of one item brings a code, and once a week one of the codes wins. */
export function luckyDraw({ contacts, mails, orders, regulars, clock, random }: Services): Feature {
  const past: Win[] = [];

  /** Somebody always takes part. */
  const crowd = () => regulars.all.slice(0, CROWD).map(({ player }) => player);
  /** Who buys a code after the draw takes part in the next one: for codes the week begins and ends early. */
  const early = { now: () => clock.now() + BEFORE_MIDNIGHT * 1000 };
  const issueOf = (time: Pick<Clock, 'now'>) => ({
    issueNumber: weekOf(time) - FIRST_WEEK,
    lotteryTime: spanOfWeek(time).to + 1 - BEFORE_MIDNIGHT,
  });

  const addCode = ({ codes }: Draw, player: Account) => {
    let code: string;
    do code = String(randomInt(10_000_000, 99_999_999, random));
    while (codes.has(code));
    codes.set(code, player);
  };

  const draw = (ended: Draw) => {
    for (const player of crowd()) addCode(ended, player);
    const { codes, ...issue } = ended;
    const [num, winner] = pick([...codes], random);
    past.unshift({ ...issue, num, winner });
    past.splice(PERIODS_KEPT);
    if (winner.isBot) return;
    const content = `Selamat! Kode ${num} menang undian Hoki.<br><${LUCKY_PRIZE.prize.chips}> &chips&`;
    mails.send(winner, { content, prize: LUCKY_PRIZE.prize });
  };

  const next = new Period(
    clock,
    () => weekOf(early),
    (): Draw => ({ ...issueOf(early), codes: new Map() }),
    draw,
  );

  orders.watchPayments(({ player, item }) => {
    if (item === LUCKY_ITEM) addCode(next.current, player);
  });

  const codesOf = (player: Account) =>
    [...next.current.codes].filter(([, owner]) => owner === player).map(([code]) => code);

  return {
    switches: () => ({ luckyOneSwitch: 1 }),
    routes: {
      'lucky_one/progress': route({}, () => {
        const { codes } = next.current;
        const { issueNumber, lotteryTime } = issueOf(clock);
        const drawn = past.find((one) => one.issueNumber === issueNumber);
        return {
          payment: LUCKY_ITEM,
          ...{ gameStartTime: spanOfWeek(clock).from, gameEndTime: lotteryTime, issueNumber },
          betCount: codes.size + crowd().length,
          countDown: Math.max(0, Math.ceil(lotteryTime - clock.now() / 1000)),
          status: Number(drawn !== undefined),
          lotteryInfo: drawn ? [drawn.num] : [],
          pic: PRIZE_PICTURE,
          userNames: [...new Set([...codes.values()].reverse()), ...crowd()]
            .slice(0, NAMES_SHOWN)
            .map(({ name }) => name),
        };
      }),
      'lucky_one/mineNum': route({}, (player) => ({ numList: codesOf(player) })),
      // apps show the last of the list first
      'lucky_one/history': route({}, () => ({
        info: [...past].reverse().map(({ issueNumber: issue, lotteryTime, num, winner }) => ({
          ...{ issueNumber: issue, lotteryTime, name: LUCKY_PRIZE.name, descThumbPic: PRIZE_PICTURE },
          lotteryInfo: [{ num, uid: winner.uid, name: winner.name, pic: winner.picture }],
        })),
      })),
      'users/getContact': route({}, ({ uid }) => contacts.current.get(uid) ?? {}),
      'users/setContact': route(contactFields, ({ uid }, contact) => {
        contacts.current.set(uid, contact);
        return {};
      }),
    },
  };
}
