import { PANEL } from '../../activities/center/ActivityPanel';
import { activityPicture } from '../../activities/center/ActivityPicture';
import { CustomOpenBox } from '../../activities/center/CustomOpenBox';
import { Label, Node, type Prefab, RichText } from '../../engine';
import { button, COLOR, frame, outlined, picture, pill, text } from '../../kit';
import { spinner } from '../../shell/loading/spinner';

const BOXES = ['silver', 'gold', 'gem'];
const STEP = 180;
const ON_PICTURE = { color: COLOR.light, outline: COLOR.outline, outlineWidth: 3 };

const prefab: Prefab = {
  create() {
    const part = activityPicture();
    const boxes = BOXES.map(
      (kind, i) => picture(`activity/box-${kind}`, { name: `box_${kind}`, x: (i - 1) * STEP, y: 34 }).node,
    );
    const buttons = boxes.map(({ x }, i) =>
      button({
        name: `btn_open${i}`,
        size: 'small',
        label: '',
        width: 164,
        x,
        y: -64,
        click: () => view.onBtnGetClick(i),
      }),
    );
    const count = pill({ name: 'count', width: 150, height: 36, size: 24, y: 136, icon: 'icon/tiles' });
    const describe = new RichText({
      ...{ size: 18, lineHeight: 24, weight: '800', color: COLOR.light },
      ...outlined(COLOR.outline, 18, 3),
    });
    const words = new Node({ name: 'describe', y: -142, components: [describe] });
    const time = text('', { name: 'time', y: -206, size: 17, ...ON_PICTURE, color: COLOR.pill });
    const bubble = frame('plate', 210, 252, { name: 'bubble', y: 90, z: 1, children: [new Node('rewards')] }).node;
    const content = new Node({ name: 'content', children: [count, ...boxes, ...buttons, words, time, bubble] });
    const miniLoading = spinner();
    const view = new CustomOpenBox({
      picture: part,
      content,
      count: count.get('label').component(Label),
      time,
      describe,
      boxes,
      buttons,
      bubble,
      miniLoading,
    });
    return new Node({ name: 'CustomOpenBox', ...PANEL, components: [view], children: [part, content, miniLoading] });
  },
};
export default prefab;
