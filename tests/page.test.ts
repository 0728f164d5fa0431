/*
 * Translates the inline script of index.html for ES2018 and for the newest target and expects the
 * same text from both.
 */
import { readFileSync } from 'node:fs';
import { transformWithOxc } from 'vite';
import { expect, test } from 'vitest';

test('the page’s own script, which no build translates, is read by the browsers that it tells why the game can’t start', async () => {
  // The s flag lets the dot cross line breaks; a script tag with attributes would not match.
  const [, script] = /<script>(.+?)<\/script>/s.exec(readFileSync('index.html', 'utf8'))!;
  const translate = async (target: string) => (await transformWithOxc(script!, 'page.js', { target })).code;
  expect(await translate('es2018')).toBe(await translate('esnext'));
});
