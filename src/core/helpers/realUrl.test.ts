import { expect, it } from 'vitest';
import { realUrl } from './realUrl';

it.each([
  ['/gift/1.png', 'https://cdn.example.com', 'https://cdn.example.com/gift/1.png'],
  ['gift/1.png', 'https://cdn.example.com/', 'https://cdn.example.com/gift/1.png'],
  ['', 'https://cdn.example.com', 'https://cdn.example.com/'],
  ['http://other.example.com/a.png', 'https://cdn.example.com', 'http://other.example.com/a.png'],
])('%s on %s', (path, base, address) => {
  expect(realUrl(path, base)).toBe(address);
});
