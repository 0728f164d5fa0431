/*
 * Stands in for all players without a chair as one button with a counter. `setLookers` keeps the
 * list that `seatOf` later searches, so a name can only be found after the list has been set. The
 * factory puts the component on the button's own node, which is why `nudge` moves the whole
 * button.
 */
import { Button, Component, easing, Label, moveTo, type Point, sequence } from '../../engine';
import { redDot, roundButton } from '../../kit';
import type { TalkSeat } from '../../table/talk/TableTalk';
import type { Looker } from '../HundredInfo';
import { type AwardLight, awardLight } from './AwardLight';

/** All who stand around the table share this sign. */
export const CROWD = 254;
const NUDGE = 3;

/** Everybody without a chair: a button that tells how many they are. Their bets come from here. */
export class HundredCrowd extends Component {
  private lookers: readonly Looker[] = [];

  constructor(
    readonly point: Point,
    private readonly count: Label,
    private readonly award: AwardLight,
  ) {
    super();
  }

  /** Below the faces on the button. */
  get purse(): Point {
    return { x: this.point.x, y: this.point.y - 18 };
  }

  setLookers(lookers: readonly Looker[]): void {
    this.lookers = lookers;
    this.count.text = lookers.length;
    // The label's parent is the red dot, so the dot goes out together with its number when nobody
    // stands around.
    this.count.node.parent!.active = lookers.length > 0;
  }

  /** Somebody of them, as far as he is known. */
  seatOf(uid: number): TalkSeat {
    const looker = this.lookers.find((known) => known.uid === uid);
    // An empty name falls back to the uid as well, while an empty gender stays as it is: only a
    // missing one becomes 'f'.
    const player = { userName: looker?.name || String(uid), gender: looker?.gender ?? 'f', sPic: looker?.sPic };
    return { seatId: CROWD, player, updateGift: () => undefined };
  }

  nudge(): void {
    const { x, y } = this.point;
    // Both moves aim at absolute places, so a nudge cut short by the next one still ends at
    // `point`.
    this.node.stopAllActions();
    this.node.run(sequence(moveTo(0.07, x - NUDGE, y).ease(easing.backOut), moveTo(0.03, x, y)));
  }

  playNotSeatWinAnim(): void {
    this.award.shine();
  }

  reset(): void {
    this.award.stop();
  }

  onClick(click: () => void): void {
    this.node.component(Button).onClick(click);
  }
}

export function hundredCrowd(point: Point): HundredCrowd {
  const award = awardLight({ scale: 0.8, z: -1 });
  const dot = redDot({ x: 20, y: 20, count: 0, active: false });
  const count = dot.get('label').component(Label);
  count.change({ maxWidth: 24 });
  const control = roundButton({ name: 'room_not_seat_btn', icon: 'icon/friends', iconSize: 46, ...point });
  const crowd = new HundredCrowd(point, count, award);
  control.node.addComponent(crowd);
  control.node.addChild(award.node, -1);
  control.node.addChild(dot);
  return crowd;
}
