/*
 * Draws the pictures of the activity center as SVG text, anew for each call. A name picks a
 * function from a table; that function puts lettering, cards and ornaments over a background, with
 * the origin in the middle of the picture, and the result is enlarged and wrapped in a document.
 * Stage goals, chips, points and the top-up offer are read from the content lists when the drawing
 * is made, so those words follow the data.
 */
import { ribbon } from '../../src/resources/art/lib/controls';
import { DEALER_ARMS, DEALER_HANDS, dealerBody, dealerHead, kissHearts } from '../../src/resources/art/lib/dealer';
import { svgDocument } from '../../src/resources/art/lib/document';
import { tile } from '../../src/resources/art/lib/dominoes';
import { feastMeadow, grilledFish, prayerNight, satay } from '../../src/resources/art/lib/feasts';
import { icon } from '../../src/resources/art/lib/icons';
import { lobbyIcons } from '../../src/resources/art/lib/lobbyIcons';
import { rays, spark } from '../../src/resources/art/lib/ornaments';
import { pile } from '../../src/resources/art/lib/piles';
import { snowMarket } from '../../src/resources/art/lib/snow';
import { at, box, rect } from '../../src/resources/art/lib/svg';
import { formatBigInt } from '../../src/shared/amounts';
import { pileSize } from '../../src/shared/chipPile';
import { PLAY_STAGES } from './activities';
import { INVITATION_STAGES } from './invitations';
import { lettering } from './lettering';
import { POINTS } from './pointPlay';
import { SHELVES } from './topUps';

/** Of the paper in the activity center. */
const PAGE = { width: 618, height: 466 };
const BANNER = { width: 618, height: 118 };
/**
 * Two cards of 256 stand at -140 and 140, so they reach from -268 to 268 and leave 12 free on
 * either side.
 */
const TABLE = { width: 560, height: 190 };
/**
 * A page shrinks the scene to 0.74, which makes 1386 about 1026 wide; that is more than the 618 of
 * the paper, and the clip cuts off the rest.
 */
const SCENE_WIDTH = 1386;
/**
 * Names that are missing here get PAGE. A drawing that passes its own size to scene() needs the
 * same size here, as weekly-tasks does with BANNER, or its background and its document differ.
 */
const SIZES: Record<string, typeof PAGE> = { 'weekly-tasks': BANNER, 'point-play-help': TABLE };

/** Cheaper packs come without the bonus. */
const cheapest = SHELVES[0]!.products.findLast(({ more }) => more > 0)!;

/** Pixels for each unit of the app, for sharp screens. */
const DENSITY = 2;

const PANDAN = '#0B8F74';
const TURMERIC = '#EF8A1B';
const DARK = '#2A0622';
/**
 * The fill names a paint by its id, so these words show properly only in a document that defines
 * gold-text.
 */
const GOLD = { fill: 'url(#gold-text)', stroke: DARK, width: 9 };
const LIGHT = { fill: '#FFF3DA', stroke: DARK, width: 4 };

/**
 * Here and in the two helpers below, x is the middle of the words, not their left edge, so lines
 * that share an x stand centred under each other.
 */
const big = (words: string, x: number, y: number, size = 50) => lettering(words, x, y, { ...GOLD, size });
const small = (words: string, x: number, y: number, size = 20) => lettering(words, x, y, { ...LIGHT, size });
/**
 * The ribbon doesn't grow with its words: callers choose the width, 190 for "Setiap hari" and 330
 * for the longer line about friends.
 */
const band = (words: string, x: number, y: number, width: number) =>
  at(x, y, ribbon(width, 42, 'red')) + lettering(words, x, y, { fill: '#fff', stroke: '#570A28', width: 5, size: 26 });

/** The night over the market with light behind whoever stands there. */
function scene(lightX: number, lightY: number, body: string, { width, height } = PAGE): string {
  // Fills the whole picture with one look. SVG paints in the order of the text, so the sky comes
  // first, then the light, the faint pattern and at last the body. Both scene() and page() call
  // their clip "edge"; a drawing uses one of them, once, which keeps that id unique.
  const all = (look: string) => box(width, height, 0, look);
  return (
    `<clipPath id="edge">${box(width, height, 13)}</clipPath><g clip-path="url(#edge)">${all('fill="url(#sky)"')}` +
    at(
      lightX,
      lightY,
      `${rays(620, 18, 0.6, 'url(#ray-fade)')}<circle r="270" fill="url(#glow-lantern)" opacity=".8"/>`,
    ) +
    `<g opacity=".07">${all('fill="url(#kawung)"')}</g>${body}</g>`
  );
}

/** A page cut out of an event's own scene. */
const page = (draw: (width: number) => string, body: string): string =>
  `<clipPath id="edge">${box(PAGE.width, PAGE.height, 13)}</clipPath>` +
  `<g clip-path="url(#edge)">${at(0, 0, draw(SCENE_WIDTH), 0.74)}${body}</g>`;

/**
 * Made for PAGE alone: it starts at -309, half of 618, and ends at 60 + 173 = 233, half of 466. It
 * covers what was drawn before it, so in dealer() it comes after her and outside her shifted
 * group.
 */
const shadeBelow = rect(-309, 60, 618, 173, 0, 'fill="url(#shade-up)"');

/** She blows a kiss to whoever looks. */
const dealer = (x: number, y: number): string =>
  at(
    x,
    y,
    dealerBody(PANDAN, TURMERIC) +
      at(0, 3, dealerHead('kiss')) +
      DEALER_ARMS.rightResting(PANDAN) +
      DEALER_HANDS.rightResting() +
      DEALER_ARMS.leftKissing(PANDAN) +
      DEALER_HANDS.kissing() +
      kissHearts(),
    2,
  ) + shadeBelow;

