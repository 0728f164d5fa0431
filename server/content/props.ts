export interface Prop {
  propId: string;
  /** An emoji's name. */
  picture: string;
  name: string;
  /** The price of one purchase. */
  chips: number;
  /** How many it brings. */
  count: number;
}

/** Things that are used up. */
export const PROPS: readonly Prop[] = [
  { propId: 'magic', picture: 'magic-wand', name: 'Emoji Sihir x10', chips: 20_000, count: 10 },
  { propId: 'speaker', picture: 'megaphone', name: 'Speaker', chips: 50_000, count: 1 },
];

/** One magic emoji for who has none left. */
export const MAGIC_PRICE = 3_000;
