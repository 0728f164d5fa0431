import { easing, moveTo, type Point, sequence } from '../../engine';
import { picture } from '../../kit';
import { openProfile } from '../../table/profile/openProfile';
import { seatView } from '../../table/seats/seatView';
import { type SeatOptions, type SeatParts, TableSeat } from '../../table/seats/TableSeat';
import { type AwardLight, awardLight } from './AwardLight';

const NUDGE = 3;
const GIFT_SIDE = 42;

/** Who wears none is only reminded of gifts. */
export const giftOpacity = (giftId: number): number => (giftId ? 255 : 180);

/** A chair at a table for a hundred. It always shows somebody else. */
export class HundredSeat extends TableSeat {
  constructor(
    place: number,
    /** Where it stands at the table. */
    readonly point: Point,
    parts: SeatParts,
    options: SeatOptions,
    /** Lies below all seats: it would wash out a neighbour's chips. */
    readonly award: AwardLight,
  ) {
    super(place, parts, options);
  }

  override onLoad(): void {
    super.onLoad();
    this.setPlace(this.seatId);
    // nobody is asked to take it
    const { sitDown } = this.parts;
    sitDown.removeAllChildren();
    sitDown.addChild(picture('table/ring').node);
  }

  /** At the side away from the table. */
  override get giftPoint(): Point {
    return { x: Math.sign(this.point.x) * GIFT_SIDE, y: 0 };
  }

  /** Where chips come from and go to: clear of his face. */
  get purse(): Point {
    const { x, y } = this.point;
    return { x, y: y + this.parts.chips.node.y * this.node.scale };
  }

  /** He throws a chip towards the middle. */
  nudge(): void {
    const { x, y } = this.point;
    const there = moveTo(0.07, x - Math.sign(x) * NUDGE, y).ease(easing.backOut);
    this.node.stopAllActions();
    this.node.setPosition(x, y);
    this.node.run(sequence(there, moveTo(0.03, x, y)));
  }

  playHundredWinAnim(): void {
    if (!this.isEmpty) this.award.shine();
  }

  override updateGift(giftId: number): void {
    super.updateGift(giftId);
    this.parts.gift.node.opacity = giftOpacity(giftId);
  }

  override reset(): void {
    super.reset();
    this.award.stop();
  }
}

export function hundredSeat(place: number, point: Point, scale: number): HundredSeat {
  const award = awardLight({ x: point.x, y: point.y + 12 * scale, scale });
  const options: SeatOptions = {
    arrivalClips: { sits: 'korrin1', returns: 'korrin2' },
    giftPlaces: [],
    isSelfSeated: () => true,
    openProfile,
  };
  const seat = seatView({
    make: (parts) => new HundredSeat(place, point, parts, options, award),
  }) as HundredSeat;
  seat.node.setPosition(point.x, point.y);
  seat.node.scale = scale;
  return seat;
}
