import { expect, it } from 'vitest';
import { realUrl } from './realUrl';

const facebookPicture = 'https://graph.facebook.com/7/picture';

it.each([
  ['/gift/1.png', 'https://cdn.example.com', true, 'https://cdn.example.com/gift/1.png'],
  ['gift/1.png', 'https://cdn.example.com/', true, 'https://cdn.example.com/gift/1.png'],
  ['', 'https://cdn.example.com', true, 'https://cdn.example.com/'],
  ['http://other.example.com/a.png', 'https://cdn.example.com', true, 'http://other.example.com/a.png'],
  [facebookPicture, '', true, { url: facebookPicture, type: 'jpg' }],
  [facebookPicture, '', false, facebookPicture],
])('%s on %s', (path, base, readsFacebookPictures, address) => {
  expect(realUrl(path, base, readsFacebookPictures)).toEqual(address);
});
