import { Mask, Node, type Prefab, Shape, Sprite } from '../../../engine';
import { COLOR, closeButton } from '../../../kit';
import { RemotePicture } from '../../../shell/pictures/RemotePicture';
import { windowPrefab } from '../../../shell/windows/windowPrefab';
import { BigHeadView } from '../../../social/friends/BigHeadView';

const RADIUS = 236;
const RIM = { width: 9, color: 0xe8a93c };
/** The close button sits on the rim, up at the right. */
const CORNER = RADIUS * Math.SQRT1_2;

const prefab: Prefab = {
  create() {
    const head = new RemotePicture('people/default-m');
    const component = new BigHeadView(head);
    const size = 2 * (RADIUS - RIM.width - 4);
    return windowPrefab({
      component,
      width: 2 * RADIUS,
      height: 2 * RADIUS,
      background: new Node({
        width: 2 * RADIUS,
        height: 2 * RADIUS,
        components: [
          new Shape(
            { kind: 'circle', radius: RADIUS, fill: COLOR.outline },
            { kind: 'circle', radius: RADIUS - RIM.width / 2 - 2, line: RIM },
          ),
        ],
      }),
      hasClose: false,
      content: [
        // heads that are loaded round are small
        new Node({
          name: 'round',
          width: size,
          height: size,
          components: [new Mask(size / 2)],
          children: [new Node({ name: 'head', width: size, height: size, components: [new Sprite(), head] })],
        }),
        closeButton(() => component.frame.onCloseClick(), { x: CORNER, y: CORNER }),
      ],
    });
  },
};
export default prefab;
