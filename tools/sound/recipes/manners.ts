import { line } from '../dsp';
import { air, bar, bubble, drum, glass, kettle, pluck, wood } from '../voices';
import { CLICK, EVENT, knock, lewat, MOVE, type Recipes, run } from './phrases';

/** Table manners. */
export const manners: Recipes = {
  SIT_DOWN: [
    'pz_table_sit',
    MOVE,
    'a rattan stool, and hello',
    () => [
      [0, drum(120, { ring: 0.12, slap: 0.2 }), 0.6],
      [0.03, wood(380, { ring: 0.05, hard: 0 }), 0.4],
      ...run(pluck, [3, 5], 0.08, { at: 0.06, peak: 0.5, ring: 0.45 }),
    ],
    { last: 0.5 },
  ],
  TAP_TABLE: [
    'pz_table_tap',
    CLICK,
    'a flat hand pats the table',
    () => [
      [0, drum(170, { ring: 0.09, slap: 0.7 }), 0.9],
      [0.13, drum(180, { ring: 0.08, slap: 0.6 }), 0.7],
    ],
    { last: 0.28 },
  ],
  CHECK: [
    'pz_table_check',
    MOVE,
    'two knuckles: I stay',
    () => [...knock(0, 460, 0.8), ...knock(0.105, 430, 1)],
    { last: 0.24 },
  ],
  POK: [
    'pz_table_pok',
    CLICK,
    'one stroke on a bamboo slit drum',
    () => [[0, wood(690, { ring: 0.11, hard: 0.4 }), 1]],
    { room: 0.06, last: 0.15 },
  ],
  SPEAK: [
    'pz_table_speak',
    EVENT,
    'your turn: two kettles ask kindly',
    () => run(kettle, [5, 8], 0.12, { peak: 0.7, ring: 0.7 }),
    { last: 0.75 },
  ],
  OPERATE_TURN: [
    'vindle/vx_operate_turn',
    EVENT,
    'your turn at the string table: the same question, plucked',
    () => [...run(pluck, [5, 8], 0.12, { peak: 0.8, ring: 0.9 }), [0.12, bar(8, { ring: 0.5 }), 0.15]],
    { last: 0.75 },
  ],
  PASS_M: ['pz_pass_m', EVENT, '"lewat", a man passes', () => lewat(120, 1), { room: 0.06, last: 0.6 }],
  PASS_F: ['pz_pass_f', EVENT, '"lewat", a woman passes', () => lewat(212, 1.17), { room: 0.06, last: 0.6 }],
  DEALERKISS: [
    'pz_table_kiss',
    MOVE,
    'the dealer blows a kiss',
    () => [
      [0, air(0.07, line([0, 2500], [0.07, 4200]), line([0, 0], [0.05, 1], [0.07, 0]), 3), 0.4],
      [0.065, bubble(900, 0.05), 1],
      [0.1, air(0.22, line([0, 1800], [0.22, 900]), line([0, 0], [0.04, 1], [0.22, 0])), 0.14],
    ],
    { last: 0.4 },
  ],
  CLINK: [
    'pz_clink',
    MOVE,
    'two glasses of iced tea',
    () => [
      [0, glass(2150), 0.8],
      [0.012, glass(2480), 0.7],
      [0.07, glass(2150, { ring: 0.2 }), 0.15],
    ],
    { last: 0.65 },
  ],
  TIME_LIMIT: [
    'pz_time_limit',
    MOVE,
    'a woodpecker at the clock, until the turn is over: hurry, but smile',
    () => [
      [0, wood(930, { ring: 0.06, hard: 0.5 }), 1],
      [0, kettle(8, { ring: 0.16 }), 0.35],
      [0.25, wood(760, { ring: 0.06, hard: 0.5 }), 0.7],
      [0.25, kettle(7, { ring: 0.16 }), 0.25],
    ],
    { loop: 0.5, room: 0.06 },
  ],
  KORRIN_HUNDRED_BET_CLOCK1: [
    'korrin_hundred/korrin_hundred_bet_clock1',
    CLICK,
    'the betting clock: four turns of it reach the last stroke',
    () => [
      [0, wood(930, { ring: 0.06 }), 1],
      [0, kettle(8, { ring: 0.14 }), 0.3],
      [0.36, wood(760, { ring: 0.05 }), 0.6],
    ],
    { loop: 0.72, room: 0.04 },
  ],
  KORRIN_HUNDRED_BET_CLOCK2: [
    'korrin_hundred/korrin_hundred_bet_clock2',
    EVENT,
    'no more bets',
    () => [
      [0, kettle(5, { ring: 0.5 }), 0.8],
      [0, kettle(8, { ring: 0.5 }), 0.6],
      [0, wood(600, { ring: 0.08 }), 0.5],
    ],
    { last: 0.6 },
  ],
};
