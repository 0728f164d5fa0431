import { expect, test, vi } from 'vitest';
import { startApp } from '../harness/startApp';

test('the gallery shows a shelf of every kind, and everything on it exists', async () => {
  const warn = vi.spyOn(console, 'warn');
  const app = await startApp({ scene: 'Gallery' });
  const kinds = app.find('tabs').children.length;
  for (let kind = 0; kind < kinds; kind++) {
    if (kind > 0) await app.tap(`tab${kind}`);
    await app.appears('shelf');
    await app.run(2);
  }
  expect(kinds).toBe(10);
  expect(warn.mock.calls).toEqual([]);
});
