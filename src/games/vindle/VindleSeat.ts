/*
 * Adapts the common table seat to this game: how a player comes and goes, the call text over his
 * head and the lights round it. Positions come from the layout by the place at which the seat is
 * drawn, where place 0 is the one at the bottom. Text and lights are made once, start hidden and
 * are switched on and off; a reset hides both.
 */
import { g } from '../../core/context';
import {
  call,
  easing,
  fadeOut,
  type Label,
  moveBy,
  moveTo,
  Node,
  type Point,
  Skeleton,
  sequence,
  together,
} from '../../engine';
import { COLOR, title } from '../../kit';
import { floatUp, OVER_HEAD } from '../../table/floatUp';
import { HEAD_Y } from '../../table/seats/headEdge';
import { seatView } from '../../table/seats/seatView';
import { type SeatOptions, type SeatParts, TableSeat } from '../../table/seats/TableSeat';
import { inward, type VindleLayout } from './vindleLayout';

interface VindleSeatParts extends SeatParts {
  callText: Label;
  winLights: Skeleton;
}

/**
 * Needs a point for each place at which a seat can be drawn, as the lookup isn't checked.
 */
interface VindleSeatOptions extends SeatOptions {
  /** Where chairs stand. */
  places: readonly Point[];
}

/** How far a player comes, and how far he is seen going. */
const ARRIVAL = { aside: 100, down: 100 };
const DEPARTURE = { aside: 150, down: 120 };

/** A chair at a Vindle table. The server seats everybody, so a free one is no offer. */
export class VindleSeat extends TableSeat {
  constructor(
    seatId: number,
    protected override readonly parts: VindleSeatParts,
    protected override readonly options: VindleSeatOptions,
  ) {
    super(seatId, parts, options);
  }

  override reset(): void {
    super.reset();
    this.hideHeadFrameAnim();
    this.hideCallAnim();
  }

  /** Nobody gives presents in a lesson. */
  override showGiftShopBtn(giftId: number): void {
    if (!g.isVindleRoomGuide) super.showGiftShopBtn(giftId);
  }

  /**
   * The background of a free chair is replaced by hiding the seat altogether.
   */
  override showSeatBg(): void {
    this.hide();
  }

  // ---- coming and going ----

  override playSitDownAnim(isAnimated = true): void {
    // The common part runs without its animation, because the movement follows below.
    super.playSitDownAnim(false);
    const { node } = this;
    const { x, y } = this.options.places[this.place]!;
    const way = isAnimated ? this.outward(ARRIVAL) : { x: 0, y: 0 };
    // A departure may still be running; its movement would pull the seat away from the point set
    // next.
    node.stopAllActions();
    node.setPosition(x + way.x, y + way.y);
    if (isAnimated) node.run(moveTo(0.3, x, y).ease(easing.circleOut));
  }

  /**
   * Moves relative to where the seat stands now. The seat is left shifted and faded; sitting down
   * sets an absolute position again.
   */
  override playLogoutAnim(): void {
    const { x, y } = this.outward(DEPARTURE);
    this.node.stopAllActions();
    this.node.run(together(moveBy(0.2, x, y).ease(easing.backIn), fadeOut(0.2)));
  }

  /** To the nearest edge of the display. */
  private outward({ aside, down }: typeof ARRIVAL): Point {
    // The bottom seat moves straight down, the others sideways and against `inward`. Where that
    // gives 1, an arrival starts 100 units to the left, and where it gives -1, 100 to the right.
    return this.place === 0 ? { x: 0, y: -down } : { x: -aside * inward(this.place), y: 0 };
  }

  // ---- what happens to the player ----

  /** He has answered somebody's card. */
  playCallAnim(): void {
    const { node } = this.parts.callText;
    // A second call may come while the first text still floats; stopping that one keeps its end
    // from hiding the new text.
    this.hideCallAnim();
    node.active = true;
    node.run(
      sequence(
        floatUp(node, OVER_HEAD, 0.5),
        call(() => this.hideCallAnim()),
      ),
    );
  }

  /**
   * Also used before a hand's cards are shown, so it has to work when no text is up.
   */
  hideCallAnim(): void {
    const { node } = this.parts.callText;
    node.stopAllActions();
    node.active = false;
  }

  /** Lights round the winner's head until the next hand. */
  playHeadFrameAnim(): void {
    this.parts.winLights.node.active = true;
    // Loops, so it lasts until `hideHeadFrameAnim` hides the node.
    this.parts.winLights.play(0, 'play', true);
  }

  hideHeadFrameAnim(): void {
    this.parts.winLights.node.active = false;
  }
}

/**
 * The text and the lights are handed over twice: as parts, so that the seat can drive them, and as
 * children, so that they are drawn with it.
 */
export function vindleSeat(
  seatId: number,
  { seats: places, giftShop: giftPlaces }: VindleLayout,
  options: Pick<SeatOptions, 'isSelfSeated' | 'openProfile'>,
): VindleSeat {
  const callText = title(`${g.lang.getContent('room.callCard')}!`, {
    name: 'call_text',
    size: 34,
    color: COLOR.gold,
    outline: COLOR.outline,
  });
  const winLights = new Skeleton('spine/vindle/VindleHeadWinLights/VindleHeadWinLights');
  // behind his name and chips, too
  const lights = new Node({ name: 'head_win_lights', y: HEAD_Y, z: -1, active: false, components: [winLights] });
  callText.node.active = false;
  return seatView({
    make: (parts) =>
      new VindleSeat(
        seatId,
        { ...parts, callText, winLights },
        {
          arrivalClips: { sits: 'vindle1', returns: 'vindle2' },
          giftPlaces,
          places,
          decimals: 1,
          ...options,
        },
      ),
    children: [lights, callText],
  }) as VindleSeat;
}
