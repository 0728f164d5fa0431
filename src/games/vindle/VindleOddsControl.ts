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
  fadeIn,
  fadeOut,
  type Label,
  moveTo,
  Node,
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
import type { StarPlace } from './rules/pilePlaces';
import { ODDS_POINT } from './vindleLayout';

const followMultiple = new ApiRequest({
  path: 'table/followMultiple',
  fields: ['gameType', 'classId'],
  reply: { followMultiple: str },
});

/** Seconds. */
const STAR = { gap: 0.1, wakes: 0.25, rises: 0.22, flies: 0.2, fades: 0.17 };
const NUMBER_GROWS = { swells: 0.25, gone: 0.2, settles: 0.17 };
const READ_TIME = 5;

const PLATE = { width: 204, height: 34 };
/** Multipliers from 10 on get a longer plate. It grows away from the deck. */
const LONG = { from: 1000, more: 26 };
const NUMBER = { x: 62, maxWidth: 68 };
/** Without a number its caption stands in the middle. */
const ALONE = 38;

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
  private odds = 0;
  private readonly stars = new Set<Node>();

  constructor(private readonly parts: OddsParts) {
    super();
  }

  isOddsClass(): boolean {
    return g.vindleLoginResponse?.tableType === VindleRoomDef.TableType.VINDLE_ODDS;
  }

  /** In hundredths. Between two hands there are none; other tables have none to see. */
  updateOdds(odds = 0): void {
    this.odds = odds;
    const { oddsLabel, plate, caption } = this.parts;
    const more = odds < LONG.from ? 0 : LONG.more;
    this.node.active = this.isOddsClass();
    oddsLabel.change({ text: odds ? `x${odds / 100}` : '', maxWidth: NUMBER.maxWidth + more });
    oddsLabel.node.x = NUMBER.x - more / 2;
    plate.width = PLATE.width + more + 2 * FRAME_ROOM;
    plate.x = -more / 2;
    caption.x = odds ? -more : ALONE;
  }

  clear(): void {
    const { node } = this.parts.oddsLabel;
    for (const star of this.stars) star.destroy();
    this.stars.clear();
    this.unscheduleAll();
    node.stopAllActions();
    node.scale = 1;
    node.opacity = 255;
    this.tip = undefined;
    this.updateOdds();
  }

  // ---- a call ----

  /** One star for each card of the call, from beside where they lie. */
  starAnim(odds: number, from: StarPlace, count: number): void {
    if (!this.isOddsClass()) return;
    // the cards of an earlier call may land after those of a later one
    this.odds = Math.max(this.odds, odds);
    for (let i = 1; i <= count; i++) this.fly(from, STAR.gap * i);
    this.scheduleOnce(() => this.grow(), STAR.gap * count + STAR.wakes + STAR.rises + STAR.flies + STAR.fades);
  }

  private fly({ x, y, side }: StarPlace, wait: number): void {
    const { wakes, rises, flies, fades } = STAR;
    const star = picture('effect/star', { x, y, scale: 0.65, opacity: 0, z: 1 }).node;
    const leap = (seconds: number, aside: number, up: number, turn: number, scale: number) =>
      together(moveTo(seconds, x + aside * side, y + up), rotateTo(seconds, turn * side), scaleTo(seconds, scale));
    const away = together(moveTo(flies, ODDS_POINT.x, ODDS_POINT.y), rotateTo(flies, 360), scaleTo(flies, 0.65));
    const burst = call(() => {
      this.stars.delete(star);
      this.playLightAnim();
    });
    this.stars.add(star);
    this.parts.animLayer.addChild(star);
    star.run(
      sequence(
        delay(wait),
        together(leap(wakes, 16, 2, -72, 0.9), fadeIn(wakes)),
        leap(rises, 29, 3, -135, 1.1),
        away,
        burst,
        fadeOut(fades),
        removeSelf(),
      ),
    );
  }

  private playLightAnim(): void {
    const light = new Skeleton('spine/vindle/OddsAnim/OddsAnim');
    this.parts.animLayer.addChild(new Node({ name: 'odds_light', ...ODDS_POINT, components: [light] }));
    light.play(0, 'play', false, () => light.node.destroy());
  }

  /** The old number swells and goes; the new one comes down in its place. */
  private grow(): void {
    const { node } = this.parts.oddsLabel;
    const { swells, gone, settles } = NUMBER_GROWS;
    g.audio.playSound('ODDS_ADD');
    node.stopAllActions();
    node.run(
      sequence(
        scaleTo(swells, 1.8),
        fadeOut(0),
        delay(gone),
        call(() => this.updateOdds(this.odds)),
        together(scaleTo(settles, 1), fadeIn(settles)),
      ),
    );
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
  const tipsLabel = text('', { name: 'tipsLabel', size: 17, wrapWidth: 208, lineHeight: 21 });
  const bubble = new Node({
    name: 'bubbleBg',
    // between the upper seat's cards and the deck
    x: -26,
    y: -70,
    active: false,
    children: [frame('toast', 228, 102), tipsLabel],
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
