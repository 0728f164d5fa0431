/*
 * Draws one place of the booth as a shut box, a prize with its amount, or the burst that turns the
 * first into the second. snowBox builds the nodes once and hands the component the ones it moves,
 * so every state reuses the same nodes. show and shut set a resting state, while hit starts a
 * tremble with no end of its own. show and shut begin with calm, and burst reaches it through
 * show, which keeps leftovers of earlier motion out of the next state.
 */
import type { PrizeRecord } from '../../core/records';
import {
  Button,
  Component,
  call,
  delay,
  easing,
  fadeOut,
  jumpTo,
  type Label,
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
import { prizeEntries, prizePicture } from '../../shell/prizes/prizeEntries';

/** Up to the next shelf. */
const ROOM = { width: 150, height: 92 };
const BOX_Y = -2;
/**
 * Used both when the lid is built and when calm puts it back, so the two places cannot drift
 * apart.
 */
const LID_Y = 32;

interface SnowBoxParts {
  /** What stands on the shelf: a prize with its amount, or the box around it. */
  prize: Node;
  box: Node;
  picture: Sprite;
  amount: Label;
  body: Node;
  lid: Node;
  light: Node;
  snow: Node;
}

/** A place on the shelves of the booth. */
export class SnowBox extends Component {
  constructor(private readonly parts: SnowBoxParts) {
    super();
  }

  /** The first thing of a prize. Where the server names none the place is bare. */
  show(won: PrizeRecord): void {
    // Further entries are ignored; an empty list gives undefined, which hides the prize and leaves
    // the old picture and amount untouched.
    const [entry] = prizeEntries(won);
    const { prize, box, picture, amount } = this.parts;
    this.calm();
    box.active = false;
    prize.active = entry !== undefined;
    if (!entry) return;
    picture.setPicture(prizePicture(entry));
    // Chips go through the big number format, while a quantity of 3 of anything else reads "x3".
    amount.text = entry.prizetType === 'chips' ? formatBigInt(entry.quantity) : `x${entry.quantity}`;
  }

  shut(): void {
    const { prize, box } = this.parts;
    this.calm();
    // calm restores the opacity of body and lid but not of the whole place, so that is done here.
    this.node.opacity = 255;
    prize.active = false;
    box.active = true;
  }

  /** Snow on it; it trembles until it is known what is inside. */
  hit(): void {
    const { snow } = this.parts;
    snow.active = true;
    snow.opacity = 255;
    snow.scale = 0.3;
    snow.run(scaleTo(0.12, 0.8).ease(easing.backOut));
    this.node.run(sequence(scaleTo(0.06, 1.12, 0.82), scaleTo(0.22, 1).ease(easing.backOut)));
    // One swing takes 0.05 + 0.1 + 0.05 = 0.2 seconds and repeats until calm stops the node's
    // actions. It turns the node while the squash above scales it, so both can run at once.
    this.node.run(repeatForever(sequence(rotateTo(0.05, 3), rotateTo(0.1, -3), rotateTo(0.05, 0))));
  }

  /** The lid flies off, and there it stands. */
  burst(won: PrizeRecord): void {
    const { prize, box, body, lid, light, snow } = this.parts;
    // Must come first: it stops the tremble, restores body and lid, and also hides the box, which
    // is switched on again below. If the record names no prize, the prize node stays inactive and
    // only box, snow and light are seen.
    this.show(won);
    this.node.z = 1;
    box.active = true;
    body.run(together(fadeOut(0.2), scaleTo(0.2, 1.2, 0.7)));
    // The fade waits 0.35 seconds and takes 0.25, so it ends together with the 0.6 second jump and
    // turn. Only then is the box switched off; doing it earlier would cut the lid's flight short.
    lid.run(
      sequence(
        together(jumpTo(0.6, 70, -40, 110), rotateBy(0.6, 320), sequence(delay(0.35), fadeOut(0.25))),
        call(() => {
          box.active = false;
        }),
      ),
    );
    snow.active = true;
    snow.run(together(fadeOut(0.3), scaleTo(0.3, 1.2)));
    prize.scale = 0.2;
    prize.run(scaleTo(0.3, 1.1).ease(easing.backOut));
    light.active = true;
    light.scale = 0;
    light.run(scaleTo(0.25, 0.8).ease(easing.backOut));
    // One full turn in 8 seconds, without end; the next show, shut or burst stops it through calm.
    light.run(repeatForever(rotateBy(8, 360)));
  }

  /** Ends whatever still moves. */
  private calm(): void {
    const { node, parts } = this;
    const { prize, body, lid, light, snow } = parts;
    for (const part of [node, prize, body, lid, light, snow]) {
      part.stopAllActions();
      part.scale = 1;
      part.rotation = 0;
    }
    // burst fades both to nothing, so without this the next shut would bring back an invisible
    // box.
    for (const part of [body, lid]) part.opacity = 255;
    lid.setPosition(0, LID_Y);
    light.active = snow.active = false;
    node.z = 0;
  }
}

export function snowBox(click: () => void): SnowBox {
  const light = picture('events/rays', { name: 'light', active: false }).node;
  const look = picture('', { name: 'picture', y: 11, width: 118, height: 90 });
  const amount = title('', { name: 'amount', y: -26, size: 26, color: COLOR.gold, outline: COLOR.outline });
  // a dark wand before dark lacquer
  const glow = picture('light/glow', { width: 150, height: 130 });
  const prize = new Node({ name: 'prize', children: [glow, look, amount] });
  const body = picture('events/snow-box', { name: 'body', y: BOX_Y }).node;
  const lid = picture('events/snow-lid', { name: 'lid', y: LID_Y }).node;
  const box = new Node({ name: 'box', active: false, children: [body, lid] });
  const snow = picture('magic/snow-face', { name: 'snow', y: 8, active: false }).node;
  const view = new SnowBox({ prize, box, picture: look, amount, body, lid, light, snow });
  const touch = new Node({ name: 'btn_box', y: 14, ...ROOM, components: [new Button({ click })] });
  // The component belongs to this node, which callers reach as the node of the returned view.
  new Node({ name: 'SnowBox', components: [view], children: [light, prize, box, snow, touch] });
  return view;
}
