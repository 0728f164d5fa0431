import { g } from '../../core/context';
import {
  Component,
  call,
  delay,
  fadeIn,
  fadeOut,
  jumpTo,
  Node,
  type Point,
  removeSelf,
  rotateBy,
  Skeleton,
  sequence,
  together,
} from '../../engine';
import { COLOR, GOLD_TEXT, picture, title } from '../../kit';

const BOMB_FLIGHT = 1;
/** Smaller amounts are plain digits. */
const SHORT_FROM = 10_000;
/** Between the own seat and the own cards. */
const LONGEST_AMOUNT = 134;
const ROCKET = { climbs: 1.4, shakesAfter: 0.4 };

/** What bursts, flies and floats over a Vindle table. All of it is gone with `clear`. */
export class VindleEffects extends Component {
  /** The last amount at each place. */
  private readonly amounts = new Map<Point, Node>();

  clear(): void {
    this.unscheduleAll();
    this.node.removeAllChildren();
  }

  /** A skeleton of the game, once, at a point of the table. */
  play(name: string, at: Point, clip = 'play'): void {
    const skeleton = new Skeleton(`spine/vindle/${name}`);
    const node = new Node({ name, ...at, components: [skeleton] });
    this.node.addChild(node);
    skeleton.play(0, clip, false, () => node.destroy());
  }

  /** Chips that somebody has won or paid can be read for a while, or until the next ones come at the same place. */
  showChips(chips: number, at: Point, align: 'left' | 'right'): void {
    const hasPaid = chips < 0;
    const sum = Math.abs(chips);
    const amount = (hasPaid ? '-' : '+') + (sum < SHORT_FROM ? sum : g.func.formatBigInt(sum));
    const look = { color: hasPaid ? COLOR.lost : GOLD_TEXT, outline: COLOR.outline, maxWidth: LONGEST_AMOUNT };
    const { node } = title(amount, { ...look, align, size: 32, node: { ...at, opacity: 0 } });
    this.amounts.get(at)?.destroy();
    this.amounts.set(at, node);
    this.node.addChild(node);
    node.run(sequence(delay(0.2), fadeIn(0.2), delay(1.5), fadeOut(0.2), removeSelf()));
  }

  /** From who has called to who has to pay. */
  throwBomb(from: Point, to: Point): void {
    const bomb = picture('vindle/bomb', from).node;
    const way = together(jumpTo(BOMB_FLIGHT, to.x, to.y, 100), rotateBy(BOMB_FLIGHT, 360));
    const explode = call(() => {
      g.audio.playSound('CALL_BOMB');
      this.play('VindleRoomBoomAnim/VindleRoomBoomAnim', to);
    });
    this.node.addChild(bomb);
    bomb.run(sequence(way, explode, removeSelf()));
  }

  /** A rocket climbs out of sight and comes down on somebody. */
  playBombAnim(at: Point, shake: () => void): void {
    g.audio.playSound('ROCKET_BOMB');
    this.play('RoomEffect/RoomEffect', { x: 0, y: 0 }, 'bomb_1');
    this.scheduleOnce(() => this.play('RoomEffect/RoomEffect', at, 'bomb_2'), ROCKET.climbs);
    this.scheduleOnce(shake, ROCKET.climbs + ROCKET.shakesAfter);
  }

  /** Somebody has thrown everything at once. */
  playZimoEffect(): void {
    g.audio.playSound('PLANE_FLY');
    this.play('RoomEffect/RoomEffect', { x: 0, y: 40 }, 'call');
  }
}
