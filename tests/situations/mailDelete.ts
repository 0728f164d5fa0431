/*
 * Fills the mailbox with prepared letters, opens it, presses delete and then taps the box of a
 * letter to change its selection.
 */
import { g } from '../../src/core/context';
import type { World } from '../harness/World';
import { openLobby } from './lobby';

export const at = 1;

const LETTERS = [
  'Sari memberi Anda chip.<br><20000> &chips&',
  'Selamat! Anda naik ke level |12| dan mendapat:<br><1500000> &chips& <5> &magic& &gift&',
  'Halo! Surat ini panjang sekali, supaya kelihatan apa yang terjadi kalau seseorang menulis lebih dari yang muat di sini. Baris demi baris, sampai tidak ada tempat lagi.<br>Salam hangat!<br>Sampai jumpa di meja.',
  'Apa kabar? Sudah lama tidak main bareng.',
  'Sampai besok malam!',
];

/** Letters about to be thrown away; one of them may stay. */
export async function show(app: World): Promise<void> {
  await openLobby(app, {});
  // Ids run from 1 to 5, while get cycles through 0, 1, 2, 0, 1, so the list mixes its three
  // values.
  const info = LETTERS.map((content, i) => ({ id: i + 1, time: 1_767_000_000, content, get: i % 3, head: '' }));
  // The answer has to be in place before MailView opens and asks for its list.
  app.host.answer('mail/list', { ret: 0, info });
  g.ui.showWindow('MailView', { type: 1 });
  await app.appears('MailItem');
  await app.tap('btn_delete');
  await app.tap('MailItem/box');
}
