import { Layout, Node, RichText } from '../../engine';
import { COLOR, heading as kitHeading, picture, text, title } from '../../kit';

export const PAGE_WIDTH = 584;

const TEXT = { size: 21, weight: '700', lineHeight: 29, align: 'left' } as const;
const EXAMPLE_WIDTH = 232;
const PAYMENT = { picture: 150, height: 50 };
const BESIDE_EXAMPLE = PAGE_WIDTH - EXAMPLE_WIDTH - 20;

export interface Caption {
  text: string;
  x: number;
  y: number;
}

/** A page of the help window: its parts one below the other. */
export function helpPage(name: string, ...parts: Node[]): Node {
  const page = new Node({ name, width: PAGE_WIDTH, anchorY: 1, children: parts });
  page.addComponent(new Layout({ gap: 10, padding: 4 })).arrange();
  return page;
}

export const heading = (words: string): Node => kitHeading(words, PAGE_WIDTH);

/** Every line that begins with a word and a colon has that word set off. */
export function paragraph(words: string, width = PAGE_WIDTH): Node {
  const marked = words.replace(/^([^:\n]{1,44}:)/gm, '<color=#8e1f45>$1</color>');
  return new Node({
    name: 'paragraph',
    anchorX: 0,
    x: -width / 2,
    components: [new RichText({ ...TEXT, color: COLOR.ink, text: marked, maxWidth: width })],
  });
}

/** An example from the table, with words on it. */
export function drawing(path: string, captions: readonly Caption[] = []): Node {
  const words = captions.map(({ text: caption, x, y }) =>
    text(caption, { x, y, size: 19, color: COLOR.light, outline: 0x053c3a, outlineWidth: 3.5 }),
  );
  return picture(`help/${path}`, { children: words }).node;
}

/** What is paid for an example. */
export function payment(path: string, guess: string, pays: string): Node {
  const left = -PAGE_WIDTH / 2;
  return new Node({
    name: 'payment',
    width: PAGE_WIDTH,
    height: PAYMENT.height,
    children: [
      picture(`help/${path}`, { x: left + PAYMENT.picture / 2 }),
      text(guess, { x: left + PAYMENT.picture + 18, size: 21, color: COLOR.ink, align: 'left' }),
      title(pays, { x: -left - 12, size: 28, color: COLOR.amount, align: 'right' }),
    ],
  });
}

/** A small example with its name and what it means beside it. */
export function example(path: string, name: string, meaning = ''): Node {
  const left = -PAGE_WIDTH / 2;
  const x = left + EXAMPLE_WIDTH + 20;
  const label = title(name, { x, y: meaning ? 28 : 0, size: 23, color: COLOR.tabOn, align: 'left' });
  const words = text(meaning, { ...TEXT, size: 19, lineHeight: 24, wrapWidth: BESIDE_EXAMPLE, node: { x, y: -14 } });
  return new Node({
    name: 'example',
    width: PAGE_WIDTH,
    height: Math.max(86, words.node.height + 44),
    children: [picture(`help/${path}`, { x: left + EXAMPLE_WIDTH / 2 }), label, words],
  });
}
