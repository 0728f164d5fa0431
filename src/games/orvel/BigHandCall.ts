import { g } from '../../core/context';
import { Component, call, display, fadeTo, Node, Shape, Skeleton, sequence } from '../../engine';
import { COLOR } from '../../kit';
import { OrvelCardType } from '../../protocol/games/orvelCodes';

/** The own big hands each have a figure of their own; those of others share one and need more to be called out. */
const OWN: Readonly<Record<number, string>> = {
  [OrvelCardType.FLUSH]: 'specialCardTypeFlush',
  [OrvelCardType.FULL_HOUSE]: 'specialCardTypeCalabash',
  [OrvelCardType.FOUR_OF_A_KIND]: 'specialCardTypeFourKind',
  [OrvelCardType.STRAIGHT_FLUSH]: 'specialCardTypeStraightFlush',
  [OrvelCardType.ROYAL_FLUSH]: 'specialCardTypeRoyalFlush',
};
const OTHERS: Readonly<Record<number, string>> = {
  [OrvelCardType.FOUR_OF_A_KIND]: 'Quad',
  [OrvelCardType.STRAIGHT_FLUSH]: 'Straight Flush',
  [OrvelCardType.ROYAL_FLUSH]: 'Royalflush',
};
const OTHERS_FIGURE = 'CardType_01';
const DUSK = 0.3;
/** How much is left of what stands around. */
const DIM = 70;
/** Seconds that an own one is celebrated. */
const OWN_TIME = 5;

/** Calls out over the table that a big hand has won. For the own one all else steps back behind the cards. */
export class BigHandCall extends Component {
  /** An own one is being celebrated. */
  isOwn = false;
  /** Buttons and whatever else would shine beside it. */
  surroundings: readonly Node[] = [];

  /** `cover` lies between the table and the cards. */
  constructor(readonly cover: Node) {
    super();
  }

  /** Answers whether the hand is big enough; then `done` is told at the end. */
  play(cardType: number, isOwn: boolean, done: () => void): boolean {
    const clip = isOwn ? OWN[cardType] && 'play' : OTHERS[cardType];
    if (!clip) return false;
    this.clear();
    const figure = isOwn ? OWN[cardType] : OTHERS_FIGURE;
    const anim = new Skeleton(`spine/OrvelBigCardTypeAnim/${figure}/${figure}`);
    this.node.addChild(new Node({ name: 'big_cardtype_anim', components: [anim] }));
    g.audio.playSound('ORVEL_WIN_BIG_TYPE');
    const end = () => {
      this.end();
      done();
    };
    if (isOwn) {
      this.dim();
      anim.play(0, clip);
      this.scheduleOnce(end, OWN_TIME);
    } else anim.play(0, clip, false, end);
    return true;
  }

  clear(): void {
    this.isOwn = false;
    this.unscheduleAll();
    this.node.removeAllChildren();
    this.cover.stopAllActions();
    this.cover.active = false;
    for (const node of this.surroundings) {
      node.stopAllActions();
      node.opacity = 255;
    }
  }

  /** Nothing at the table can be touched meanwhile. */
  private dim(): void {
    this.isOwn = true;
    const blocker = new Node({ name: 'touch_cover', width: this.cover.width, height: this.cover.height });
    blocker.on('start', (event) => event.stop(), this);
    this.node.addChild(blocker);
    this.cover.active = true;
    this.cover.opacity = 0;
    this.cover.run(fadeTo(DUSK, 255));
    this.light(DIM);
  }

  private light(opacity: number): void {
    for (const node of this.surroundings) node.run(fadeTo(DUSK, opacity));
  }

  private end(): void {
    this.isOwn = false;
    this.node.removeAllChildren();
    this.light(255);
    if (this.cover.active)
      this.cover.run(
        sequence(
          fadeTo(DUSK, 0),
          call(() => this.clear()),
        ),
      );
  }
}

export function bigHandCall(): BigHandCall {
  const width = 2 * display.width;
  const height = 2 * display.height;
  const shade = new Shape({ kind: 'rect', width, height, fill: { color: COLOR.night, alpha: 0.55 } });
  const cover = new Node({ name: 'window_cover', width, height, active: false, components: [shade] });
  const bigHand = new BigHandCall(cover);
  new Node({ name: 'big_hand_call', y: 122, components: [bigHand] });
  return bigHand;
}
