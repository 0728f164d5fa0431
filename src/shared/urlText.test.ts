import { expect, it } from 'vitest';
import { urlDecode, urlEncode } from './urlText';

it.each([
  ['a b&c', 'a+b%26c'],
  ['ç', '%C3%A7'],
  ['%41', '%2541'],
  ['1+1=2~', '1%2B1%3D2%7E'],
  ['\0', '%C0%80'],
  ['中', '%E4%B8%AD'],
  ['🎲', '%ED%A0%BC%ED%BE%B2'],
])('carries %j as %s', (text, encoded) => {
  expect(urlEncode(text)).toBe(encoded);
  expect(urlDecode(encoded)).toBe(text);
});

it('skips bytes that never were a text', () => {
  expect(urlDecode('a%FFb%C3')).toBe('ab');
});
