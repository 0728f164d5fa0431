/*
 * Runs the rich text parser over a table of markup strings and compares the whole list of runs, so
 * their order, their merged looks and the tags left standing as words are all pinned. A last case
 * sends text through the escaping first and expects it back unchanged in one bold run.
 */
import { expect, test } from 'vitest';
import { escapeMarkup, parseMarkup, type Run } from './markup';

/**
 * The look is spread into the run because the parser puts colour, size and boldness beside the
 * words, not in an object of their own.
 */
const text = (words: string, look: object = {}): Run => ({ kind: 'text', text: words, ...look });
const red = { color: 0xff0000 };

test.each<[string, Run[]]>([
  ['plain', [text('plain')]],
  ['', []],
  ['<size=999>a</size>', [text('a', { size: 72 })]],
  ['a <color=#ff0000>b</color> c', [text('a '), text('b', red), text(' c')]],
  ['<color=#FF0000>b</c>!', [text('b', red), text('!')]],
  ['<size=22><color=#ff0000>a</color>b</size>', [text('a', { size: 22, ...red }), text('b', { size: 22 })]],
  ['<b>a<color=#ff0000>b</b>c', [text('a', { bold: true }), text('b', { bold: true, ...red }), text('c', red)]],
  [
    '<color=#00ff00>a<color=#ff0000>b</c>c</c>',
    [text('a', { color: 0xff00 }), text('b', red), text('c', { color: 0xff00 })],
  ],
  [
    'a<br>b<br/>c\nd',
    [text('a'), { kind: 'break' }, text('b'), { kind: 'break' }, text('c'), { kind: 'break' }, text('d')],
  ],
  ["+5 <img src='base_chip'/>", [text('+5 '), { kind: 'image', name: 'base_chip' }]],
  // what is no tag of ours stays readable
  ['<i>a</i> 1 < 2 </b>', [text('<i>a</i> 1 < 2 </b>')]],
  ['<color=red>a', [text('<color=red>a')]],
  ["<img src='http://x.y/z.png'/>", [text("<img src='http://x.y/z.png'/>")]],
  ['&lt;b&gt; &amp;amp;', [text('<b> &amp;')]],
])('%s', (markup, runs) => {
  expect(parseMarkup(markup)).toEqual(runs);
});

test('text from outside stays text, whatever it holds', () => {
  // The `&lt;` it already holds is the hard part: its `&` is escaped to `&amp;`, so decoding once
  // gives `&lt;` again and not `<`.
  const evil = "<size=99>A</size> & <img src='base_chip'/> &lt;b&gt;";
  expect(parseMarkup(`<b>${escapeMarkup(evil)}</b>`)).toEqual([text(evil, { bold: true })]);
});
