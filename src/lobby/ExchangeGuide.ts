import { g } from '../core/context';
import { Button, Component, display, type Node, scaleTo } from '../engine';

export interface ExchangeGuideParts {
  /** The button the player is shown. */
  shopButton: Node;
  cover: Node;
  anim: Node;
  /** Called when the guide is gone. */
  closed: () => void;
}

const PRESS = 0.1;
const ABOVE = 5;
/** The finger points from the side: the button's name can be read. */
const FINGER = { x: 46, y: 30 };

/** After his first hands a player is shown where to turn tickets into goods; any tap leads there. */
export class ExchangeGuide extends Component {
  constructor(private readonly parts: ExchangeGuideParts) {
    super();
  }

  /** Stands beside the guide in the scene, above it. */
  get anim(): Node {
    return this.parts.anim;
  }

  show(): void {
    const { node, parts } = this;
    const { shopButton, cover, anim } = parts;
    const { x, y } = node.parent!.from(shopButton);
    const { scale } = shopButton;
    node.active = true;
    node.setPosition(x, y + ABOVE);
    cover.setSize(2 * display.width, 2 * display.height);
    anim.active = true;
    anim.setPosition(x + FINGER.x, y + FINGER.y);
    cover.offTarget(this);
    cover.on(
      'start',
      (event) => {
        event.stop();
        shopButton.run(scaleTo(PRESS, 0.9 * scale));
      },
      this,
    );
    cover.on(
      'end',
      (event) => {
        event.stop();
        shopButton.run(scaleTo(PRESS, scale));
        this.goThere();
      },
      this,
    );
  }

  hide(): void {
    this.parts.cover.offTarget(this);
    this.parts.anim.active = false;
    this.node.active = false;
  }

  private goThere(): void {
    const { shopButton, closed } = this.parts;
    g.user.isPlaying = false;
    this.hide();
    closed();
    shopButton.component(Button).click();
  }
}

declare module '../core/user/UserRecord' {
  interface UserRecord {
    /** He has played a hand since the exchange shop was last shown to him. */
    isPlaying?: boolean;
  }
}
