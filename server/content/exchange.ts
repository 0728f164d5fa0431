import { chipsPicture, creditPicture, giftPicture } from './content';
import type { Task } from './tasks';

export interface ExchangeGoods {
  gid: number;
  /** As apps know them: the newcomer's reward, chips, phone credit, electronics, other things. */
  type: 1 | 2 | 3 | 4 | 5;
  desc: string;
  /** Price. */
  ticket: number;
  icon: string;
  dailyLimit: number;
  chips?: number;
  /** Phone credit in rupiah. */
  tariffe?: number;
  /** So many a day for all players together. */
  stock?: number;
}

const MILLION = 1_000_000;
export const NEWCOMER_TICKETS = 50;

const chips = (gid: number, millions: number, ticket: number, dailyLimit: number): ExchangeGoods => ({
  ...{ gid, type: 2, desc: `${millions}M Chip`, ticket, dailyLimit },
  icon: chipsPicture(millions * MILLION),
  chips: millions * MILLION,
});

/** Nobody is to mistake a code of this operator for real phone credit. */
const phoneCredit = (gid: number, thousands: number, ticket: number, stock: number): ExchangeGoods => ({
  ...{
    gid,
    type: 3,
    desc: `Pulsa ${thousands}K (uji coba)`,
    ticket,
    dailyLimit: 1,
    icon: creditPicture(thousands * 1000),
    stock,
  },
  tariffe: thousands * 1000,
});

export const EXCHANGE_GOODS: readonly ExchangeGoods[] = [
  {
    ...{ gid: 1, type: 1, desc: '5M Chip Pemula', ticket: NEWCOMER_TICKETS, dailyLimit: 1 },
    ...{ icon: chipsPicture(5 * MILLION), chips: 5 * MILLION },
  },
  chips(2, 1, 20, 10),
  chips(3, 3, 55, 5),
  chips(4, 10, 170, 3),
  chips(5, 30, 480, 2),
  chips(6, 100, 1500, 1),
  phoneCredit(11, 5, 150, 20),
  phoneCredit(12, 10, 280, 10),
  phoneCredit(13, 25, 650, 3),
  {
    ...{ gid: 21, type: 5, desc: 'Boneka (uji coba)', ticket: 900, dailyLimit: 1 },
    ...{ icon: giftPicture('teddy-bear'), stock: 2 },
  },
];

/** New every day; they bring the tickets. */
export const EXCHANGE_TASKS: readonly Task[] = [
  { id: 401, game: 'zq', deed: 'hands', goal: 3, reward: { ticket: 10 } },
  { id: 402, game: 'korrin', deed: 'hands', goal: 3, reward: { ticket: 10 } },
  { id: 403, game: 'zq', deed: 'wins', goal: 3, reward: { ticket: 20 } },
  { id: 404, game: 'korrin', deed: 'wins', goal: 3, reward: { ticket: 20 } },
  { id: 405, game: 'orvel', deed: 'hands', goal: 10, reward: { ticket: 25 } },
  { id: 406, game: 'zq', deed: 'hands', goal: 25, reward: { ticket: 40 } },
];
