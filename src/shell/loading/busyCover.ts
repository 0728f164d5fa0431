import { Component, Node, type NodeOptions, Shape } from '../../engine';
import { COLOR, picture } from '../../kit';
import { TransparentCover } from '../windows/TransparentCover';
import { MiniLoading } from './MiniLoading';

const GROUND = 42;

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
  // gold on paper: without a ground of its own nobody would see it turn
  const ground = new Shape({ kind: 'circle', radius: GROUND, fill: { color: COLOR.night, alpha: 0.75 } });
  const spinner = new Node({
    ...{ name: 'mini_loading', ...place },
    components: [ground, new MiniLoading()],
    children: [picture('kit/spinner')],
  });
  const cover = new Node({ name: 'cover', active: false, components: [new TransparentCover()], children: [spinner] });
  return new Node({ name: 'busy', components: [new BusyCover(cover, isBusy)], children: [cover] });
}
