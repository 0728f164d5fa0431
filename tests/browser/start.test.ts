import { expect, test } from 'vitest';
import { openPage } from './openPage';
import { PLACES, sceneOpens, tapUntilAsked } from './player';

test('the built page opens, and a tap on the canvas signs a guest in', async () => {
  const { page, problems } = await openPage();
  await sceneOpens(page, 'Login');
  const answer = await tapUntilAsked(page, PLACES.guestButton, 'users/login');
  expect(await answer.json()).toMatchObject({ ret: 0 });
  expect(problems).toEqual([]);
});

test('a page that lost some of its code says so, and a tap tries again', async () => {
  const { page } = await openPage();
  await page.route('**/code/Login-*.js', (request) => request.abort());
  await page.reload();
  const sign = page.getByText('Permainan gagal dimuat');
  await sign.waitFor();
  await page.unroute('**/code/Login-*.js');
  await sign.click();
  await sceneOpens(page, 'Login');
  await sign.waitFor({ state: 'detached' });
});
