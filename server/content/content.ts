/*
 * Answers paths with catalogues or pictures, and builds many of the paths that other code hands
 * out. A path is looked up among the two JSON catalogues, which are made once at load, and then
 * tried as a numbered head, a payment mark and a picture of some kind; pictures are drawn anew for
 * each call. What fits nowhere gives undefined. Builders and patterns have to agree, because a
 * path is drawn only if a pattern accepts it.
 */
import { svgDocument } from '../../src/resources/art/lib/document';
import { emoji } from '../../src/resources/art/lib/emoji';
import EMOJI from '../../src/resources/art/lib/emoji.json';
import { phoneWithCredit } from '../../src/resources/art/lib/goods';
import { icon } from '../../src/resources/art/lib/icons';
import { star } from '../../src/resources/art/lib/ornaments';
import { PEOPLE, type PersonName } from '../../src/resources/art/lib/people';
import { person } from '../../src/resources/art/lib/person';
import { pile, pilePicture } from '../../src/resources/art/lib/piles';
import { at } from '../../src/resources/art/lib/svg';
import { md5 } from '../../src/shared/CrytoUtil';
import { LARGEST_PILE, pileSize } from '../../src/shared/chipPile';
import type { WebReply } from '../web/messages';
import { drawActivity } from './activityPictures';
import MORE_EMOJI from './emoji.json';
import { allGifts } from './gifts';
import { lettering } from './lettering';
import { PROPS } from './props';
import { drawTask } from './taskPictures';
import { TOP_UPS } from './topUps';

/**
 * Names hold small letters, digits and hyphens only, so a new picture whose name has a capital, a
 * dot or an underscore is never found.
 */
const PICTURE = /^images\/(gift|people|goods|prize|task|activity)\/([a-z\d-]+)\.svg$/;
/**
 * From 1 to 99 without a leading zero; drawGoods() checks the upper end against LARGEST_PILE.
 */
const CHIPS = /^chips-([1-9]\d?)$/;
/** Heads that the app knows by number. */
const NUMBERED_HEAD = /^rb\/female_india_new\/robot_female_(\d{1,4})\.jpg$/;
/** The marks of those who take the money. */
const PAYMENT = /^payment\/(\w+)\.png$/;
const MARKS: Record<string, Parameters<typeof icon>[0]> = {
  codapay_sms: 'quick',
  mimopay_telkomsel_airtime: 'quick',
  codapay_bank: 'safe',
  bluepay_permata: 'safe',
  codapay_alfamart: 'redeem',
  GooglePlay: 'bag',
  AppStore: 'bag',
  OppoPay: 'bag',
};
/** Lists cut them smaller; one window shows them large. */
const HEAD_SIZE = 512;
const GOODS_SIZE = 120;
const MARK_SIZE = 76;
const PRIZE_SIZE = 220;

/** What the packs of the top-up offers hold. */
const GOODS = {
  'phone-1': () => phoneWithCredit(1),
  'phone-2': () => phoneWithCredit(2),
  'phone-3': () => phoneWithCredit(3),
  magic: () => emoji('magic-wand', 86),
  speaker: () => emoji('megaphone', 86),
  experience: () => star(44),
};

/**
 * The order of PEOPLE decides which face belongs to a number, so adding or moving a woman there
 * can change the heads of numbered players.
 */
const WOMEN = (Object.keys(PEOPLE) as PersonName[]).filter((name) => PEOPLE[name].fem);

/**
 * Where both lists have a name, the one from MORE_EMOJI wins.
 */
const allEmoji: Record<string, string> = { ...EMOJI, ...MORE_EMOJI };

/**
 * Runs while the module loads, before giftPicture() is reached. That works because function
 * declarations are hoisted; as a const arrow it would throw here.
 */
const giftCatalogue = JSON.stringify({
  gift: allGifts().map(({ giftId, picture, name, chips, days }, order) => {
    // The order counts on across shelves: the first has nine gifts, 0 to 8, so the first of the
    // second shelf gets 9.
    return { giftId, chips, gem: 0, type: 1, icon: giftPicture(picture), desc: name, days, mark: 0, order };
  }),
  prop: PROPS.map(({ propId, picture, name, chips, count }, order) => {
    // The price is for the whole purchase: 20,000 chips buy all 10 magic emoji.
    return { propId, name, icon: giftPicture(picture), chips, gem: 0, count, describe: name, statue: 1, order };
  }),
});

const topUpCatalogue = JSON.stringify({ info: { chips: { chips: TOP_UPS } } });

/** Apps keep a catalogue until its name changes. */
const versioned = (name: string, content: string) => `${name}-${md5(content).slice(0, 8)}.json`;

export const GIFT_FILE = versioned('gifts', giftCatalogue);
export const TOP_UP_FILE = versioned('top-ups', topUpCatalogue);

