import { g } from '../../core/context';
import { TableBeanEvent } from '../../core/events';
import { hear } from '../../core/events/hear';
import {
  type Action,
  type AssetKinds,
  bezierTo,
  Component,
  call,
  delay,
  display,
  easing,
  fadeTo,
  loader,
  moveTo,
  Node,
  type Point,
  place,
  removeSelf,
  rotateBy,
  Skeleton,
  type SkeletonData,
  type SoundId,
  sequence,
  together,
} from '../../engine';
import { picture } from '../../kit';
import type { MagicKind } from './MagicInfo';

const STRAIGHT_TIME = 0.7;
const THROW_TIME = 0.5;
/** A throw rises by this part of its length. */
const LIFT = 0.16;
const TURN_LENGTH = 500;
/** Copies that follow the flying thing, smaller and smaller. Fainter ones would take on the colour of the felt. */
const TRAIL = [0.7, 0.5, 0.3];
const TRAIL_GAP = 0.035;
/** Seconds of a missile's way: out of sight, and down again. Its sound bangs after so many. */
const HIGH_UP = 1;
const FALL = 0.4;
const BANG_HEARD = 2.1;

/** One magic emoji on its way from seat to seat, and what it does when it gets there. It goes by itself. */
export class MagicNode extends Component {
  private sound?: SoundId;
  /** The thing itself, at the end of its way. */
  private arrived?: Node;
  private hasScene = false;
  private readonly scene = new Skeleton();

  constructor(
    private readonly id: number,
    private readonly kind: MagicKind,
    private readonly from: Point,
    private readonly to: Point,
    /** Who it is for; nobody knows the dealer's chair. */
    readonly target?: object,
  ) {
    super();
  }

  override onLoad(): void {
    hear(this, { [TableBeanEvent.EVT_TABLE_READY_STATUS]: () => this.stopMagicSound() });
    this.node.addChild(new Node({ name: 'scene', active: false, components: [this.scene] }));
    const path = `spine/magic/Magic${this.id}/Magic${this.id}`;
    this.load('picture', this.icon, () => this.kind.flight === 'straight' && this.flyStraight());
    this.load('skeleton', path, (data) => this.onScene(data));
  }

  override onDestroy(): void {
    this.stopMagicSound();
  }

  stopMagicSound(): void {
    g.audio.stopSound(this.sound);
    this.unscheduleAll();
  }

  private get icon(): string {
    return `magic/magic_icon_${this.id}`;
  }

  /** Without its pictures there is nothing to throw. */
  private load<Kind extends 'skeleton' | 'picture'>(kind: Kind, path: string, done: (asset: AssetKinds[Kind]) => void) {
    const id = loader.load(kind, path, (asset) => (asset ? done(asset) : this.node.destroy()));
    this.onEnd(() => loader.cancel(id));
  }

  private onScene(data: SkeletonData): void {
    this.hasScene = true;
    this.scene.setData(data);
    if (this.kind.flight === 'missile') this.flyMissile();
    else if (this.kind.flight === 'thrown') this.fly(this.throwOnCurve(), 0.1);
    else this.land();
  }

  /** It may be under way before anybody knows what it will do there. */
  private flyStraight(): void {
    this.fly(moveTo(STRAIGHT_TIME, this.to.x, this.to.y), 0.2);
  }

  /** The thing itself, with a few copies in its wake. */
  private fly(way: Action, pause: number): void {
    const arrive = call((icon) => {
      this.arrived = icon;
      this.land();
    });
    this.addIcon(255).run(sequence(way, delay(pause), arrive));
    TRAIL.forEach((scale, i) => {
      const copy = this.addIcon(0, -i - 1);
      copy.scale = scale;
      copy.run(sequence(delay((i + 1) * TRAIL_GAP), fadeTo(0, 255), way, removeSelf()));
    });
  }

  private addIcon(opacity: number, z = 0): Node {
    return this.node.addChild(picture(this.icon, { ...this.from, opacity, z }).node);
  }

  private throwOnCurve(): Action {
    const { from, to } = this;
    const length = Math.hypot(to.x - from.x, to.y - from.y);
    const top = { x: (from.x + to.x) / 2, y: (from.y + to.y) / 2 + LIFT * length };
    const turns = Math.ceil(length / TURN_LENGTH) * (from.x < to.x ? 1 : -1);
    return together(
      bezierTo(THROW_TIME, top, top, to).ease(easing.expoIn),
      rotateBy(THROW_TIME, 360 * turns).ease(easing.expoIn),
    );
  }

  private land(): void {
    if (!this.arrived || !this.hasScene) return;
    this.arrived.destroy();
    this.scene.node.setPosition(this.to.x, this.to.y);
    const { sound, soundDelay = 0 } = this.kind;
    this.scheduleOnce(() => this.play(sound), soundDelay);
    this.boom();
  }

  /** Up and out of sight, and down again where it hurts. */
  private flyMissile(): void {
    const { from, to, scene } = this;
    const above = display.height / 2 + 110;
    const rise = (above - from.y) / display.height;
    this.play(this.kind.sound, BANG_HEARD / (rise + HIGH_UP + FALL));
    scene.node.active = true;
    scene.play(0, 'fly', true);
    scene.node.setPosition(from.x, from.y);
    scene.node.run(
      sequence(
        moveTo(rise, from.x, above).ease(easing.powerOut(rise)),
        delay(HIGH_UP),
        place(to.x, display.height / 2),
        call(() => this.boom()),
        moveTo(FALL, to.x, to.y).ease(easing.powerIn(FALL)),
      ),
    );
  }

  private boom(): void {
    this.scene.node.active = true;
    this.scene.play(0, 'boom', false, () => this.node.destroy());
  }

  private play(sound: MagicKind['sound'], speed?: number): void {
    this.sound = g.audio.playSound(sound, false, speed);
  }
}
