import { display, Node, type Prefab, Shape } from '../../engine';
import { COLOR } from '../../kit';
import { WindowCover } from '../../shell/windows/WindowCover';

const prefab: Prefab = {
  create: () =>
    new Node({
      name: 'WindowCover',
      components: [
        new WindowCover(),
        // a little over the edge, for displays that are scaled by a hair
        new Shape({
          kind: 'rect',
          width: display.width + 400,
          height: display.height + 400,
          fill: { color: COLOR.night, alpha: 0.72 },
        }),
      ],
    }),
};
export default prefab;
