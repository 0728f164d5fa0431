import { g } from '../../src/core/context';
import { startApp } from '../../src/start/startApp';

export const at = 1.2;

/** A dialog with a check line, a tip with a button and a toast over the market. */
export function show(): void {
  startApp();
  g.ui.showDialog({
    type: 'SWITCH_TABLE',
    content: 'Kursi di meja ini sudah penuh.<br>Mau pindah ke meja lain?',
    target: g,
  });
  g.ui.showTopTip('<color=#ffd45e>Sari Dewi</color> mengirim hadiah untuk Anda', 'Ambil', () => {});
  g.ui.toast('Chip Anda sudah diperbarui', 2, 150);
}
