import { card, drum, kettle, wood } from '../voices';
import { CLICK, cards, EVENT, MOVE, type Recipes, TICK } from './phrases';

/** Playing cards. */
export const playingCards: Recipes = {
  DEAL_POKER: [
    'vx_deal_poker',
    CLICK,
    'a card sails over the felt and stops',
    () => [[0, card(0.17, { snap: 0.45, from: 1800, to: 4600 })]],
    { room: 0.05 },
  ],
  FLIP: [
    'pz_table_flip',
    CLICK,
    'a card turned with two fingers',
    () => [
      [0, card(0.06, { snap: 0.9 }), 0.7],
      [0.07, card(0.05, { snap: 0.7, from: 1400 }), 0.9],
    ],
    { room: 0.05, last: 0.17 },
  ],
  SLIDE: [
    'pz_table_slide',
    CLICK,
    'a card pushed aside',
    () => [[0, card(0.22, { snap: 0.15, from: 2600, to: 1700 })]],
    { room: 0.05, last: 0.26 },
  ],
  SHOW_HAND: [
    'pz_table_showhand',
    MOVE,
    'the hand laid open, with pride',
    () => [...cards(3, 0.045), [0.13, drum(210, { ring: 0.1, slap: 0.5 }), 0.5]],
    { last: 0.35 },
  ],
  FOLD: [
    'pz_table_fold',
    CLICK,
    'cards pushed away, a small sigh of paper',
    () => [
      [0, card(0.16, { snap: 0.3, from: 3000, to: 1500 })],
      [0.08, card(0.18, { snap: 0.2, from: 2400, to: 1200 }), 0.7],
    ],
    { room: 0.06, last: 0.32 },
  ],
  CLICK_POKER: [
    'vindle/vx_click_poker',
    TICK,
    'a card lifted out of the hand',
    () => [
      [0, card(0.03, { snap: 1, from: 3000 })],
      [0.02, wood(980, { ring: 0.03 }), 0.3],
    ],
    { room: 0.02, last: 0.08 },
  ],
  SHOW_CARDS: [
    'vindle/vx_show_cards',
    MOVE,
    'five cards spread into a fan',
    () => [...cards(6, 0.07), [0.46, drum(230, { ring: 0.08, slap: 0.4 }), 0.35]],
    { last: 0.62 },
  ],
  COLLECT_POKER: [
    'vindle/vx_table_collect_poker',
    MOVE,
    'loose cards swept together and squared',
    () => [...cards(7, 0.035, 0, 0.5), [0.27, card(0.05, { snap: 1 }), 0.8], [0.36, card(0.04, { snap: 1 }), 0.9]],
    { last: 0.48 },
  ],
  DISCARD_POKER: [
    'vindle/vx_table_discard',
    MOVE,
    'a card put down firmly',
    () => [
      [0, card(0.07, { snap: 1 })],
      [0.056, drum(200, { ring: 0.09, slap: 0.4 }), 0.6],
    ],
    { last: 0.2 },
  ],
  KAI_CARDS: [
    'vindle/vx_kai_pai',
    EVENT,
    '"open!": the hand slapped down, two kettles',
    () => [
      [0, card(0.08, { snap: 1 }), 0.9],
      [0.065, drum(150, { ring: 0.2, slap: 0.8 }), 0.9],
      [0.12, kettle(5), 0.7],
      [0.26, kettle(7), 0.8],
    ],
    { last: 1 },
  ],
};
