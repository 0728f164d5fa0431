/*
 * Lays one tile, cuts the connection and lays another, with a single watch counting across both
 * connections. The watch is attached before the sign-in, so the table's socket is opened under its
 * eyes.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { LudraWatch } from './LudraWatch';
import { openPage, PATIENCE } from './openPage';
import { PLACES, sceneOpens, tapUntilAsked } from './player';

/** Whatever opened by itself is closed first. */
async function playNow(page: Page, watch: LudraWatch): Promise<number> {
  for (const { x, y } of [PLACES.besideWindows, PLACES.playNow]) await page.mouse.click(x, y);
  return watch.snapshots;
}

/** How many own tiles lie, after another try to lay one. */
async function lay(watch: LudraWatch, wanted: number): Promise<number> {
  // Without this check, a poll that comes after the confirmation could lay one tile too many and
  // miss the exact count.
  if (watch.laid.length < wanted) await watch.layTile();
  return watch.laid.length;
}

test('tiles are laid with the mouse, also after the line broke in the middle of a hand', async () => {
  const { page, problems } = await openPage();
  const watch = await LudraWatch.on(page);
  await sceneOpens(page, 'Login');
  await tapUntilAsked(page, PLACES.guestButton, 'users/login');
  await sceneOpens(page, 'Lobby');
  await expect.poll(() => playNow(page, watch), PATIENCE).toBe(1);
  await expect.poll(() => lay(watch, 1), PATIENCE).toBe(1);
  await watch.cutLine();
  // Nothing is tapped here: the page has to connect again by itself, and the second snapshot
  // replaces the hand known so far.
  await expect.poll(() => watch.snapshots, PATIENCE).toBe(2);
  await expect.poll(() => lay(watch, 2), PATIENCE).toBe(2);
  expect(problems).toEqual([]);
});
