/*
 * Builds the panel that explains the Korrin hands, turning each entry of the list into a name, a
 * meaning and four small example tiles.
 */
import { g } from '../../core/context';
import type { SlidePanel } from '../../kit';
import { handListPanel } from '../../table/betting/handListPanel';
import { dominoCard } from '../../table/cards/DominoCard';

/** Every hand that has a name with an example, the best first. */
const HANDS = [
  { key: 'sixDevil', tiles: [0x06, 0x15, 0x24, 0x33] },
  { key: 'twinCards', tiles: [0x00, 0x11, 0x22, 0x33] },
  { key: 'smallCards', tiles: [0x00, 0x01, 0x02, 0x03] },
  { key: 'bigCards', tiles: [0x46, 0x55, 0x56, 0x66] },
  { key: 'double', tiles: [0x03, 0x06, 0x11, 0x25] },
  { key: 'kartuBiasa', tiles: [0x01, 0x26, 0x04, 0x12] },
] as const;

/**
 * A key leads to two language entries, `double` to `korrinCardType.double` and
 * `korrinCardType.doubleDesc`, so a new hand needs both.
 */
export const korrinCardTypeHelpPanel = (): SlidePanel =>
  handListPanel(
    HANDS.map(({ key, tiles }) => ({
      name: g.lang.getContent(`korrinCardType.${key}`),
      meaning: g.lang.getContent(`korrinCardType.${key}Desc`),
      cards: tiles.map((tile) => dominoCard(tile, { scale: 0.6 }).node),
    })),
  );
