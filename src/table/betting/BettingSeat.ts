import { g } from '../../core/context';
import { type Action, easing, type Label, moveTo, Node, Skeleton, type Sprite } from '../../engine';
import { COLOR, FRAME_ROOM, frame, TONE_OUTLINE, title } from '../../kit';
import { seatView } from '../seats/seatView';
import { JUMP, type SeatOptions, type SeatParts, TableSeat } from '../seats/TableSeat';
import { type TurnRing, turnRing } from './TurnRing';

type PillTone = 'green' | 'amber' | 'grey';

/** What a player did last stands over his head. */
const TITLES = {
  check: 'green',
  call: 'green',
  raise: 'amber',
  fold: 'grey',
} satisfies Record<string, PillTone>;

/** "name" is none: the player's name says enough. */
export type SeatTitle = keyof typeof TITLES | 'allin' | 'name';

interface BettingSeatParts extends SeatParts {
  ring: TurnRing;
  allIn: Skeleton;
  /** Behind the whole seat. */
  allInGlow: Skeleton;
  action: { node: Node; background: Sprite; label: Label };
}

/** A chair at a betting table: the turn's time runs round the head, the last action stands above it. */
export class BettingSeat extends TableSeat {
  private readonly looks: BettingSeatParts;
  private grey = false;

  constructor(seatId: number, parts: BettingSeatParts, options: SeatOptions) {
    super(seatId, parts, options);
    this.looks = parts;
  }

  override reset(): void {
    super.reset();
    this.stopTimer();
    this.setTopTitleText('name');
  }

  get isGray(): boolean {
    return this.grey;
  }

  override setSeatGray(isGray: boolean): void {
    this.grey = isGray;
    super.setSeatGray(isGray);
  }

  protected override rise(): Action {
    return moveTo(0.5, 0, JUMP).ease(easing.backOut);
  }

  /** Only the own player learns that the server plays for him. */
  override showTrust(): void {}

  runTimer(seconds: number, startedAt?: number): void {
    this.looks.ring.runTimer(seconds, this.isMySelf, startedAt);
  }

  stopTimer(): void {
    this.looks.ring.reset();
  }

  /** What it has cost him lies before his seat. */
  setTopTitleText(kind: SeatTitle): void {
    if (kind === 'allin') {
      this.showAllInAnim();
      return;
    }
    const { action, allIn, allInGlow, name } = this.looks;
    allIn.node.active = false;
    allInGlow.node.active = false;
    name.node.active = true;
    action.node.active = kind !== 'name';
    if (kind === 'name') return;
    const tone = TITLES[kind];
    action.label.change({
      text: g.lang.getContent(`table.${kind}`),
      outline: { color: TONE_OUTLINE[tone], width: 3.5 },
    });
    action.background.setPicture(`kit/pill-${tone}`);
    action.background.node.width = action.label.node.width + 20 + 2 * FRAME_ROOM;
  }

  /** Bursts out once and goes on burning until the hand is over. */
  showAllInAnim(): void {
    const { allIn, allInGlow, action, name } = this.looks;
    if (allIn.node.active) return;
    action.node.active = false;
    // the words stand in its place
    name.node.active = false;
    allIn.node.active = true;
    allIn.play(0, 'play1', false, () => allIn.play(0, 'play2', true));
    allInGlow.node.active = true;
    allInGlow.play(0, 'play', true);
  }
}

const GIFT_SIDE = 47;
const giftPlaces = [-1, -1, -1, -1, 1, 1, 1].map((side) => ({ x: side * GIFT_SIDE, y: 0 }));
const ABOVE_HEAD = 55;

export type BettingSeatOptions = Omit<SeatOptions, 'giftPlaces'>;

export function bettingSeat(seatId: number, options: BettingSeatOptions): BettingSeat {
  const ring = turnRing();
  const allIn = new Skeleton('spine/AllInAnim/AllInAnim');
  const allInGlow = new Skeleton('spine/AllInAnim/SeatAllInAnim');
  const background = frame('pill-green', 60, 25);
  const label = title('', { size: 17, color: COLOR.white });
  const action = new Node({ name: 'title', y: ABOVE_HEAD, active: false, children: [background, label] });
  return seatView({
    make: (parts) => {
      parts.headNode.addChild(ring.node);
      parts.headNode.addChild(new Node({ name: 'allin_anim', z: -1, active: false, components: [allIn] }));
      const looks = { ...parts, ring, allIn, allInGlow, action: { node: action, background, label } };
      return new BettingSeat(seatId, looks, { giftPlaces, ...options });
    },
    children: [new Node({ name: 'seat_allin_anim', z: -1, active: false, components: [allInGlow] }), action],
  }) as BettingSeat;
}
