/*
 * Checks the sizes that labels and rich texts report through their nodes, right after they are
 * made or their text is set and without running a frame. Two helpers put the component on a node
 * first, since the size is read from there. With the size of 20 used here a line is 25 high, and
 * the expected heights build on that.
 */
import { describe, expect, test } from 'vitest';
import { Label, type LabelOptions, Node, RichText, type RichTextOptions } from '..';

function label(options: LabelOptions): Label {
  const made = new Label({ size: 20, ...options });
  new Node({ components: [made] });
  return made;
}

function rich(text: string, options: RichTextOptions = {}): Node {
  return new Node({ components: [new RichText({ size: 20, ...options, text })] });
}

describe('a label has its size the moment its text is set', () => {
  test('in one line', () => {
    const name = label({ text: 'Budi' });
    const { width, height } = name.node;
    name.text = 'Budi Budi';
    // More than double, because the blank between the two names takes room as well.
    expect(name.node.width).toBeGreaterThan(width * 2);
    expect(name.node.height).toBe(height);
  });

  test('in lines of a given width', () => {
    const words = label({ text: 'Pilih meja', wrapWidth: 120, lineHeight: 24 });
    words.text = 'Pilih meja yang sesuai dengan chip Anda';
    // Four lines of 24 make 96. The width is the whole wrap width, not that of the longest line.
    expect([words.node.width, words.node.height]).toEqual([120, 96]);
  });

  test('and none of it grows over its largest width', () => {
    const long = label({ text: 'Raden Mas Muhammad Slamet Riyadi', maxWidth: 100 });
    expect(long.node.width).toBeLessThanOrEqual(100);
    // Whatever is done to fit the width, reading the text back gives the full name.
    expect(long.text).toBe('Raden Mas Muhammad Slamet Riyadi');
  });
});

describe('a rich text', () => {
  test('is as wide as the same words in a label, whatever their colours', () => {
    const plain = label({ text: 'Sari mengirim hadiah' }).node.width;
    expect(rich('<color=#ffd45e>Sari</color> mengirim hadiah').width).toBeCloseTo(plain, 0);
  });

  test('breaks between words at its largest width, also where the look changes', () => {
    const words = 'satu dua <b>tiga empat</b> lima enam';
    const whole = rich(words);
    const broken = rich(words, { maxWidth: whole.width * 0.6 });
    expect(broken.width).toBeLessThanOrEqual(whole.width * 0.6);
    expect(broken.height).toBe(whole.height * 2);
  });

  test('breaks a word that no line can hold', () => {
    const laugh = rich(`Haha ${'wk'.repeat(15)}`, { maxWidth: 178 });
    expect(laugh.width).toBeLessThanOrEqual(178);
    // The thirty letters after the blank offer no place to break. More than 50 means at least
    // three lines of 25, so the word itself was split.
    expect(laugh.height).toBeGreaterThan(50);
  });

  test('gives larger words a higher line, but none takes the whole screen', () => {
    expect(rich('a<br><size=40>b</size>').height).toBe(25 + 50);
    // The parser cuts 999 to 72, which times 1.25 would be a line of 90; the 75 expected here is
    // what a size of 60 gives.
    expect(rich('<size=999>HI</size>').height).toBe(75);
  });

  test('draws a long line in parts that every device can take', () => {
    const line = rich('Sari menang 5M '.repeat(40));
    // Relies on the first child of the view holding the drawn parts directly.
    const parts = line.view.children[0]!.children.map(({ width }) => width);
    expect(Math.max(...parts)).toBeLessThan(1000);
    expect(line.width).toBeGreaterThan(4000);
  });
});
