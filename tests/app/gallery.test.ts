/*
 * Walks through the gallery scene: its tabs are opened one after another while warnings are
 * collected, and windows are opened from their shelves.
 */
import { expect, test, vi } from 'vitest';
import { startApp } from '../harness/startApp';

test('the gallery shows a shelf of every kind, and everything on it exists', async () => {
  // Listens before the app starts, so warnings from loading count too.
  const warn = vi.spyOn(console, 'warn');
  const app = await startApp({ scene: 'Gallery' });
  const kinds = app.find('tabs').children.length;
  for (let kind = 0; kind < kinds; kind++) {
    // The first tab is open from the start.
    if (kind > 0) await app.tap(`tab${kind}`);
    await app.appears('shelf');
    await app.run(2);
  }
  expect(kinds).toBe(11);
  expect(warn.mock.calls).toEqual([]);
});

test('windows open over the gallery, one above the other', async () => {
  const app = await startApp({ scene: 'Gallery' });
  await app.tap('tab3');
  await app.tap('Dialog/button');
  await app.appears('Dialog/BaseWindow');
  await app.tap('btn_close');
  await app.run(0.6);
  await app.tap('SignInView/button');
  await app.appears('SignInItem');
});
