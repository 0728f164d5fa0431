import { display, Mask, Node, type Prefab, Shape, Sprite } from '../../../engine';
import { COLOR, closeButton } from '../../../kit';
import { RemotePicture } from '../../../shell/pictures/RemotePicture';
import { windowPrefab } from '../../../shell/windows/windowPrefab';
import { BigHeadView } from '../../../social/friends/BigHeadView';

const RIM = { width: 9, color: 0xe8a93c };
const RADIUS = 36;
const INSET = 11;
/** Seen beside heads that were drawn round. */
const GROUND = 0xffe9c8;

const prefab: Prefab = {
  create() {
    const side = display.height;
    const picture = side - 2 * INSET;
    const head = new RemotePicture('people/default-m');
    const component = new BigHeadView(head);
    const frame = new Shape(
      { kind: 'rect', width: side, height: side, radius: RADIUS, fill: COLOR.outline },
      { kind: 'rect', width: picture, height: picture, radius: RADIUS - INSET, fill: GROUND },
    );
    const rim = new Shape({ kind: 'rect', width: side - 13, height: side - 13, radius: RADIUS - 6, line: RIM });
    return windowPrefab({
      component,
      width: side,
      height: side,
      background: new Node({ width: side, height: side, components: [frame] }),
      hasClose: false,
      content: [
        new Node({
          ...{ name: 'photo', width: picture, height: picture },
          components: [new Mask(RADIUS - INSET)],
          children: [
            new Node({
              name: 'head',
              width: picture,
              height: picture,
              components: [new Sprite('', { keepsShape: true }), head],
            }),
          ],
        }),
        new Node({ name: 'rim', components: [rim] }),
        closeButton(() => component.frame.onCloseClick(), { x: side / 2 - RADIUS, y: side / 2 - RADIUS }),
      ],
    });
  },
};
export default prefab;
