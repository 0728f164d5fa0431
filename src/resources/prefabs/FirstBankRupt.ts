import { g } from '../../core/context';
import type { Prefab } from '../../engine';
import { button, COLOR, picture, text, title } from '../../kit';
import { FirstBankRupt } from '../../payments/gifts/FirstBankRupt';
import { spinner } from '../../shell/loading/spinner';
import { windowPrefab } from '../../shell/windows/windowPrefab';

const prefab: Prefab = {
  create() {
    const chips = title('', { name: 'bottom_label', x: 90, y: 6, size: 54, color: COLOR.amount });
    const pile = picture('', { name: 'pile', x: -120, y: 4, scale: 1.6 });
    const miniLoading = spinner({ y: -30 });
    const view = new FirstBankRupt({ pile, chips, miniLoading });
    return windowPrefab({
      component: view,
      title: 'Bantuan Chip',
      width: 640,
      height: 440,
      content: [
        text(g.lang.getContent('bankrupt.topLabel'), { name: 'top_label', y: 112, size: 21, wrapWidth: 560 }),
        picture('light/glow', { x: -120, y: 4, width: 280, height: 230 }),
        pile,
        chips,
        button({
          name: 'btn_get',
          label: g.lang.getContent('common.get'),
          tone: 'amber',
          size: 'hero',
          y: -132,
          click: () => view.onGetAwardClick(),
        }),
        miniLoading,
      ],
    });
  },
};
export default prefab;
