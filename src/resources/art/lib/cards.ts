import { frangipani, kawung } from './ornaments';
import { type Person, person } from './person';
import { at, box, sym } from './svg';
import { title } from './text';

export type Suit = 'heart' | 'diamond' | 'spade' | 'club';
export const SUIT: Record<Suit, string> = {
  heart: 'M50 90C20 66 5 49 5 30C5 16 16 7 28 7C39 7 47 13 50 23C53 13 61 7 72 7C84 7 95 16 95 30C95 49 80 66 50 90Z',
  diamond: 'M50 3C60 21 74 37 91 50C74 63 60 79 50 97C40 79 26 63 9 50C26 37 40 21 50 3Z',
  spade:
    'M50 4C56 23 93 41 93 64C93 78 83 86 72 86C64 86 58 82 54.5 76C55.5 85 59 91 67 96H33C41 91 44.5 85 45.5 ' +
    '76C42 82 36 86 28 86C17 86 7 78 7 64C7 41 44 23 50 4Z',
  club:
    'M50 5C62 5 72 14 72 26C72 33 69 38 65 42C69 40 73 39 77 39C88 39 96 48 96 59C96 70 87 79 76 79C66 79 59 ' +
    '74 54.5 67C55 80 59 90 67 96H33C41 90 45 80 45.5 67C41 74 34 79 24 79C13 79 4 70 4 59C4 48 12 39 23 ' +
    '39C27 39 31 40 35 42C31 38 28 33 28 26C28 14 38 5 50 5Z',
};
export const suit = (k: Suit, size: number): string =>
  sym(
    `sym-${k}`,
    () =>
      `<path transform="translate(-50 -50)" d="${SUIT[k]}" fill="` +
      `${k === 'heart' || k === 'diamond' ? '#D8232F' : '#2A1B47'}"/>`,
    size / 100,
  );
/** Light round a card of the winning hand. */
export const cardHalo = (): string =>
  box(100, 132, 18, 'fill="#FFB02E" opacity=".4"') +
  box(93, 125, 14.5, 'fill="#FFC23A"') +
  box(89, 121, 12.5, 'fill="#FFF3B0"');
const inkOf = (k: Suit) => (k === 'heart' || k === 'diamond' ? '#D8232F' : '#2A1B47');
/** The rank in the card's corner, around (0, 0). */
export const rankText = (rank: string, k: Suit): string =>
  title(rank, rank === '10' ? 3.5 : 0, 0, rank === '10' ? 33 : 37, { fill: inkOf(k), ls: rank === '10' ? -2 : 0 });
/** A card without anything on it. */
export const blankCard = (): string => card('', 'spade', { blank: true });
export function card(rank: string, k: Suit, { lit = false, cover = 0, back = false, blank = false } = {}): string {
  const W = 84,
    H = 116,
    r = 10;
  let s = '';
  if (lit) s += cardHalo();
  else s += box(W + 2, H + 1, r, 'fill="#0E0416" opacity=".4"', 0, 4);
  s += sym(
    'sym-card',
    () => box(W, H, r, 'fill="#B79B86"') + box(W - 1.4, H - 2.4, r - 0.7, 'fill="url(#cardface)"', 0, -0.5),
  );
  if (back)
    return `<g>${s}${sym(
      'sym-card-back',
      () =>
        box(W - 9, H - 10, r - 3, 'fill="url(#lacquer)"', 0, -0.5) +
        `<g opacity=".34">${box(W - 11, H - 12, r - 4, 'fill="url(#kawung-s)"', 0, -0.5)}</g>` +
        box(W - 17, H - 18, r - 5, 'fill="none" stroke="url(#brass)" stroke-width="2.2"', 0, -0.5) +
        '<circle r="21" fill="#43103A"/><circle r="19.5" fill="none" stroke="url(#brass)" stroke-width="2.4"/>' +
        kawung(15, '#FFD470'),
    )}</g>`;
  if (blank) return s;
  s += at(-25, -37, rankText(rank, k)) + at(-25, -10, suit(k, 20));
  if (rank && 'JQK'.includes(rank))
    s += at(
      11,
      11,
      sym(`sym-court-${rank}-${k}`, () => court(rank as Court, k)),
    );
  else s += at(13, 21, suit(k, 54));
  if (cover) s += box(W, H, r, `fill="#2A0A33" opacity="${cover}"`);
  return `<g>${s}</g>`;
}
// court cards show a person in a gate: K with makuta, Q with flower crown, J with blangkon
export type Court = 'J' | 'Q' | 'K';
const COURT: Record<Court, Person> = {
  J: { skin: 'a' },
  Q: { skin: 'a', hair: 'long', fem: true },
  K: { skin: 'b', beard: 'moustache' },
};
export function court(k: Court, su: Suit): string {
  const red = su === 'heart' || su === 'diamond',
    c = red ? '#D8232F' : '#3A2A78',
    g = 'fill="url(#brass)" stroke="#7A3F10" stroke-width="1.6" stroke-linejoin="round"',
    id = `ct${k}${su[0]}`;
  const p = COURT[k];
  const hat = {
    K:
      `<path d="M-25 -16L-29 -40L-15 -30L0 -54L15 -30L29 -40L25 -16Q0 -25 -25 -16Z" ${g}/>` +
      '<circle cy="-55" r="4" fill="#E8384A"/><circle cx="-29" cy="-41" r="3.4" fill="#3BA0F0"/>' +
      '<circle cx="29" cy="-41" r="3.4" fill="#3BA0F0"/><path d="M0 -39L5 -31L0 -24L-5 -31Z" fill="#E8384A"/>',
    Q:
      `<path d="M-24 -18Q-27 -30 -16 -32Q-8 -42 0 -46Q8 -42 16 -32Q27 -30 24 -18Q0 -28 -24 -18Z" ${g}/>` +
      at(-16, -27, frangipani(8)) +
      at(16, -27, frangipani(8)) +
      at(0, -33, frangipani(11)),
    J:
      `<path d="M-25 -14Q-28 -34 -6 -38Q20 -42 26 -14Q0 -25 -25 -14Z" fill="${red ? '#7A1B2E' : '#2A1B47'}"/>` +
      `<path d="M-25 -14Q-25 -19 -24 -22Q0 -32 25 -21L26 -14Q0 -25 -25 -14Z" ${g}/>` +
      '<path d="M18 -33C20 -52 33 -56 37 -49C38 -39 28 -30 20 -27Z" fill="#3BA0F0" stroke="#194CA0" ' +
      'stroke-width="1.4"/>',
  }[k];
  return (
    `<g><clipPath id="${id}"><path d="M-25 41V-14Q-25 -34 0 -42Q25 -34 25 -14V41Z"/></clipPath>` +
    `<path d="M-25 41V-14Q-25 -34 0 -42Q25 -34 25 -14V41Z" fill="${red ? '#FFE0CF' : '#DCD8F8'}"/>` +
    `<g clip-path="url(#${id})">${at(0, 6, person({ ...p, cloth: c, bgOff: true }) + hat, 0.78)}</g>` +
    `<path d="M-25 41V-14Q-25 -34 0 -42Q25 -34 25 -14V41Z" fill="none" stroke="${c}" stroke-width="2"/>` +
    at(15, 33, `<circle r="10.5" fill="#fff" stroke="${c}" stroke-width="1.6"/>${at(0, 0.5, suit(su, 13))}`) +
    '</g>'
  );
}