/** The app marks what has been reached on these. */
const stageCard = (goal: string, chips: number, i: number): string =>
  at(
    -230 + i * 122,
    2,
    box(114, 142, 18, `fill="${DARK}" opacity=".5"`, 0, 4) +
      box(112, 140, 18, 'fill="url(#brass)"') +
      box(104, 132, 15, 'fill="url(#paper)"') +
      at(0, 9, pile(pileSize(chips), 0.8)) +
      lettering(goal, 0, -50, { size: 22, fill: '#8E1F45' }) +
      lettering(formatBigInt(chips), 0, 50, { size: 27, fill: '#B8480B' }),
  );

/** A way to earn points, and how many it brings. */
const pointCard = (deed: string, points: number, picture: string, i: number): string =>
  at(
    -140 + i * 280,
    0,
    box(256, 170, 18, 'fill="url(#brass)"') +
      box(248, 162, 15, 'fill="url(#paper)"') +
      at(0, -14, picture) +
      lettering(deed, 0, -62, { size: 23, fill: '#8E1F45' }) +
      lettering(`+${points} poin`, 0, 56, { size: 30, fill: '#B8480B' }),
  );

/**
 * Functions rather than finished strings, so nothing is drawn until somebody asks. Stage cards
 * stand 122 apart, three of them at -230, -108 and 14; a fourth would land at 136, close to the
 * dealer at 212. The six hands on the prayer picture are plain text and have to be changed
 * together with PRAYERS.
 */
const DRAWINGS: Record<string, () => string> = {
  'play-stages': () =>
    scene(
      200,
      -20,
      dealer(212, -68) +
        big('Main, Dapat Chip!', -108, -180, 44) +
        band('Setiap hari', -108, -122, 190) +
        PLAY_STAGES.map(({ hands, reward }, i) => stageCard(`${hands} set`, reward.chips, i)).join(''),
    ),
  'invite-friends': () =>
    scene(
      200,
      -20,
      dealer(212, -68) +
        big('Ajak Teman!', -108, -180, 44) +
        band('Makin ramai, makin seru', -108, -122, 330) +
        INVITATION_STAGES.map(({ friends, reward }, i) => stageCard(`${friends} teman`, reward.chips, i)).join(''),
    ),
  'prayer-draw': () =>
    page(
      (width) => prayerNight(width, 182, -100),
      big('Malam Berkah', 0, -186, 52) + small('Main 6 set, dapat 1 kesempatan', 0, -138, 22),
    ),
  'holiday-props': () =>
    page(
      feastMeadow,
      big('Semarak Lebaran', 0, -186, 50) +
        small('Kumpulkan di meja, tukar dengan hadiah', 0, -138, 21) +
        at(-170, 30, satay(), 1.9) +
        at(0, 30, grilledFish(), 1.9) +
        at(170, 30, lobbyIcons.feast(), 1.9),
    ),
  'snow-fair': () =>
    page(snowMarket, big('Pasar Salju', 0, -186, 50) + small('Lempar bola salju, buka kotak hadiah', 0, -138, 21)),
  'play-and-draw': () => scene(0, -20, shadeBelow + big('Main & Putar', 0, -190, 42)),
  'play-boxes': () => scene(0, -10, shadeBelow + big('Peti Harta', 0, -194, 42)),
  'top-up': () =>
    scene(
      190,
      20,
      at(196, 70, pile(5, 2.6)) +
        at(92, 150, pile(4, 1.5)) +
        spark(110, -90, 16) +
        spark(268, -70, 11) +
        spark(40, 60, 9) +
        shadeBelow +
        big('Bonus', -112, -150, 62) +
        big('Top Up', -112, -84, 62) +
        band(`+${SHELVES[0]!.more}% chip`, -112, -14, 200) +
        small(`Transfer bank, mulai ${cheapest.currency} ${formatBigInt(cheapest.price)}`, -112, 38, 22),
    ),
  'point-play': () =>
    scene(
      0,
      -180,
      at(-216, -186, icon('rank', 1.3)) + at(216, -186, icon('rank', 1.3)) + big('Raja Poin', 0, -196, 46) + shadeBelow,
    ),
  'point-play-help': () =>
    pointCard('Main 1 set', POINTS.hand, at(-14, 0, tile(5, 3), 0.5, -12) + at(16, 0, tile(6, 6), 0.5, 10), 0) +
    pointCard('Menang', POINTS.win, icon('rank', 0.9), 1),
  'weekly-tasks': () =>
    scene(
      230,
      0,
      at(-250, 4, icon('rank', 1.35)) +
        at(212, 6, tile(5, 3), 0.66, -14) +
        at(252, 2, tile(6, 6), 0.66, 10) +
        big('Tugas Mingguan', -20, -20, 42) +
        small('Makin banyak main, makin besar bonusnya', -16, 28, 17),
      BANNER,
    ),
};

/**
 * Gives undefined for a name without a drawing, which findContent() passes on as no reply.
 */
export function drawActivity(name: string): string | undefined {
  // The name comes out of a requested path. A plain lookup would also find what objects inherit,
  // such as "constructor", and call it as a drawing.
  if (!Object.hasOwn(DRAWINGS, name)) return undefined;
  const { width, height } = SIZES[name] ?? PAGE;
  // Document and drawing grow by the same factor, so coordinates above stay in units of the app: a
  // page of 618 by 466 becomes 1236 by 932 pixels.
  return svgDocument(width * DENSITY, height * DENSITY, at(0, 0, DRAWINGS[name]!(), DENSITY));
}
