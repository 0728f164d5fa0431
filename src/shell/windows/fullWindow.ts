import { type Children, Component, DESIGN_HEIGHT, display, Node, WIDEST } from '../../engine';
import { picture } from '../../kit';
import { BaseWindow } from './BaseWindow';

export interface FullWindowLayout {
  /** The window's own component; its class bears the window's name. */
  component: Component;
  /** A scene for the widest display. */
  background: string;
  /** What stands at an edge is put there by `atEdge`. */
  content(frame: BaseWindow): Children;
}

/** Fills the page with a scene, without pulling it out of shape, also after the phone was turned. */
class Ground extends Component {
  constructor(
    private readonly ground: Node,
    private readonly scene: Node,
  ) {
    super();
  }

  override onLoad(): void {
    this.update();
  }

  override update(): void {
    const { width, height } = display.page;
    this.ground.setSize(width, height);
    this.scene.scale = Math.max(width / WIDEST, height / DESIGN_HEIGHT);
  }
}

/** A window that fills the page with a scene of its own, whatever shape the page has or gets. */
export function fullWindow({ component, background, content }: FullWindowLayout): Node {
  const { width, height } = display;
  const scene = picture(background, { width: WIDEST, height: DESIGN_HEIGHT }).node;
  const ground = new Node({ name: 'window_bg', width, height, children: [scene] });
  const contentNode = new Node({ name: 'content_node', width, height, children: [ground] });
  const base = new BaseWindow(ground, contentNode);
  ground.addChildren(content(base));
  const frame = new Node({ name: 'BaseWindow', width, height, components: [base], children: [contentNode] });
  return new Node({
    ...{ name: component.constructor.name, width, height },
    components: [component, new Ground(ground, scene)],
    children: [frame],
  });
}
