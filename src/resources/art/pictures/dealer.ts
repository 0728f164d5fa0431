import { DEALER_PARTS, type DealerPart } from '../dealerParts';
import { DEALER_ARMS, DEALER_HANDS, dealerBody, dealerHead, kissHearts, type Pose } from '../lib/dealer';
import { at } from '../lib/svg';
import type { Picture } from '../Picture';

const CHILLI = '#D02A5E';
const PANDAN = '#0B8F74';

/** Large: for the login screen and offers, where she is shown whole. */
const LARGE = 3;
/** At a table only her head and shoulders look over the rail. */
const AT_TABLE = 1.16;

/** Her blouse stands off the felt: its colour and that of her sash, by table. */
const CLOTHES = {
  chilli: [CHILLI, PANDAN],
  korrin: ['#EF8A1B', '#2470DB'],
  orvel: ['#0FA37C', '#D02A5E'],
  dice: ['#7A49DE', '#EF8A1B'],
} as const;

type Dressed = Extract<DealerPart, 'body' | `arm-${string}`>;
const DRESSED: Record<Dressed, (cloth: string, sash: string) => string> = {
  body: dealerBody,
  'arm-left-waving': DEALER_ARMS.leftWaving,
  'arm-left-resting': DEALER_ARMS.leftResting,
  'arm-left-kissing': DEALER_ARMS.leftKissing,
  'arm-right-resting': DEALER_ARMS.rightResting,
  'arm-right-holding': DEALER_ARMS.rightHolding,
};
/** Her head sits 3 lower on her neck than a player's on his shoulders. */
const head = (pose: Pose, shut = false) => at(0, 3, dealerHead(pose, shut));

const SKIN: Record<Exclude<DealerPart, Dressed>, () => string> = {
  head: () => head('neutral'),
  'head-smiling': () => head('greet'),
  'head-kissing': () => head('kiss'),
  'head-shut': () => head('neutral', true),
  'head-smiling-shut': () => head('greet', true),
  'hand-waving': DEALER_HANDS.waving,
  'hand-kissing': DEALER_HANDS.kissing,
  'hand-left-resting': DEALER_HANDS.leftResting,
  'hand-right-resting': DEALER_HANDS.rightResting,
  'hand-holding': DEALER_HANDS.holding,
  'hand-holding-cards': DEALER_HANDS.holdingCards,
  hearts: kissHearts,
};

const part = (path: string, name: DealerPart, scale: number, draw: () => string): Picture => {
  const { x, y, w, h } = DEALER_PARTS[name];
  return { path, w: w * scale, h: h * scale, draw: () => at(0, 0, at(-x, -y, draw()), scale) };
};
const dressed = (folder: string, scale: number, [cloth, sash]: readonly [string, string]) =>
  Object.entries(DRESSED).map(([name, draw]) =>
    part(`${folder}/${name}`, name as Dressed, scale, () => draw(cloth, sash)),
  );
const bare = (folder: string, scale: number) =>
  Object.entries(SKIN).map(([name, draw]) => part(`${folder}/${name}`, name as DealerPart, scale, draw));

/** Smiles, waves and holds tiles or cards. */
const welcoming = [...bare('dealer', LARGE), ...dressed('dealer', LARGE, CLOTHES.chilli)].filter(({ path }) =>
  /body|smiling|waving|holding/.test(path),
);
const atTables = [
  ...bare('table-dealer', AT_TABLE),
  ...Object.entries(CLOTHES).flatMap(([table, clothes]) => dressed(`table-dealer/${table}`, AT_TABLE, clothes)),
].filter(({ path }) => !/waving|holding/.test(path));

/** The dealer in parts, to be put together by `DEALER_PARTS`. */
export const pictures: Picture[] = [...welcoming.map((row) => ({ ...row, density: 1.5 })), ...atTables];
