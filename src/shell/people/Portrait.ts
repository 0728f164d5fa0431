import { Button, Component, Node, type NodeOptions, Sprite } from '../../engine';
import { picture } from '../../kit';
import { defaultHead } from '../pictures/playerHead';
import { RemotePicture } from '../pictures/RemotePicture';

/** Somebody's head in its ring, with the mark of his gender at its edge. */
export class Portrait extends Component {
  constructor(
    private readonly head: RemotePicture,
    private readonly mark: Sprite,
  ) {
    super();
  }

  show(isMan: boolean, pic?: string): void {
    this.head.show(pic, defaultHead(isMan ? 'm' : 'f'));
    this.mark.setPicture(isMan ? 'people/mark-m' : 'people/mark-f');
  }
}

export interface PortraitOptions extends Pick<NodeOptions, 'x' | 'y'> {
  size: number;
  /** Looks at the picture more closely. */
  openHead?: () => void;
  /** The mark is then a button, at the left, where it leaves room for another. */
  switchGender?: () => void;
}

const MARK = { x: 0.44, y: -0.365 };
const FINGER = 56;

export function portrait({ size, openHead, switchGender, ...place }: PortraitOptions): Portrait {
  const head = new RemotePicture('people/default-m', true);
  const mark = picture('people/mark-m', { name: 'gender' });
  const view = new Portrait(head, mark);
  new Node({
    name: 'portrait',
    ...place,
    width: size,
    height: size,
    components: [view],
    children: [
      picture('table/ring', { name: 'ring', width: size * 1.17, height: size * 1.22 }),
      new Node({
        name: 'head',
        width: size,
        height: size,
        components: [new Sprite(), head, ...(openHead ? [new Button({ click: openHead })] : [])],
      }),
      new Node({
        name: 'btn_gender',
        x: size * (switchGender ? -MARK.x : MARK.x),
        y: size * MARK.y,
        width: FINGER,
        height: FINGER,
        components: switchGender ? [new Button({ click: switchGender })] : [],
        children: [mark],
      }),
    ],
  });
  view.show(true);
  return view;
}
