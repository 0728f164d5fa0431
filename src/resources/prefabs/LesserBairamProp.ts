import { LesserBairamProp } from '../../activities/holiday/LesserBairamProp';
import { Node, type Prefab, Shape } from '../../engine';
import { COLOR, frame, picture, title } from '../../kit';

const prefab: Prefab = {
  create() {
    const icon = picture('events/prop-1', { name: 'lesser_bairam_prop_icon', x: -44 });
    const light = picture('events/rays', { name: 'lesser_bairam_prop_light', x: -44, active: false }).node;
    // brown food on golden rays would be lost
    const plate = new Shape({
      kind: 'circle',
      radius: 37,
      fill: COLOR.light,
      line: { width: 3, color: COLOR.outline },
    });
    light.addChild(new Node({ name: 'plate', components: [plate] }));
    const name = title('', {
      x: -44,
      y: -56,
      size: 26,
      color: COLOR.white,
      outline: COLOR.outline,
      node: { active: false },
    });
    const count = title('X 1', {
      ...{ name: 'count_label', x: 28, y: 1, size: 28 },
      ...{ color: COLOR.gold, outline: COLOR.outline, maxWidth: 84 },
    });
    return new Node({
      name: 'LesserBairamProp',
      components: [new LesserBairamProp({ icon, count, light, name })],
      children: [frame('pill', 150, 48), light, icon, count, name],
    });
  },
};
export default prefab;
