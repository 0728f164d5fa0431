import {
  type Component,
  curveTo,
  delay,
  easing,
  loader,
  type Node,
  type Point,
  removeSelf,
  scaleTo,
  sequence,
  together,
} from '../../engine';

/** What the holiday's own prop can do; it comes with the activity. */
interface HolidayProp extends Component {
  setData(count: number, propId: number): void;
  playPropAnim(): void;
}

/** The middle of most tables, between bets and pot. */
const MIDDLE: Point = { x: 0, y: 24 };
const TURN = { x: -200, y: 100 };
/** To read what it is. */
const LOOK_AT_IT = 0.8;

/** A prop that the player has just won at the table: it shows itself and flies into his seat. */
export function showHolidayProp(layer: Node, seat: Point, propId: number, count: number, start = MIDDLE): void {
  loader.load('prefab', 'prefabs/LesserBairamProp', (prefab) => {
    if (!prefab || !layer.isValid) return;
    const node = prefab.create();
    const prop = node.getComponent('LesserBairamProp') as HolidayProp | undefined;
    node.setPosition(start.x, start.y);
    layer.addChild(node, 2);
    prop?.setData(count, propId);
    prop?.playPropAnim();
    const fly = together(scaleTo(0.8, 0.4).ease(easing.quadIn), curveTo(1, TURN, seat).ease(easing.quadIn));
    node.run(sequence(delay(LOOK_AT_IT), fly, removeSelf()));
  });
}
