/*
 * Checks that content which could not be loaded leaves a button for asking again, and that this
 * button brings it once loading works. Each test starts in the lobby of a new app and makes the
 * request fail before the view that needs it is opened.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { g } from '../../src/core/context';
import { director, loader } from '../../src/engine';
import type { Windows } from '../../src/shell/windows/Windows';
import { startApp } from '../harness/startApp';
import { toLobby } from '../harness/toLobby';
import type { World } from '../harness/World';

let app: World;

beforeEach(async () => {
  app = await startApp();
  await toLobby(app);
  await app.run(1);
});

const RETRY = 'btn_load_again';

test.each<[keyof Windows, string]>([
  ['MailView', 'MailItem'],
  ['LudraAppFriendView', 'FriendItem'],
  ['RankView', 'RankItem'],
  ['NewTaskView', 'FeaturedTaskItem'],
  ['SignInView', 'SignInItem'],
  ['RouletteView', 'RouletteItem'],
])('%s asks again for what got lost on the way', async (name, content) => {
  app.host.line = 'cut';
  g.ui.window.addWindow(name);
  await app.appears(RETRY);
  await app.tap(RETRY);
  // The line is still cut, so a failed second attempt has to leave the button there for a third.
  await app.appears(RETRY);
  app.host.line = 'up';
  await app.tap(RETRY);
  await app.appears(content);
  expect(app.visible(RETRY)).toBe(false);
});

test('the rooms for a hundred, their winners and what stands beside the table can be asked for again, too', async () => {
  app.host.line = 'cut';
  await app.tap('hundred_table_list_btn');
  // Rooms and winners load apart from each other, each with its own button; the parent's name in
  // the path tells the two apart.
  await app.appears(`room_area/${RETRY}`);
  await app.appears(`hunred_table_list_rank_bg/${RETRY}`);
  app.host.line = 'up';
  await app.tap(`room_area/${RETRY}`);
  await app.appears('HundredTableListItem');
  await app.tap(`hunred_table_list_rank_bg/${RETRY}`);
  await app.appears('HundredTableListWeeklyRankItem');
  await app.tap('HundredTableListItem');
  await app.until(() => director.sceneName === 'KorrinHundred');
  await app.run(2);
  // Here the line stays up and this single request fails, so the table keeps running around the
  // panel.
  app.host.answer('table/hundredHistory', '', 500);
  await app.tap('room_trend_btn');
  await app.appears(`HundredTrendPanel/${RETRY}`);
});

test('a large picture that got lost is asked for again', async () => {
  // Fails the first call alone and at once; later calls reach the real loader.
  const load = vi.spyOn(loader, 'loadPictureFile').mockImplementationOnce((_, done) => {
    done(undefined);
    return 0;
  });
  g.ui.showWindow('PreviewView', { url: 'upload/lost.png' });
  await app.tap(RETRY);
  // One failed call and one repetition, with no further attempt in between.
  expect(load).toHaveBeenCalledTimes(2);
  expect(app.visible(RETRY)).toBe(false);
  load.mockRestore();
});
