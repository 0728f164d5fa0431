import { expect, it } from 'vitest';
import { hasEmojiCharacter } from './hasEmojiCharacter';

it.each([
  ['halo', false],
  ['', false],
  ['mantap 😂', true],
  ['1\u20e3', true],
  ['©', true],
  ['a©', false],
  ['𠮷', false],
])('%s: %s', (text, result) => {
  expect(hasEmojiCharacter(text)).toBe(result);
});
