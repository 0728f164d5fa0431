import { HajraHelpView } from '../../activities/prayer/HajraHelpView';
import { g } from '../../core/context';
import type { Prefab } from '../../engine';
import { button, text } from '../../kit';
import { windowPrefab } from '../../shell/windows/windowPrefab';

const prefab: Prefab = {
  create() {
    const rules = text(g.lang.getContent('IslamNewYear.islamNewYearIntroduction'), {
      ...{ name: 'rules', y: 18, size: 21, weight: '700', lineHeight: 31 },
      ...{ align: 'left', wrapWidth: 560, x: -280 },
    });
    const view = new HajraHelpView(rules);
    return windowPrefab({
      component: view,
      title: 'Aturan',
      width: 640,
      height: 440,
      content: [
        rules,
        button({
          name: 'btn_yes',
          label: g.lang.getContent('common.confirm'),
          y: -158,
          click: () => view.onYesBtnClick(),
        }),
      ],
    });
  },
};
export default prefab;
