/*
 * Follows the lucky draw from buying a code to telling where a prize should go. The tests share a
 * helper that enters the lobby and opens the draw by its node; from there they work through the
 * windows, the clock and the operator's answers. The last one covers the race between typing and
 * the arrival of stored contact data.
 */
import { expect, test } from 'vitest';
import { spanOfWeek } from '../../server/days';
import { g } from '../../src/core/context';
import { EditBox, WebView } from '../../src/engine';
import { startApp } from '../harness/startApp';
import { toLobby } from '../harness/toLobby';
import type { World } from '../harness/World';

async function openDraw(): Promise<World> {
  const app = await startApp();
  await toLobby(app);
  await app.run(2);
  await app.tap('lucky_fada_node');
  await app.appears('btn_codes');
  await app.run(0.5);
  return app;
}

test('who has no code is offered one; once it is paid he finds it there', async () => {
  const app = await openDraw();
  await app.tap('btn_codes');
  await app.reads('Anda belum punya kode');
  // The price is a label inside the button, so its parent takes the tap.
  await app.tap(app.saying('IDR 15,000').parent!);
  await app.appears('BaseWebView');
  const { pathname } = new URL(app.find('web_view').component(WebView).url);
  // The payment page is not operated in the web view; its form goes straight to the operator,
  // under the path taken from the page's address.
  app.operator.request({ method: 'POST', path: pathname, form: { answer: 'pay' } });
  await app.appears('PrizeView');
  await app.until(() => !app.visible('PrizeView') && !app.visible('BaseWebView'), 20);
  await app.tap('btn_codes');
  await app.appears('lucky_code');
  expect(app.text('lucky_code/label')).toBe('1.');
});

test('once the codes are drawn, winners say where the prize goes, and only a complete answer is sent', async () => {
  const app = await openDraw();
  g.ui.window.removeAllWindow();
  // Moves to one hour before the week ends. The span is in seconds, the clock in milliseconds:
  // with an end of 1,000,000 and a clock at 900,000,000 it advances by 96,400,000. The window was
  // removed before, so the draw is opened anew at the later time.
  app.clock.advance(spanOfWeek(app.clock).to * 1000 - 3600 * 1000 - app.clock.now());
  await app.run(1);
  await app.tap('lucky_fada_node');
  await app.appears('btn_contact');
  await app.run(0.5);
  expect(app.text('out/codes')).toMatch(/^\d{8}$/);
  await app.tap('btn_contact');
  await app.appears('btn_send');
  await app.run(0.5);
  await app.tap('gender_f');
  const boxes = ['name', 'address', 'prefecture', 'county', 'village', 'phoneNo'];
  const write = (name: string, words: string) => {
    app.find(`window_bg/${name}`).component(EditBox).text = words;
  };
  // Fills the first five boxes and leaves the phone number empty, so that a single gap has to be
  // enough to hold the answer back.
  for (const box of boxes.slice(0, 5)) write(box, 'Sari');
  await app.tap('btn_send');
  await app.reads('Masih ada data yang kosong');
  write('phoneNo', '0812 3456 7890');
  await app.tap('btn_send');
  await app.reads('Data Anda sudah kami terima');
  await app.run(0.5);
  await app.tap('btn_contact');
  // The window has to be there before its box is looked up, and the box stays empty until the
  // stored answer has come.
  await app.until(() => app.visible('btn_send') && app.find('window_bg/phoneNo').component(EditBox).text !== '');
  expect(app.find('window_bg/phoneNo').component(EditBox).text).toBe('0812 3456 7890');
});

test('what is typed before the stored answers have come stays', async () => {
  const app = await openDraw();
  // Set up before the window opens. The long latency leaves time to type a name while the answer
  // is still on its way.
  app.host.answer('users/getContact', { ret: 0, name: 'Sari', address: 'Jalan Melati 5' });
  app.host.latency = 1000;
  g.ui.showWindow('LuckyFadaUserInfo', { isParentShow: true });
  await app.appears('btn_send');
  const box = (name: string) => app.find(`window_bg/${name}`).component(EditBox);
  box('name').text = 'Dewi';
  // The address shows that the answer has arrived; without this wait the name would be checked too
  // early.
  await app.until(() => box('address').text === 'Jalan Melati 5');
  expect(box('name').text).toBe('Dewi');
});
