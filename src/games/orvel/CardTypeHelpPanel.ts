/*
 * Builds the panel that explains the poker hands, turning each row of a fixed table into a name, a
 * meaning and five small example cards. The panel receives the rows in the order of the table, so
 * moving a row changes the ranking a player reads.
 */
import { g } from '../../core/context';
import type { SlidePanel } from '../../kit';
import { handListPanel } from '../../table/betting/handListPanel';
import { openPoker } from '../../table/cards/Poker';

/** Every hand with its texts' keys and an example, the best first. */
const HANDS = [
  ['cardTypeThreeOfAkind', 'cardTypeThreeOfAkindDesc', [0x4e, 0x4d, 0x4c, 0x4b, 0x4a]],
  ['cardTypeStraightFlushS', 'cardTypeStraightFlushDesc', [0x29, 0x28, 0x27, 0x26, 0x25]],
  ['cardTypeFourAndOne', 'cardTypeFourAndOneDesc', [0x4e, 0x3e, 0x2e, 0x1e, 0x1d]],
  ['cardTypeCalabash', 'cardTypeCalabashDesc', [0x4d, 0x2d, 0x1d, 0x4e, 0x2e]],
  ['cardTypeFlush', 'cardTypeFlushDesc', [0x1c, 0x18, 0x17, 0x14, 0x12]],
  ['cardTypeStraight', 'cardTypeStraightDesc', [0x27, 0x46, 0x15, 0x34, 0x43]],
  ['cardTypeTongPlimsy', 'cardTypeTongPlimsyDesc', [0x4b, 0x2b, 0x1b, 0x1c, 0x17]],
  ['cardTypeTwoPairs', 'cardTypeTwoPairsDesc', [0x3e, 0x1e, 0x4c, 0x2c, 0x28]],
  ['cardTypeTwain', 'cardTypeTwainDesc', [0x4d, 0x2d, 0x1c, 0x48, 0x17]],
  ['cardTypeTaem', 'cardTypeTaemDesc', [0x1e, 0x4c, 0x1b, 0x29, 0x12]],
] as const;

/**
 * Texts are looked up at each call, not when the module loads. The rows' `as const` keeps them
 * tuples; without it `cards` would share one type with the keys and `cards.map` would not compile.
 */
export const cardTypeHelpPanel = (): SlidePanel =>
  handListPanel(
    HANDS.map(([name, meaning, cards]) => ({
      name: g.lang.getContent(`table.${name}`),
      meaning: g.lang.getContent(`table.${meaning}`),
      cards: cards.map((card) => openPoker(card, { scale: 0.33 }).node),
    })),
  );
