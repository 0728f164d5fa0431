import type { World } from '../harness/World';
import { show as openTicker, speak } from './worldTicker';

export const at = 0.8;

/** The last messages, long and short, and a line to write. */
export async function show(app: World): Promise<void> {
  await openTicker(app);
  speak(app, 'Sistem', 'Selamat! Agus_77 baru saja menang 120M chip di meja Korrin.', { speakerType: 0 });
  speak(
    app,
    'Agus_77',
    'Terima kasih semuanya! Malam ini benar-benar malam keberuntungan saya, ayo datang ke meja saya.',
  );
  speak(app, 'Rizky', 'Halo <b>semua</b>');
  speak(app, 'Sistem', 'Tukar kupon Anda dengan hadiah di Toko Tukar.', { speakerType: 0, source: 'exchange' });
  await app.run(0.3);
  await app.tap('btn_pull');
}
