import {
  activityCenter,
  actPlayDraw,
  IslamNewYear,
  lesserBairam,
  pointPlay,
  roulette,
  signin,
  snowFair,
  task,
  timeAwardBox,
} from './activities';
import { common, gmCmd, lobby, login, updateTips } from './common';
import { cardType, diceHundred, korrin, korrin_hundred, korrinCardType, slot } from './games';
import { help, noviceGuide } from './help';
import { bankrupt, exchangeShop, fada, fadaLottery, luckyFada, novice_pack, redeem, shop } from './payments';
import { magic, plimsy, room, table, tableList } from './rooms';
import { coffer, feedback, friend, invitation, invite, mail, profile, profit, rank, setting, world } from './social';

/**
 * Every text the app shows, by section and entry. An entry's members end in the language: "_id" is Indonesian and
 * shown, "_chs" is Chinese and helps those of us who read no Indonesian.
 */
export const Language = {
  distribution: '_id',
  common,
  login,
  actPlayDraw,
  lobby,
  noviceGuide,
  feedback,
  invite,
  invitation,
  IslamNewYear,
  profile,
  novice_pack,
  table,
  plimsy,
  korrin,
  cardType,
  korrinCardType,
  room,
  mail,
  signin,
  tableList,
  friend,
  activityCenter,
  profit,
  bankrupt,
  task,
  magic,
  setting,
  help,
  world,
  coffer,
  rank,
  slot,
  redeem,
  roulette,
  fada,
  luckyFada,
  fadaLottery,
  shop,
  updateTips,
  pointPlay,
  exchangeShop,
  korrin_hundred,
  diceHundred,
  gmCmd,
  timeAwardBox,
  lesserBairam,
  snowFair,
} as const;
