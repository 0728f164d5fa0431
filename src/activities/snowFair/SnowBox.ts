import type { PrizeRecord } from '../../core/records';
import {
  Button,
  Component,
  call,
  delay,
  easing,
  fadeIn,
  fadeOut,
  jumpTo,
  type Label,
  moveTo,
  Node,
  repeatForever,
  rotateBy,
  rotateTo,
  type Sprite,
  scaleTo,
  sequence,
  together,
} from '../../engine';
import { COLOR, picture, title } from '../../kit';
import { formatBigInt } from '../../shared/amounts';
import { chipPile } from '../../shell/prizes/chipPiles';

const SIZE = { width: 112, height: 96 };
const LID_Y = 30;
const PRIZE_Y = 43;
const PRIZE = 62;

interface SnowBoxParts {
  lid: Node;
  light: Node;
  prize: Sprite;
  amount: Label;
  snow: Node;
}

/** A gift box of the booth. */
export class SnowBox extends Component {
  constructor(private readonly parts: SnowBoxParts) {
    super();
  }

  /** What is in it looks out; more chips are a higher pile. */
  open({ chips, magic }: PrizeRecord, chipRank: number): void {
    const { lid, prize, amount } = this.parts;
    this.calm();
    lid.active = false;
    prize.setPicture(chips ? chipPile(chipRank) : 'prize/magic');
    prize.node.active = true;
    amount.text = chips ? formatBigInt(Number(chips)) : `x${magic}`;
    prize.node.setPosition(0, 0);
    prize.node.run(moveTo(0.25, 0, PRIZE_Y).ease(easing.backOut));
  }

  shut(): void {
    const { lid, light, prize, amount } = this.parts;
    this.calm();
    this.node.opacity = 255;
    light.active = false;
    prize.node.active = false;
    amount.text = '';
    lid.active = true;
    lid.opacity = 0;
    lid.rotation = 0;
    lid.setPosition(0, LID_Y + 26);
    lid.run(together(fadeIn(0.1), moveTo(0.18, 0, LID_Y).ease(easing.quadIn)));
  }

  /** Snow on it; it trembles until it is known what is inside. */
  hit(): void {
    const { snow } = this.parts;
    snow.active = true;
    snow.opacity = 255;
    snow.scale = 0.3;
    snow.run(scaleTo(0.12, 0.8).ease(easing.backOut));
    this.node.run(sequence(scaleTo(0.06, 1.12, 0.82), scaleTo(0.22, 1).ease(easing.backOut)));
    this.node.run(repeatForever(sequence(rotateTo(0.05, 3), rotateTo(0.1, -3), rotateTo(0.05, 0))));
  }

  /** The lid flies off. */
  burst(prize: PrizeRecord, chipRank: number): void {
    const { lid, light, snow } = this.parts;
    this.open(prize, chipRank);
    this.node.z = 1;
    lid.active = true;
    lid.run(
      sequence(
        together(jumpTo(0.6, 70, -40, 110), rotateBy(0.6, 320), sequence(delay(0.35), fadeOut(0.25))),
        call((node) => {
          node.active = false;
        }),
      ),
    );
    snow.active = true;
    snow.run(together(fadeOut(0.3), scaleTo(0.3, 1.2)));
    light.active = true;
    light.scale = 0;
    light.run(scaleTo(0.25, 0.72).ease(easing.backOut));
    light.run(repeatForever(rotateBy(8, 360)));
  }

  /** Ends whatever still moves. */
  private calm(): void {
    const { node, parts } = this;
    for (const part of [node, parts.lid, parts.light, parts.prize.node, parts.snow]) part.stopAllActions();
    parts.snow.active = false;
    node.rotation = 0;
    node.scale = 1;
    node.z = 0;
  }
}

export function snowBox(kind: number, click: () => void): SnowBox {
  const lid = picture(`events/snow-lid-${kind}`, { name: 'lid', y: LID_Y }).node;
  const light = picture('events/rays', { name: 'light', y: 20, active: false }).node;
  const prize = picture('', { name: 'prize', width: PRIZE, height: PRIZE, active: false });
  const amount = title('', { name: 'amount', y: -2, size: 23, color: COLOR.gold, outline: COLOR.outline });
  const snow = picture('magic/snow-face', { name: 'snow', y: 8, active: false }).node;
  const view = new SnowBox({ lid, light, prize, amount, snow });
  const body = picture(`events/snow-box-${kind}`);
  const touch = new Node({ name: 'btn_box', y: 14, ...SIZE, components: [new Button({ click })] });
  new Node({ name: 'SnowBox', components: [view], children: [light, prize, body, amount, lid, snow, touch] });
  return view;
}
