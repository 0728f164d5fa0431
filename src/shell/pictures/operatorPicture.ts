import { g } from '../../core/context';
import { Component, type LoadId, Node, type NodeOptions, type Picture, Sprite } from '../../engine';

interface Room {
  width: number;
  /** Without one the picture is as high as its width makes it. */
  height?: number;
}

/**
 * A picture that the operator keeps current on his content server takes the place of what the app has built in. As
 * long as it isn't there, or he has none, the built one stands in.
 */
export class OperatorPicture extends Component {
  private loading?: LoadId;
  private own?: Node;

  constructor(
    private readonly path: string,
    private readonly room: Room,
  ) {
    super();
  }

  /** At each opening: it may have changed. */
  override onEnable(): void {
    g.loader.cancel(this.loading);
    this.loading = g.loader.loadPicture(this.path, (picture) => this.isValid && this.show(picture));
  }

  override onDestroy(): void {
    g.loader.cancel(this.loading);
  }

  private show(picture: Picture): void {
    const { width, height = (picture.height * width) / picture.width } = this.room;
    for (const child of this.node.children) child.active = false;
    this.own?.destroy();
    const sprite = new Sprite('', { keepsShape: true });
    this.own = this.node.addChild(new Node({ name: 'operator_picture', width, height, components: [sprite] }));
    sprite.setPicture(picture);
    this.node.height = height;
  }
}

/** A small one in a row or on a tab. */
export function operatorPicture(
  path: string,
  builtIn: string,
  { width, height, ...place }: NodeOptions & { width: number; height: number },
): Node {
  const side = Math.min(width, height);
  const standIn = new Node({ name: 'built_in', width: side, height: side, components: [new Sprite(builtIn)] });
  return new Node({
    ...{ name: 'icon', width, height },
    ...place,
    components: [new OperatorPicture(path, { width, height })],
    children: [standIn],
  });
}
