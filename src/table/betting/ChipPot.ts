import { Component, call, delay, easing, type Label, moveTo, Node, type Point, sequence } from '../../engine';
import { COLOR, FRAME_ROOM, frame, picture, title } from '../../kit';
import { betAmount } from './betAmount';
import { chipStack } from './chipStack';

const KINDS = ['red', 'blue', 'green', 'violet', 'gold', 'night'];
const SCALE = 0.6;
const STEP = 4.8;
/** Chips stand outside, the amount towards the middle of the table. */
const CHIPS_X = 40;
const AMOUNT_X = 21;
const PILL = { height: 26, margin: 16, size: 17 };
/** The places left of the dealer; the others are their mirror. */
const LAST_LEFT_PLACE = 3;
const FLIGHT = 0.4;
const FLIGHT_GAP = 0.06;

interface Flight {
  done?: () => void;
  isHiddenAfter: boolean;
}

export interface PotParts {
  pile: Node;
  amount: Node;
  label: Label;
  background: Node;
}

/** Chips lying on the felt with their amount: a bet, a pot, or what flies between them. */
export class ChipPot extends Component {
  private chips: Node[] = [];
  private potChips = 0;
  private place?: number;
  private flight?: Flight;

  constructor(private readonly parts: PotParts) {
    super();
  }

  /** The amount; 0 when there is none. */
  get value(): number {
    return this.potChips;
  }

  createPot(amount: number): void {
    if (!amount) return;
    this.potChips = amount;
    this.node.active = true;
    this.removeChips();
    this.chips = chipStack(amount).map(({ picture: kind }, i) => {
      const side = i % 2 ? '-turned' : '';
      const chip = picture(`chip/${KINDS[kind]}-lying${side}`, { name: 'chip', scale: SCALE }).node;
      return this.parts.pile.addChild(chip);
    });
    this.parts.label.text = betAmount(amount);
    this.parts.amount.active = true;
    this.layOut();
  }

  setPotChips(amount: number): void {
    if (amount) this.createPot(amount);
    else this.clearData();
  }

  /** Nobody waits any more for chips that were on their way. */
  clearData(): void {
    this.removeChips();
    this.flight = undefined;
    this.potChips = 0;
    this.node.active = false;
  }

  /** The place at the table whose chips these are; without one the chips lie in the middle. */
  setVid(place: number | undefined): void {
    this.place = place;
    this.layOut();
  }

  setChipsLabelColor(color: number): void {
    this.parts.label.color = color;
  }

  /** The chips fly to a point of the table, the lowest first. */
  betAnim(to: Point, done?: () => void, isHiddenAfter = false): void {
    this.fly(to, (i) => i, { done, isHiddenAfter });
  }

  /** The chips are drawn off to a point of the table, the uppermost first. */
  moveAnim(to: Point, done?: () => void, isHiddenAfter = false): void {
    this.fly(to, (i) => this.chips.length - 1 - i, { done, isHiddenAfter });
  }

  /** They are there at once, unseen; whoever waits for them goes on. */
  stopMoveAnim(): void {
    if (!this.flight) return;
    for (const chip of this.chips) {
      chip.stopAllActions();
      chip.active = false;
    }
    this.land();
  }

  private fly({ x, y }: Point, turnOf: (chip: number) => number, flight: Flight): void {
    this.stopMoveAnim();
    this.flight = flight;
    if (this.potChips === 0 || this.chips.length === 0) {
      this.land();
      return;
    }
    this.parts.amount.active = false;
    const last = this.chips.length - 1;
    this.chips.forEach((chip, i) => {
      const turn = turnOf(i);
      const way = moveTo(FLIGHT, x - this.node.x, y - this.node.y + i * STEP).ease(easing.sineOut);
      const arrive = call(() => {
        if (turn === last) this.land();
      });
      chip.run(sequence(delay(turn * FLIGHT_GAP), way, arrive));
    });
  }

  private land(): void {
    const { flight } = this;
    this.flight = undefined;
    if (flight?.isHiddenAfter) this.node.active = false;
    flight?.done?.();
  }

  private removeChips(): void {
    for (const chip of this.chips) chip.destroy();
    this.chips = [];
  }

  private layOut(): void {
    const { place, parts } = this;
    const side = place === undefined ? 0 : place <= LAST_LEFT_PLACE ? -1 : 1;
    this.chips.forEach((chip, i) => {
      chip.setPosition(side * CHIPS_X, i * STEP);
    });
    const width = Math.max(44, parts.label.node.width + PILL.margin);
    parts.background.width = width + 2 * FRAME_ROOM;
    parts.amount.setPosition(side * (AMOUNT_X - width / 2), side ? 0 : -24);
  }
}

export function chipPot(): ChipPot {
  const label = title('', { size: PILL.size, color: COLOR.pill });
  const background = frame('pill', 60, PILL.height).node;
  const amount = new Node({ name: 'pot_chips', children: [background, label] });
  const pile = new Node({ name: 'pile' });
  const pot = new ChipPot({ pile, amount, label, background });
  new Node({ name: 'ChipPot', active: false, components: [pot], children: [amount, pile] });
  return pot;
}
