/*
 * Draws playing cards as SVG text around (0, 0). Front and back start from the same blank paper; a
 * front then gets its corner and either a big suit or a court person, who is put together from a
 * figure, a hat and a gate. Suits and courts are handed to sym under an id that names each value
 * their drawing depends on, so a new parameter of such a drawing belongs in its id as well.
 */
import { frangipani, kawung } from './ornaments';
import { type Person, person } from './person';
import { at, box, sym } from './svg';
import { title } from './text';

export type Suit = 'heart' | 'diamond' | 'spade' | 'club';
export type Court = 'J' | 'Q' | 'K';

/** In a box of 100 x 100. */
const SHAPES: Record<Suit, string> = {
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
const isRed = (suit: Suit) => suit === 'heart' || suit === 'diamond';
/**
 * The same split into red and dark suits also chooses the clothes of the court cards.
 */
const inkOf = (suit: Suit) => (isRed(suit) ? '#D8232F' : '#2A1B47');

/**
 * The shape's box of 100 is moved by -50 to centre it, and the size becomes a scale: 20 gives 0.2.
 * As the size stays outside the drawing, the id needs the suit alone.
 */
export const suitSign = (suit: Suit, size: number): string =>
  sym(
    `sym-${suit}`,
    () => `<path transform="translate(-50 -50)" d="${SHAPES[suit]}" fill="${inkOf(suit)}"/>`,
    size / 100,
  );

/** The rank of the card's corner, around its own middle. */
export const rankSign = (rank: string, suit: Suit): string =>
  rank === '10'
    ? title(rank, 3.5, 0, 33, { fill: inkOf(suit), spacing: -2 })
    : title(rank, 0, 0, 37, { fill: inkOf(suit) });

/** Light round a card of the winning hand. */
export const cardHalo = (): string =>
  box(100, 132, 18, 'fill="#FFB02E" opacity=".4"') +
  box(93, 125, 14.5, 'fill="#FFC23A"') +
  box(89, 121, 12.5, 'fill="#FFF3B0"');

/** The paper, 84 x 116, and its shadow. */
export const blankCard = (): string =>
  box(86, 117, 10, 'fill="#0E0416" opacity=".4"', 0, 4) +
  box(84, 116, 10, 'fill="#B79B86"') +
  box(82.6, 113.6, 9.3, 'fill="url(#cardface)"', 0, -0.5);

/**
 * Each frame is raised by 0.5 like the paper's face, so the margins stay even above and below. The
 * pattern is faded in a group of its own, which leaves lacquer and brass at full strength.
 */
export const cardBack = (): string =>
  blankCard() +
  box(75, 106, 7, 'fill="url(#lacquer)"', 0, -0.5) +
  `<g opacity=".34">${box(73, 104, 6, 'fill="url(#kawung-s)"', 0, -0.5)}</g>` +
  box(67, 98, 5, 'fill="none" stroke="url(#brass)" stroke-width="2.2"', 0, -0.5) +
  '<circle r="21" fill="#43103A"/><circle r="19.5" fill="none" stroke="url(#brass)" stroke-width="2.4"/>' +
  kawung(15, '#FFD470');

/** Three cards as a hand holds them. */
export const cardFan = (): string =>
  at(-8, 1, card('K', 'heart'), 0.25, -24) +
  at(0, -2, card('A', 'spade'), 0.25, -2) +
  at(8, 1, card('Q', 'diamond'), 0.25, 20);

/**
 * Looks for the text within 'JQK', so it relies on being given one whole rank: 'A' and '10' are
 * not in it, but 'QK' would be.
 */
const isCourt = (rank: string): rank is Court => 'JQK'.includes(rank);

/** A card with its rank and small suit at the left and the big suit or a person at the lower right. */
export const card = (rank: string, suit: Suit): string =>
  blankCard() +
  at(-25, -37, rankSign(rank, suit)) +
  at(-25, -10, suitSign(suit, 20)) +
  (isCourt(rank) ? at(11, 11, court(rank, suit)) : at(13, 21, suitSign(suit, 54)));

/**
 * Only what differs by rank; the cloth depends on the suit and is added in `court`.
 */
const PEOPLE: Record<Court, Person> = {
  J: { skin: 'a' },
  Q: { skin: 'a', hair: 'long', fem: true },
  K: { skin: 'b', beard: 'moustache' },
};
const GOLD = 'fill="url(#brass)" stroke="#7A3F10" stroke-width="1.6" stroke-linejoin="round"';

/** A flat Javanese cap, a crown of flowers, a king's crown. */
const HATS: Record<Court, (cloth: string) => string> = {
  // The gold band repeats the cap's lower edge and is drawn over it; the feather comes last and
  // covers both.
  J: (cloth) =>
    `<path d="M-25 -14Q-28 -34 -6 -38Q20 -42 26 -14Q0 -25 -25 -14Z" fill="${cloth}"/>` +
    `<path d="M-25 -14Q-25 -19 -24 -22Q0 -32 25 -21L26 -14Q0 -25 -25 -14Z" ${GOLD}/>` +
    '<path d="M18 -33C20 -52 33 -56 37 -49C38 -39 28 -30 20 -27Z" fill="#3BA0F0" stroke="#194CA0" ' +
    'stroke-width="1.4"/>',
  // Takes no cloth, so the queen's crown is the same in all suits; her suit shows in the dress.
  Q: () =>
    `<path d="M-24 -18Q-27 -30 -16 -32Q-8 -42 0 -46Q8 -42 16 -32Q27 -30 24 -18Q0 -28 -24 -18Z" ${GOLD}/>` +
    at(-16, -27, frangipani(8)) +
    at(16, -27, frangipani(8)) +
    at(0, -33, frangipani(11)),
  // The points of the crown at -29, 0 and 29 carry the jewels, so moving a point means moving its
  // circle too.
  K: () =>
    `<path d="M-25 -16L-29 -40L-15 -30L0 -54L15 -30L29 -40L25 -16Q0 -25 -25 -16Z" ${GOLD}/>` +
    '<circle cy="-55" r="4" fill="#E8384A"/><circle cx="-29" cy="-41" r="3.4" fill="#3BA0F0"/>' +
    '<circle cx="29" cy="-41" r="3.4" fill="#3BA0F0"/><path d="M0 -39L5 -31L0 -24L-5 -31Z" fill="#E8384A"/>',
};
/**
 * 50 wide and 83 high, from -42 to 41. It serves as clip, as ground and as outline, which
 * therefore fit each other exactly.
 */
const GATE = 'M-25 41V-14Q-25 -34 0 -42Q25 -34 25 -14V41Z';

/** The person of a court card, standing in a gate. */
export const court = (rank: Court, suit: Suit): string =>
  sym(`sym-court-${rank}-${suit}`, () => {
    // In this order: the ground behind the person, the clothes together with the gate's line, and
    // the hat.
    const [ground, cloth, cap] = isRed(suit) ? ['#FFE0CF', '#D8232F', '#7A1B2E'] : ['#DCD8F8', '#3A2A78', '#2A1B47'];
    // The hat follows the person to lie over the hair. Both are drawn to the same measure and are
    // scaled together afterwards, so a hat must fit the head at full size.
    const someone = person({ ...PEOPLE[rank], cloth, bgOff: true }) + HATS[rank](cap);
    // The outline comes after the clipped person and covers the cut edge; the disc with the suit
    // stays outside the clip because it juts out over the gate. The id "gate" is the same in each
    // court drawing, which works as long as they share one path: a gate of another shape would
    // need an id of its own.
    return (
      `<clipPath id="gate"><path d="${GATE}"/></clipPath><path d="${GATE}" fill="${ground}"/>` +
      `<g clip-path="url(#gate)">${at(0, 6, someone, 0.78)}</g>` +
      `<path d="${GATE}" fill="none" stroke="${cloth}" stroke-width="2"/>` +
      at(15, 33, `<circle r="10.5" fill="#fff" stroke="${cloth}" stroke-width="1.6"/>${at(0, 0.5, suitSign(suit, 13))}`)
    );
  });
