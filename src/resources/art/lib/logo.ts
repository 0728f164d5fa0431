/*
 * Builds an edition's logo from layers: the hand of tiles or cards at the back, the framed plate,
 * the name, the ribbon with the kind, and flowers and sparks in front. Callers choose the hand by
 * passing logoCards(...) or leave it out and get tiles.
 */
import { card, type Suit } from './cards';
import { ribbon } from './controls';
import { tile } from './dominoes';
import { frangipani, spark } from './ornaments';
import { at, box } from './svg';
import { measure, title } from './text';

/** What looks out behind an edition's name: tiles or cards, as it is played there. */
const logoTiles = (): string =>
  at(-104, -62, tile(5, 5), 0.84, -20) + at(104, -60, tile(3, 6), 0.84, 19) + at(0, -80, tile(6, 6, true), 0.92);

export const logoCards = (...cards: readonly [rank: string, suit: Suit][]): string =>
  cards
    .map(([rank, suit], i) => {
      // Counted from the middle of the hand: three cards get -1, 0 and 1, two get -0.5 and 0.5.
      const place = i - (cards.length - 1) / 2;
      // Makes a fan: with three cards the outer ones stand 54 aside, 4.5 lower and turned by 9
      // degrees.
      return at(place * 54, -88 + 4.5 * place ** 2, card(rank, suit), 0.94, place * 9);
    })
    .join('');

/** An edition's logo: 380 wide, from 145 above its middle to 100 below. */
export function logo(name: string, kind: string, hand = logoTiles()): string {
  const [w, h] = [330, 124];
  // Fits the name into 268: one that measures 536 at size 104 gets 52, while a short one stays at
  // 104.
  const size = Math.min(104, (104 * 268) / measure(name, 104));
  return (
    hand +
    box(w, h, 40, 'fill="#16051F" opacity=".5"', 0, 12) +
    box(w + 4, h + 4, 42, 'fill="#2A0622"', 0, 4) +
    box(w, h, 40, 'fill="#9C5217"', 0, 6) +
    box(w, h, 40, 'fill="url(#brass)"') +
    box(w - 14, h - 14, 33, 'fill="#2A0622"') +
    box(w - 17, h - 17, 31.5, 'fill="url(#lacquer)"') +
    `<g opacity=".16">${box(w - 17, h - 17, 31.5, 'fill="url(#kawung)"')}</g>` +
    box(w - 21, h - 21, 30, 'fill="none" stroke="url(#rim)" stroke-width="2.5"') +
    title(name, 0, -6, size, { fill: 'url(#gold-text)', stroke: '#2A0622', sw: 13 }) +
    at(0, 62, ribbon(176, 40, 'red') + title(kind, 0, 0, 29, { fill: '#fff', stroke: '#570A28', sw: 4, drop: 1 })) +
    at(-148, 48, frangipani(19)) +
    at(-126, 62, frangipani(12)) +
    spark(-134, -44, 12) +
    spark(142, -30, 9) +
    spark(120, 34, 6)
  );
}

export const faceIcon = `<circle r="19" fill="url(#ivory)"/>${title('f', 0, 0, 34, { fill: '#2272D2' })}`;

export const guestIcon =
  '<circle r="19" fill="url(#ivory)"/><circle cy="-4.5" r="6.4" fill="#D86A10"/>' +
  '<path d="M-11 11.5Q-11 3 0 3Q11 3 11 11.5Q6 15 0 15Q-6 15 -11 11.5Z" fill="#D86A10"/>';
