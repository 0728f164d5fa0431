import { g } from '../../core/context';
import { games } from '../../core/games';
import { ApiRequest } from '../../core/http/ApiRequest';
import { str } from '../../core/http/shape';
import { whileHere } from '../../core/http/whileHere';
import { fillPlain } from '../../core/lang/fill';
import {
  Button,
  Component,
  call,
  delay,
  easing,
  fadeIn,
  fadeOut,
  type Label,
  moveTo,
  Node,
  type Point,
  removeSelf,
  rotateTo,
  Skeleton,
  scaleTo,
  sequence,
  together,
} from '../../engine';
import { COLOR, FRAME_ROOM, frame, picture, text, title } from '../../kit';
import { host } from '../../platform/host';
import { VindleRoomDef } from '../../protocol/games/vindleCodes';
import { ODDS_POINT } from './vindleLayout';

const followMultiple = new ApiRequest({
  path: 'table/followMultiple',
  fields: ['gameType', 'classId'],
  reply: { followMultiple: str },
});

const STAR = { rise: 0.35, fly: 0.3, gap: 0.1 };
const READ_TIME = 5;
const NO_CALLS = 100;

const PLATE = { width: 204, height: 34 };
/** Multipliers from 10 on get a longer plate. It grows away from the deck. */
const LONG = { from: 1000, more: 26 };
const NUMBER = { x: 62, maxWidth: 68 };

interface OddsParts {
  plate: Node;
  /** What the number is, at the plate's left end. */
  caption: Node;
  oddsLabel: Label;
  bubble: Node;
  tipsLabel: Label;
  /** Stars fly here. */
  animLayer: Node;
}

/** The multiplier that grows with every call, at tables that have one. */
export class VindleOddsControl extends Component {
  private tip?: string;
  /** What it is now, though stars may still be on their way to show it. */
  private odds = NO_CALLS;
  private readonly stars = new Set<Node>();

  constructor(private readonly parts: OddsParts) {
    super();
  }

  isOddsClass(): boolean {
    return g.vindleLoginResponse?.tableType === VindleRoomDef.TableType.VINDLE_ODDS;
  }

  /** In hundredths. Other tables have none to see. */
  updateOdds(odds = NO_CALLS): void {
    this.odds = odds;
    const { oddsLabel, plate, caption } = this.parts;
    const more = odds < LONG.from ? 0 : LONG.more;
    this.node.active = this.isOddsClass();
    oddsLabel.change({ text: `x${odds / 100}`, maxWidth: NUMBER.maxWidth + more });
    oddsLabel.node.x = NUMBER.x - more / 2;
    plate.width = PLATE.width + more + 2 * FRAME_ROOM;
    plate.x = -more / 2;
    caption.x = -more;
  }

  clear(): void {
    for (const star of this.stars) star.destroy();
    this.stars.clear();
    this.unscheduleAll();
    this.parts.oddsLabel.node.stopAllActions();
    this.parts.oddsLabel.node.scale = 1;
    this.updateOdds();
  }

  // ---- a call ----

  /** One star for each card of the call, from beside where they lie. */
  starAnim(odds: number, from: Point, count: number): void {
    if (!this.isOddsClass()) return;
    // the cards of an earlier call may land after those of a later one
    this.odds = Math.max(this.odds, odds);
    for (let i = 1; i <= count; i++) this.fly(from, STAR.gap * i);
    this.scheduleOnce(() => this.grow(), STAR.gap * count + STAR.rise + STAR.fly);
  }

  private fly({ x, y }: Point, wait: number): void {
    const { rise, fly } = STAR;
    const side = x > ODDS_POINT.x ? 1 : -1;
    const star = picture('effect/star', { x, y, scale: 0, z: 1 }).node;
    const up = together(moveTo(rise, x + 24 * side, y + 6), rotateTo(rise, 135 * side), scaleTo(rise, 1.1));
    const away = together(moveTo(fly, ODDS_POINT.x, ODDS_POINT.y), rotateTo(fly, 360), scaleTo(fly, 0.6));
    const burst = call(() => {
      this.stars.delete(star);
      this.playLightAnim();
    });
    this.stars.add(star);
    this.parts.animLayer.addChild(star);
    star.run(sequence(delay(wait), up, away, burst, fadeOut(0.16), removeSelf()));
  }

  private playLightAnim(): void {
    const light = new Skeleton('spine/vindle/OddsAnim/OddsAnim');
    this.parts.animLayer.addChild(new Node({ name: 'odds_light', ...ODDS_POINT, components: [light] }));
    light.play(0, 'play', false, () => light.node.destroy());
  }

  private grow(): void {
    g.audio.playSound('ODDS_ADD');
    this.updateOdds(this.odds);
    this.parts.oddsLabel.node.run(sequence(scaleTo(0.15, 1.9), scaleTo(0.25, 1).ease(easing.backOut)));
  }

  // ---- what it means ----

  /** Once for every player by itself, and whenever he asks. */
  showTips(isAsked = false): void {
    if (!this.isOddsClass()) return;
    const key = `${g.user.uid}_oddtips`;
    if (!isAsked && host.storage.getItem(key)) return;
    if (this.tip) {
      host.storage.setItem(key, '1');
      this.showBubble(this.tip);
    } else this.fetchTip(isAsked);
  }

  private fetchTip(isAsked: boolean): void {
    const query = { gameType: games.vindle.serverKey, classId: g.vindleLoginResponse?.classId };
    followMultiple.send(
      query,
      whileHere(this, {
        done: ({ followMultiple: multiple }) => {
          if (!this.isValid) return;
          this.tip = fillPlain(g.lang.getContent('room.oddsTips'), { 1: multiple });
          this.showTips(isAsked);
        },
      }),
    );
  }

  private showBubble(words: string): void {
    const { bubble, tipsLabel } = this.parts;
    tipsLabel.text = words;
    bubble.stopAllActions();
    bubble.opacity = 0;
    bubble.active = true;
    const gone = call(() => {
      bubble.active = false;
    });
    bubble.run(sequence(fadeIn(0.3), delay(READ_TIME), fadeOut(0.5), gone));
  }
}

export function vindleOddsControl(animLayer: Node): VindleOddsControl {
  const oddsLabel = title('', { name: 'oddslabel', ...NUMBER, size: 22, color: COLOR.gold });
  const words = text(g.lang.getContent('room.oddsLabel'), {
    name: 'suffixlabel',
    x: -20,
    size: 17,
    color: COLOR.light,
  });
  const caption = new Node({ name: 'caption', children: [picture('effect/star', { x: -80, scale: 0.7 }), words] });
  const plate = frame('pill', PLATE.width, PLATE.height, { name: 'labelBg' }).node;
  const tipsLabel = text('', { name: 'tipsLabel', size: 17, wrapWidth: 216, lineHeight: 21 });
  const bubble = new Node({
    name: 'bubbleBg',
    // between the upper seat's cards and the deck
    x: -19,
    y: -70,
    active: false,
    children: [frame('toast', 240, 96), tipsLabel],
  });
  const odds = new VindleOddsControl({ plate, caption, oddsLabel, bubble, tipsLabel, animLayer });
  new Node({
    name: 'odds_node',
    ...ODDS_POINT,
    width: 210,
    height: 44,
    active: false,
    components: [odds, new Button(() => odds.showTips(true))],
    children: [plate, caption, oddsLabel, bubble],
  });
  return odds;
}
