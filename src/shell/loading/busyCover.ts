import { Component, Node, type NodeOptions } from '../../engine';
import { TransparentCover } from '../windows/TransparentCover';
import { spinner } from './spinner';

/** Shows itself for as long as something is on its way, whoever has asked for it. */
class BusyCover extends Component {
  constructor(
    private readonly cover: Node,
    private readonly isBusy: () => boolean,
  ) {
    super();
  }

  override update(): void {
    this.cover.active = this.isBusy();
  }
}

/** Keeps fingers off what lies below it, and turns a spinner there, while what mustn't be begun twice is on its way. */
export function busyCover(isBusy: () => boolean, place: NodeOptions = {}): Node {
  const cover = new Node({ name: 'cover', components: [new TransparentCover()], active: false });
  cover.addChild(spinner({ ...place, active: true }));
  return new Node({ name: 'busy', components: [new BusyCover(cover, isBusy)], children: [cover] });
}
