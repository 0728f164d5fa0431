import { chipsPicture, goodsPicture } from './content';
import { COMEBACK_PACK } from './topUps';

/** What a player is shown who is broke and has had all the help of the day. */
export const comebackOffer = {
  enableBankruptPaySet: 1,
  orderInfo: COMEBACK_PACK,
  paySetInfo: [
    { name: '15M Chip', icon: chipsPicture(COMEBACK_PACK.chips) },
    { name: '10 Emoji', icon: goodsPicture('magic') },
    { name: '2 Speaker', icon: goodsPicture('speaker') },
  ],
};
