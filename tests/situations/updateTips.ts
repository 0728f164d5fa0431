import { g } from '../../src/core/context';
import { startApp } from '../../src/start/startApp';

export const at = 0.8;

export function show(): void {
  startApp();
  g.ui.showWindow('UpdateTipsView', {
    updateTips: {
      title: 'Meja baru sudah dibuka!',
      content: 'Perbarui sekarang: meja lebih ramai, kartu lebih cepat dibagi, dan hadiah harian lebih besar.',
    },
    callback: () => {},
  });
}
