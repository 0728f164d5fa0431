import { Mask, Node, type Prefab, ScrollView } from '../../engine';
import { button } from '../../kit';
import { LogDialog } from '../../shell/views/LogDialog';
import { windowPrefab } from '../../shell/windows/windowPrefab';

const WIDTH = 780;
const HEIGHT = 390;

const prefab: Prefab = {
  create() {
    const content = new Node({ name: 'content', width: WIDTH, anchorY: 1 });
    const list = new ScrollView({ content });
    const view = new LogDialog(list, WIDTH);
    return windowPrefab({
      component: view,
      title: 'DEBUG: ERROR SHOW',
      content: [
        new Node({
          name: 'list',
          y: 4,
          width: WIDTH,
          height: HEIGHT,
          components: [new Mask(), list],
          children: [content],
        }),
        button({
          name: 'btn_clear',
          label: 'clear',
          size: 'small',
          tone: 'red',
          y: -234,
          click: () => view.onClearClick(),
        }),
      ],
    });
  },
};
export default prefab;