/**
 * Only the current names are kept, so after a change of content the former file name finds
 * nothing.
 */
const catalogues = new Map([
  [GIFT_FILE, giftCatalogue],
  [TOP_UP_FILE, topUpCatalogue],
]);

export function giftPicture(name: string): string {
  return `images/gift/${name}.svg`;
}

export function goodsPicture(name: keyof typeof GOODS): string {
  return `images/goods/${name}.svg`;
}

/** More phone credit looks like more, as more chips do. */
export function creditPicture(rupiah: number): string {
  // Both bounds belong to the smaller picture: 5000 gives phone-1, 10,000 gives phone-2 and 25,000
  // gives phone-3.
  return goodsPicture(rupiah > 10_000 ? 'phone-3' : rupiah > 5000 ? 'phone-2' : 'phone-1');
}

export function chipsPicture(chips: number): string {
  return `images/goods/chips-${pileSize(chips)}.svg`;
}

/** Chips that can be won, with their amount. */
export function prizePicture(chips: number): string {
  // Needs whole millions: 100,000,000 gives 100m, while 1,500,000 would give 1.5m, whose dot
  // PICTURE refuses.
  return `images/prize/${chips / 1_000_000}m.svg`;
}

export function headPicture(name: string): string {
  return `images/people/${name}.svg`;
}

/** Catalogues and pictures that the web API names by their paths. */
export function findContent(path: string): WebReply | undefined {
  const catalogue = catalogues.get(path);
  if (catalogue) return { status: 200, type: 'application/json; charset=utf-8', body: catalogue };
  const body = drawPicture(path);
  return body === undefined ? undefined : { status: 200, type: 'image/svg+xml', body };
}

function drawPicture(path: string): string | undefined {
  const [, number] = NUMBERED_HEAD.exec(path) ?? [];
  // The number is still text here, so "0" counts as present and gets the first woman. Higher
  // numbers wrap around: among 20 women, 45 would get the one at index 5.
  if (number) return drawHead(WOMEN[Number(number) % WOMEN.length]!);
  const [, channel = ''] = PAYMENT.exec(path) ?? [];
  if (Object.hasOwn(MARKS, channel)) return svgDocument(MARK_SIZE, MARK_SIZE, icon(MARKS[channel]!));
  const [, kind, name] = PICTURE.exec(path) ?? [];
  // PICTURE lets through just the kinds that DRAWINGS has; a new kind has to be added to both.
  return kind && DRAWINGS[kind]?.(name!);
}

const DRAWINGS: Record<string, (name: string) => string | undefined> = {
  gift: drawEmoji,
  people: drawHead,
  goods: drawGoods,
  prize: drawPrize,
  task: drawTask,
  activity: drawActivity,
};

function drawGoods(name: string): string | undefined {
  // A name that isn't a pile becomes NaN, which fails the comparison below and goes on to GOODS. A
  // pile above the largest goes the same way and ends as undefined.
  const size = Number(CHIPS.exec(name)?.[1]);
  if (size <= LARGEST_PILE) return svgDocument(GOODS_SIZE, GOODS_SIZE, at(0, 0, pilePicture(size), 1.12));
  if (!Object.hasOwn(GOODS, name)) return undefined;
  return svgDocument(GOODS_SIZE, GOODS_SIZE, GOODS[name as keyof typeof GOODS]());
}

/** "100m": the pile with the amount on it. */
function drawPrize(name: string): string | undefined {
  if (!/^\d{1,4}m$/.test(name)) return undefined;
  const amount = lettering(name.toUpperCase(), 0, 62, { size: 54, fill: '#FFE39A', stroke: '#570A28', width: 9 });
  // Parsing stops at the "m": "100m" gives 100, and the pile is chosen for 100,000,000 chips.
  const size = pileSize(Number.parseInt(name, 10) * 1_000_000);
  return svgDocument(PRIZE_SIZE, PRIZE_SIZE, at(0, -14, pile(size, 1.9)) + amount);
}

function drawEmoji(name: string): string | undefined {
  if (!Object.hasOwn(allEmoji, name)) return undefined;
  // Emoji shapes use a square of 32 units measured from its corner, not from the middle; at 128
  // pixels each unit takes four.
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 32 32" width="128" height="128">${allEmoji[name]}</svg>`;
}

function drawHead(name: string): string | undefined {
  if (!Object.hasOwn(PEOPLE, name)) return undefined;
  const head = person(PEOPLE[name as PersonName]);
  const round = `<clipPath id="round"><circle r="50"/></clipPath><g clip-path="url(#round)">${head}</g>`;
  // The circle is 100 units across, so a scale of 5.12 makes it fill the 512 pixels.
  return svgDocument(HEAD_SIZE, HEAD_SIZE, `<g transform="scale(${HEAD_SIZE / 100})">${round}</g>`);
}
