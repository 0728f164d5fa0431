import { expect, test } from 'vitest';
import { openPage, sceneOpens, tapUntilAsked } from './openPage';

const GUEST_BUTTON = { x: 750, y: 472 };

test('the built page opens, and a tap on the canvas signs a guest in', async () => {
  const { page, problems } = await openPage();
  await sceneOpens(page, 'Login');
  const answer = await tapUntilAsked(page, GUEST_BUTTON.x, GUEST_BUTTON.y, 'users/login');
  expect(await answer.json()).toMatchObject({ ret: 0 });
  expect(problems).toEqual([]);
});
