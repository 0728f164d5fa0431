import { pick, randomInt } from '../../src/shared/random';
import { prizePicture } from '../content/content';
import { LUCKY_ITEM, LUCKY_PRIZE } from '../content/luckyDraw';
import type { Account } from '../contract';
import { spanOfWeek, weekOf } from '../days';
import { phoneNumber } from '../payments/PhoneCredit';
import { type FieldReader, oneOf } from '../web/fields';
import { route } from '../web/route';
import type { Feature, Services } from './Feature';

/** The winner is drawn on the last evening of the week, so that everybody can look until midnight. */
const BEFORE_MIDNIGHT = 4 * 3600;
const WEEK = 7 * 24 * 3600;
/** The first issue, so that players read small numbers. */
const FIRST_WEEK = 2900;
const CROWD = 30;
const NAMES_SHOWN = 12;
const PERIODS_KEPT = 10;
const LONGEST_LINE = 120;
const PRIZE_PICTURE = prizePicture(LUCKY_PRIZE.prize.chips);

interface Period {
  issueNumber: number;
  /** Seconds. */
  lotteryTime: number;
  num: string;
  winner: Account;
}

/** What was typed stays out of the answer: it is nobody else's business. */
const line: FieldReader<string> = (value = '') =>
  value.trim() && value.length <= LONGEST_LINE ? value.trim() : new Error('must be a line of text');
const contactFields = {
  gender: oneOf('m', 'f'),
  name: line,
  address: line,
  village: line,
  county: line,
  prefecture: line,
  phoneNo: phoneNumber,
};

/** Every purchase of one item brings a code, and once a week one of the codes wins. */
export function luckyDraw({ contacts, mails, orders, regulars, clock, random }: Services): Feature {
  const codes = new Map<string, Account>();
  const past: Period[] = [];

  /** Somebody always takes part. */
  const crowd = () => regulars.all.slice(0, CROWD).map(({ player }) => player);
  const drawTime = () => spanOfWeek(clock).to - BEFORE_MIDNIGHT;
  const issueNumber = () => weekOf(clock) - FIRST_WEEK;
  const isDrawn = () => past[0]?.issueNumber === issueNumber();

  const addCode = (player: Account) => {
    let code: string;
    do code = String(randomInt(10_000_000, 99_999_999, random));
    while (codes.has(code));
    codes.set(code, player);
  };

  /** Winners say where their prize is to go until midnight; then it is known to nobody. */
  const draw = () => {
    for (const player of crowd()) addCode(player);
    const [num, winner] = pick([...codes], random);
    past.unshift({ issueNumber: issueNumber(), lotteryTime: drawTime(), num, winner });
    past.splice(PERIODS_KEPT);
    codes.clear();
    clock.after(BEFORE_MIDNIGHT * 1000, () => contacts.clear());
    if (winner.isBot) return;
    const content = `Selamat! Kode ${num} menang undian Hoki.<br><${LUCKY_PRIZE.prize.chips}> &chips&`;
    mails.send(winner, { content, prize: LUCKY_PRIZE.prize });
  };

  const waitForDraw = () => {
    const now = clock.now() / 1000;
    const next = drawTime() > now ? drawTime() : drawTime() + WEEK;
    clock.after((next - now) * 1000, () => {
      draw();
      waitForDraw();
    });
  };
  waitForDraw();

  orders.watchPayments(({ player, item }) => {
    if (item === LUCKY_ITEM) addCode(player);
  });

  const codesOf = (player: Account) => [...codes].filter(([, owner]) => owner === player).map(([code]) => code);

  return {
    switches: () => ({ luckyOneSwitch: 1 }),
    routes: {
      'lucky_one/progress': route({}, () => {
        const { from } = spanOfWeek(clock);
        return {
          payment: LUCKY_ITEM,
          ...{ gameStartTime: from, gameEndTime: drawTime(), issueNumber: issueNumber() },
          betCount: codes.size + crowd().length,
          countDown: Math.max(0, Math.floor(drawTime() - clock.now() / 1000)),
          status: Number(isDrawn()),
          lotteryInfo: isDrawn() ? [past[0]!.num] : [],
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
      'users/getContact': route({}, ({ uid }) => contacts.get(uid) ?? {}),
      'users/setContact': route(contactFields, ({ uid }, contact) => {
        contacts.set(uid, contact);
        return {};
      }),
    },
  };
}
