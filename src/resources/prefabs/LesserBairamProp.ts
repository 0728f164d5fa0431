import { LesserBairamProp } from '../../activities/holiday/LesserBairamProp';
import { Node, type Prefab } from '../../engine';
import { COLOR, frame, picture, title } from '../../kit';

const prefab: Prefab = {
  create() {
    const icon = picture('events/prop-1', { name: 'lesser_bairam_prop_icon', x: -44 });
    const light = picture('events/rays', { name: 'lesser_bairam_prop_light', x: -44, active: false }).node;
    const count = title('X 1', {
      ...{ name: 'count_label', x: 28, y: 1, size: 28 },
      ...{ color: COLOR.gold, outline: COLOR.outline, maxWidth: 84 },
    });
    return new Node({
      name: 'LesserBairamProp',
      components: [new LesserBairamProp({ icon, count, light })],
      children: [frame('pill', 150, 48), light, icon, count],
    });
  },
};
export default prefab;
