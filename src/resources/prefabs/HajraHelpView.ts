import { HajraHelpView } from '../../activities/prayer/HajraHelpView';
import { g } from '../../core/context';
import { Mask, Node, type Prefab, ScrollView } from '../../engine';
import { button, text } from '../../kit';
import { windowPrefab } from '../../shell/windows/windowPrefab';

const ROOM = { y: 10, width: 640, height: 326 };

const prefab: Prefab = {
  create() {
    const rules = text(g.lang.getContent('IslamNewYear.islamNewYearIntroduction'), {
      ...{ name: 'rules', x: -ROOM.width / 2, size: 21, weight: '700', lineHeight: 31 },
      ...{ align: 'left', wrapWidth: ROOM.width, node: { anchorX: 0, anchorY: 1 } },
    });
    const view = new HajraHelpView(rules);
    // an operator's rules may be longer than the paper
    const scroll = new ScrollView({ content: rules.node });
    const room = new Node({ name: 'room', ...ROOM, components: [scroll, new Mask()], children: [rules] });
    return windowPrefab({
      component: view,
      title: 'Aturan',
      width: 720,
      height: 524,
      content: [
        room,
        button({
          name: 'btn_yes',
          label: g.lang.getContent('common.confirm'),
          y: -198,
          click: () => view.onYesBtnClick(),
        }),
      ],
    });
  },
};
export default prefab;
