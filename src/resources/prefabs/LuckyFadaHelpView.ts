import { g } from '../../core/context';
import type { Prefab } from '../../engine';
import { button, text } from '../../kit';
import { LuckyFadaHelpView } from '../../payments/luckyDraw/LuckyFadaHelpView';
import { windowPrefab } from '../../shell/windows/windowPrefab';

const prefab: Prefab = {
  create() {
    const words = text('', { name: 'words', y: 26, size: 21, align: 'left', wrapWidth: 620, lineHeight: 29 });
    words.node.setAnchor(0.5, 0.5);
    const view = new LuckyFadaHelpView(words);
    return windowPrefab({
      ...{ component: view, title: 'Bantuan', width: 720, height: 524 },
      content: [words, button({ label: g.lang.getContent('common.confirm'), y: -194, click: () => view.close() })],
    });
  },
};
export default prefab;
