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
