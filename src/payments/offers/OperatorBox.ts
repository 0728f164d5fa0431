import { type Button, Component, type Node, rotateTo } from '../../engine';
import { FadaChannel } from '../channels';
import { channelLook } from '../shop/channelLook';

const TURN = 0.3;

/** Phone companies that can take the money from the player's credit; the first one until he chooses another. */
export const OPERATORS = [
  FadaChannel.MIMOPAY_TELKOMSEL,
  FadaChannel.MIMOPAY_XL,
  FadaChannel.MIMOPAY_INDOSAT,
  FadaChannel.MIMOPAY_THREE,
] as const;

export interface OperatorBoxParts {
  /** The chosen one, then those of the list. */
  buttons: readonly Button[];
  list: Node;
  triangle: Node;
}

/** Shows the chosen phone company; a tap opens the list of the others. */
export class OperatorBox extends Component {
  private order: string[] = [...OPERATORS];

  constructor(private readonly parts: OperatorBoxParts) {
    super();
  }

  get channel(): string | undefined {
    return this.order[0];
  }

  /** Not every company takes the money for everything. */
  offer(channels: readonly string[]): void {
    this.order = OPERATORS.filter((one) => channels.includes(one));
    this.write();
  }

  override onLoad(): void {
    this.parts.list.active = false;
    for (const [i, button] of this.parts.buttons.entries())
      button.onClick(() => (i === 0 ? this.turn(!this.parts.list.active) : this.choseTelcom(i)));
    this.write();
  }

  /** He changes places with the one before. */
  private choseTelcom(i: number): void {
    const { order } = this;
    [order[0], order[i]] = [order[i]!, order[0]!];
    this.write();
    this.turn(false);
  }

  private write(): void {
    for (const [i, button] of this.parts.buttons.entries()) {
      const channel = this.order[i];
      button.node.active = channel !== undefined;
      if (channel) button.label.text = channelLook(channel).name;
    }
  }

  private turn(isOpen: boolean): void {
    this.parts.list.active = isOpen;
    this.parts.triangle.run(rotateTo(TURN, isOpen ? 180 : 0));
  }
}
