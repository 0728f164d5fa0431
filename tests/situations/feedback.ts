/*
 * Goes from the common answers to the contact page and sends two messages there.
 */
import { EditBox } from '../../src/engine';
import type { World } from '../harness/World';
import * as faq from './faq';

export const at = 1;

const MESSAGES = [
  'Selamat malam, top up saya belum masuk.',
  'Saya bayar 75.000 lewat pulsa jam delapan tadi, SMS konfirmasinya sudah ada tetapi chip belum bertambah.',
];

/** A conversation with customer service. */
export async function show(app: World): Promise<void> {
  await faq.show(app);
  await app.tap('btn_contact');
  await app.run(1);
  for (const message of MESSAGES) {
    app.find('feedback_input').component(EditBox).text = message;
    await app.tap('btn_send');
    // Every message gets 21 seconds before the next step, the last one too, so the picture comes
    // about 22 seconds after it.
    await app.run(21);
  }
}
