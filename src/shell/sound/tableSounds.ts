import type { GameKey } from '../../core/games';
import type { SoundKey } from './Sound';

const BETTING: readonly SoundKey[] = [
  'SPEAK',
  'TIME_LIMIT',
  'BET',
  'CHECK',
  'FOLD',
  'COLLECT_POT',
  'MOVE_CHIP',
  'ORVEL_WIN',
];
const HUNDRED: readonly SoundKey[] = ['KORRIN_HUNDRED_BET_CHIP', 'KORRIN_HUNDRED_CHIP_MOVE'];

/** What is heard at a table from its first hand on; it is fetched before it is needed. */
export const tableSounds: Readonly<Record<GameKey, readonly SoundKey[]>> = {
  ludra: ['OPENING', 'DEAL_CARD', 'SPEAK', 'TIME_LIMIT', 'DISCARD', 'PASS_M', 'PASS_F', 'MOVE_CHIP', 'NORMAL_END'],
  korrin: ['DEAL_CARD', ...BETTING],
  orvel: ['DEAL_POKER', 'FLIP', ...BETTING],
  vindle: [
    'DEAL_POKER',
    'OPERATE_TURN',
    'TIME_LIMIT',
    'CLICK_POKER',
    'DISCARD_POKER',
    'CHANGE_CHIPS',
    'ODDS_ADD',
    'KAI_CARDS',
    'SHOW_CARDS',
  ],
  korrinHundred: [
    ...HUNDRED,
    'KORRIN_HUNDRED_BET_CLOCK1',
    'KORRIN_HUNDRED_BET_CLOCK2',
    'KORRIN_HUNDRED_SHOW_CARD',
    'KORRIN_HUNDRED_POT',
  ],
  diceHundred: [...HUNDRED, 'TIME_LIMIT', 'DICE_HUNDRED_HILO_SHAKE'],
};
