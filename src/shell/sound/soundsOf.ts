import type { GameKey } from '../../core/games';
import type soundList from '../../resources/audio/sounds.json';

export type MusicKey = 'DEFAULT';
export type SoundKey = Exclude<keyof typeof soundList, MusicKey>;

const TABLE: readonly SoundKey[] = ['SIT_DOWN', 'DEALERKISS'];
const BETTING: readonly SoundKey[] = [
  'SPEAK',
  'TIME_LIMIT',
  'BET',
  'CHECK',
  'FOLD',
  'COLLECT_POT',
  'MOVE_CHIP',
  'ORVEL_WIN',
  'KORRIN_RIASE_PANEL_SLIDE',
  'KORRIN_RIASE_PANEL_ALLIN',
  ...TABLE,
];
const HUNDRED: readonly SoundKey[] = [
  'KORRIN_HUNDRED_BET_CHIP',
  'KORRIN_HUNDRED_CHIP_MOVE',
  'KORRIN_HUNDRED_TOTAL_WIN',
  'KORRIN_HUNDRED_TOTAL_LOSE',
  'CHECK',
  ...TABLE,
  'KORRIN_HUNDRED_POT',
  'KORRIN_HUNDRED_POT_WIN',
];

export type Place = GameKey | 'magic' | 'slot' | 'timedAward' | 'roulette' | 'draw' | 'prayer' | 'snowFair';

/** What is heard at a table or in a window, what comes first before what is rare. It is fetched before its moment. */
export const soundsOf: Readonly<Record<Place, readonly SoundKey[]>> = {
  ludra: [
    'OPENING',
    'DEAL_CARD',
    'SPEAK',
    'TIME_LIMIT',
    'DISCARD',
    'PASS_M',
    'PASS_F',
    'MOVE_CHIP',
    'NORMAL_END',
    'DEAD_END',
    'APPLAUSE',
    'TOTAL_LOSE',
    'CHECK',
    ...TABLE,
  ],
  korrin: ['DEAL_CARD', ...BETTING, 'KORRIN_SPECIAL_CARD_TYPE'],
  orvel: ['DEAL_POKER', 'FLIP', ...BETTING, 'SHOW_HAND', 'ORVEL_SHOW_SPECIAL', 'ORVEL_WIN_BIG_TYPE'],
  vindle: [
    'DEAL_POKER',
    'FLIP',
    'OPERATE_TURN',
    'TIME_LIMIT',
    'CLICK_POKER',
    'DISCARD_POKER',
    'COLLECT_POKER',
    'CHANGE_CHIPS',
    'ODDS_ADD',
    'KAI_CARDS',
    'SHOW_CARDS',
    'RESULT_WIN',
    'RESULT_LOSE',
    'APPLAUSE',
    'SPECIAL_CARD',
    'CALL_BOMB',
    'ROCKET_BOMB',
    'PLANE_FLY',
    'CHECK',
    ...TABLE,
  ],
  korrinHundred: [
    'DEAL_CARD',
    'KORRIN_HUNDRED_BET_CLOCK1',
    'KORRIN_HUNDRED_BET_CLOCK2',
    'KORRIN_HUNDRED_SHOW_CARD',
    'KORRIN_SPECIAL_CARD_TYPE',
    ...HUNDRED,
  ],
  diceHundred: ['DICE_HUNDRED_HILO_SHAKE', 'TIME_LIMIT', ...HUNDRED],
  magic: ['KISS', 'ROSE', 'WATER', 'TOMATO', 'COCK', 'BEER', 'DABIAN', 'DAODAN', 'GIFTMAGIC', 'SNOWBALLMAGIC'],
  slot: ['SLOT_START', 'SLOT_AUTO_BET', 'LUDRA_SLOT_LOOP', 'SLOT_END', 'SLOT_WIN'],
  timedAward: ['SLOT_LOOP', 'SLOT_END'],
  roulette: ['ROULETTE'],
  draw: ['LUDRA_PLAY_DRAW_LOOP'],
  prayer: ['HAJRA_TEST', 'HAJRA_TEST2'],
  snowFair: ['CHRISTMAS', 'CHRISTMASTHROW', 'CHRISTMASGET', 'CHRISTMASREADYGO', 'CHRISTMASCLOCK', 'CHRISTMASWIN'],
};
