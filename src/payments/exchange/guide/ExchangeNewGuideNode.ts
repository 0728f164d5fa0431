import { Component, display, Label, Node, type Point } from '../../../engine';
import { Darkness } from '../../../shell/Darkness';
import { BUBBLE, guideBubble, guideFinger } from './guideHints';

const MARGIN = 12;

/** Darkens the shop but for one thing, which can be touched. */
export class ExchangeNewGuideNode extends Component {
  private lifted?: { node: Node; parent: Node; x: number; y: number };

  constructor(
    private readonly finger: Node,
    private readonly bubble: Node,
  ) {
    super();
  }

  override onEnable(): void {
    this.node.on('start', (event) => event.stop(), this);
  }

  override onDisable(): void {
    this.node.offTarget(this);
  }

  /** The thing comes up over the darkness, where it stands; finger and words count from its middle. */
  pointAt(target: Node, words: string, { finger, bubble }: { finger: Point; bubble: Point }): void {
    this.hide();
    const parent = target.parent!;
    this.lifted = { node: target, parent, x: target.x, y: target.y };
    const { x, y } = this.node.from(target);
    target.moveTo(this.node);
    target.setPosition(x, y);
    this.node.active = true;
    this.finger.setPosition(x + finger.x, y + finger.y);
    this.bubble.get('desc_label').component(Label).text = words;
    this.placeBubble(x + bubble.x, y + bubble.y);
  }

  hide(): void {
    const { lifted } = this;
    this.lifted = undefined;
    this.node.active = false;
    if (!lifted?.node.isValid || !lifted.parent.isValid) return;
    lifted.node.moveTo(lifted.parent);
    lifted.node.setPosition(lifted.x, lifted.y);
  }

  private placeBubble(x: number, y: number): void {
    const side = display.width / 2 - BUBBLE.width / 2 - MARGIN;
    const end = display.height / 2 - BUBBLE.height / 2 - MARGIN;
    this.bubble.setPosition(Math.max(-side, Math.min(side, x)), Math.max(-end, Math.min(end, y)));
  }
}

export function exchangeNewGuideNode(): ExchangeNewGuideNode {
  const finger = guideFinger();
  const bubble = guideBubble();
  const guide = new ExchangeNewGuideNode(finger, bubble);
  new Node({
    ...{ name: 'ExchangeNewGuideNode', active: false },
    components: [guide, new Darkness(0.7)],
    children: [finger, bubble],
  });
  return guide;
}
