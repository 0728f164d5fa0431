/*
 * Talks to customer service through the help centre, on good and bad connections and from a phone
 * that can send pictures. The conversation is opened from the lobby, a question is written into
 * one box and sent, and its fate is read from the messages on the screen and from what is left in
 * the box. Two kinds of failure are told apart: a question that never arrived and one whose answer
 * was lost.
 */
import { expect, test } from 'vitest';
import { g } from '../../src/core/context';
import { EditBox } from '../../src/engine';
import { startApp } from '../harness/startApp';
import { TestPhone } from '../harness/TestPhone';
import { toLobby } from '../harness/toLobby';
import type { World } from '../harness/World';

const QUESTION = 'Chip saya belum masuk';

async function openConversation(app: World): Promise<void> {
  await toLobby(app);
  await app.run(2);
  g.ui.showWindow('NewFeedBackView');
  await app.appears('NewFeedBackView');
  await app.tap('btn_contact');
  await app.reads('Ada yang bisa kami bantu?');
}

const write = (app: World, words: string) => app.find('feedback_input').component(EditBox).type(words);

test('the help centre begins with its first answer; more can be read beside it', async () => {
  const app = await startApp();
  await toLobby(app);
  await app.run(2);
  g.ui.showWindow('NewFeedBackView');
  await app.reads('CS akan menghapus kata sandi lama');
  await app.run(0.5);
  // Opening a second answer leaves the first one open, which is why its text is looked for again
  // afterwards.
  await app.tap(app.saying('Bagaimana cara mendapat chip bonus?'));
  await app.reads('Absen harian');
  await app.reads('CS akan menghapus kata sandi lama');
});

test('who closes the conversation after a failure hears that his question has arrived all the same', async () => {
  const app = await startApp();
  await openConversation(app);
  write(app, QUESTION);
  // The question arrives, but the app can't know that and reports a failure.
  app.host.losesAnswers = true;
  await app.tap('btn_send');
  await app.reads('Mengirim gagal');
  g.ui.window.removeAllWindow();
  await app.run(1);
  // No conversation is open any more when the line recovers, so the good news has to come from
  // something that outlives the window.
  app.host.restore();
  await app.reads('Mengirim sukses');
});

test('a question that was lost stays in the box; sent again it is answered while one looks', async () => {
  const app = await startApp();
  await openConversation(app);
  // The emoji is refused with a message of its own, and the box is then filled anew.
  write(app, `${QUESTION} 😡`);
  await app.tap('btn_send');
  await app.reads('Konten tidak boleh kosong atau ada emoji');
  app.find('feedback_input').component(EditBox).text = QUESTION;
  // Now the question itself gets lost, unlike with a lost answer. The text must stay so that the
  // player needn't write it again.
  app.host.line = 'cut';
  await app.tap('btn_send');
  await app.reads('Mengirim gagal');
  expect(app.find('feedback_input').component(EditBox).text).toBe(QUESTION);
  app.host.line = 'up';
  await app.tap('btn_send');
  await app.reads('Mengirim sukses');
  await app.run(1);
  // More messages push the conversation past the height of the list, and the box has to be empty
  // after each of them.
  for (const words of ['Halo?', 'Sudah satu jam']) {
    write(app, words);
    await app.tap('btn_send');
    await app.run(1);
  }
  expect(app.find('feedback_input').component(EditBox).text).toBe('');
  expect(app.texts()).toContain(QUESTION);
  await app.reads('pesan Anda sudah kami terima', 25);
  await app.run(0.5);
  const list = app.find('messages');
  const last = list.get('content').children.at(-1)!;
  // The place of the last message is turned into coordinates of the list, whose middle is 0. Less
  // than half the height away from it means that the message is in view, so the list has followed
  // the conversation.
  expect(Math.abs(list.toLocal(last.toWorld()).y)).toBeLessThan(list.height / 2);
  // The answer came while he was looking, so there is nothing left to point him to.
  expect(g.user.redDot.feedback).toBe(0);
});

test('on a phone a picture goes to customer service, before the text', async () => {
  const phone = new TestPhone('android');
  const app = await startApp({ device: phone.device });
  // The device is needed to start the app, but the operator exists only once the app has been
  // started, so the phone gets it afterwards.
  phone.operator = app.operator;
  await openConversation(app);
  write(app, QUESTION);
  await app.tap('picture_slot');
  await app.appears('btn_remove');
  await app.tap('btn_send');
  await app.reads('Upload sukses');
  await app.until(() => !app.visible('btn_remove'));
  await app.run(1);
  const pictures = app.find('FeedbackView/BaseWindow/content_node/window_bg/messages/content').children;
  expect(pictures.at(-1)!.getChild('well')).toBeDefined();
  // One tap sends the picture alone; the text waits in the box for the next tap.
  expect(app.find('feedback_input').component(EditBox).text).toBe(QUESTION);
});
