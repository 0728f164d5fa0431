import { beforeEach, expect, test, vi } from 'vitest';
import { g } from '../../src/core/context';
import { loader } from '../../src/engine';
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
  await app.appears(RETRY);
  app.host.line = 'up';
  await app.tap(RETRY);
  await app.appears(content);
  expect(app.visible(RETRY)).toBe(false);
});

test('a large picture that got lost is asked for again', async () => {
  const load = vi.spyOn(loader, 'loadPictureFile').mockImplementationOnce((_, done) => {
    done(undefined);
    return 0;
  });
  g.ui.showWindow('PreviewView', { url: 'upload/lost.png' });
  await app.tap(RETRY);
  expect(load).toHaveBeenCalledTimes(2);
  expect(app.visible(RETRY)).toBe(false);
  load.mockRestore();
});
