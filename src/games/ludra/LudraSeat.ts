/*
 * Adds to a plain table seat a tile count, a pass count, the pips its player had no tile for, and
 * a bubble that says PASS. ludraSeat creates these parts once and shares them: the seat view gets
 * the first three as children, and LudraSeat gets all four to steer. The bubble and the amounts
 * won or lost hang on a separate node, aboveChain, which setPlace moves along with the seat. A
 * pass bubble plays, hides itself and only then tells whoever waits for it, which is how a payment
 * can follow the count.
 */
import {
  call,
  delay,
  easing,
  fadeIn,
  type Label,
  moveTo,
  Node,
  type Playing,
  type Point,
  Sprite,
  scaleTo,
  sequence,
  together,
} from '../../engine';
import { picture, title } from '../../kit';
import { seatView } from '../../table/seats/seatView';
import { type SeatedPlayer, type SeatOptions, type SeatParts, TableSeat } from '../../table/seats/TableSeat';
import { type LudraDoubleFieldIcon, ludraDoubleFieldIcon } from './LudraDoubleFieldIcon';
import { type LudraPassCardCount, ludraPassCardCount } from './LudraPassCardCount';
import { type LudraSeatCards, ludraSeatCards } from './LudraSeatCards';
import { BESIDE_SEAT, LudraTableUIConfig } from './ludraLayout';

interface LudraSeatParts extends SeatParts {
  passBubble: Node;
  tileCount: LudraSeatCards;
  passCount: LudraDoubleFieldIcon;
  passedPips: LudraPassCardCount;
}

const BUBBLE_TIME = 2;

/** A chair at a Ludra table with what its player holds and has passed on; all of it stands where there is room. */
export class LudraSeat extends TableSeat {
  readonly tileCount: LudraSeatCards;
  readonly passCount: LudraDoubleFieldIcon;
  readonly passedPips: LudraPassCardCount;
  /** Follows the seat on a layer where neither chain nor chips hide what he says, wins or pays. */
  readonly aboveChain: Node;
  private readonly passBubble: Node;
  private bubblePlaying?: Playing;

  constructor(seatId: number, parts: LudraSeatParts, options: SeatOptions) {
    super(seatId, parts, options);
    this.tileCount = parts.tileCount;
    this.passCount = parts.passCount;
    this.passedPips = parts.passedPips;
    this.passBubble = parts.passBubble;
    this.aboveChain = new Node({ name: `above_chain${seatId}`, children: [parts.passBubble] });
  }

  override onLoad(): void {
    super.onLoad();
    const { winChips, loseChips } = this.parts;
    // Both amounts leave the seat's own node here, so from now on their positions count from
    // aboveChain.
    for (const { node } of [winChips, loseChips]) node.moveTo(this.aboveChain);
    this.setPlace(this.place);
  }

  override setPlace(place: number): void {
    super.setPlace(place);
    stand(this.tileCount.node, BESIDE_SEAT.tiles[place]!);
    stand(this.passCount.node, BESIDE_SEAT.passCount[place]!);
    stand(this.passedPips.node, BESIDE_SEAT.passedPips[place]!);
    // Places 0 and 1 are the left side, 2 and 3 the right; the bubble's picture follows the same
    // split. The pips read isLeft in their setData, so the side has to be set before the numbers
    // are.
    this.passedPips.isLeft = place < 2;
    stand(this.aboveChain, LudraTableUIConfig().seats[place]!);
    stand(this.passBubble, BESIDE_SEAT.passBubble[place]!);
    this.passBubble
      .get('pass_bubble')
      .component(Sprite)
      .setPicture(`table/bubble-${place >= 2 ? 'right' : 'left'}`);
  }

  override reset(): void {
    super.reset();
    this.hidePassBubble();
    this.tileCount.reset();
    this.passCount.reset();
    this.passedPips.reset();
  }

  /** Amounts rise to where the numbers lie that he has passed on. */
  protected override float(label: Label, text: string, done?: () => void): void {
    // The pips fade out, stay away for 1.5 seconds and come back by themselves, so nothing has to
    // be undone when the amount has gone.
    this.passedPips.makeRoom();
    super.float(label, text, done);
  }

  /**
   * In a double room the bubble pops and shrinks into the pass count; in a normal one it stays a while. `done` is told
   * when it has gone.
   */
  showPassBubble(isDoubleRoom: boolean, done?: () => void): void {
    // A bubble that still plays is stopped first, and the `done` of that earlier call is then not
    // told. Hiding also puts the node back beside the seat, since in a double room it ends at the
    // pass count.
    this.hidePassBubble();
    const bubble = this.passBubble;
    const to = BESIDE_SEAT.passCount[this.place]!;
    bubble.active = true;
    bubble.opacity = 0;
    bubble.scale = isDoubleRoom ? 1 : 0.3;
    const away = together(scaleTo(0.3, 0), moveTo(0.3, to.x, to.y));
    // In a double room this takes 0.2 + 0.2 + 0.3 = 0.7 seconds. In a normal one fading and
    // growing overlap and take 0.2, and the wait of 1.8 fills up BUBBLE_TIME.
    const pop = isDoubleRoom
      ? sequence(fadeIn(0.2), scaleTo(0.2, 1.1).ease(easing.backOut), away)
      : sequence(together(fadeIn(0.1), scaleTo(0.2, 1).ease(easing.backOut)), delay(BUBBLE_TIME - 0.2));
    this.bubblePlaying = bubble.run(
      sequence(
        pop,
        call(() => {
          // Hidden before `done` runs: a callback that shows the next bubble would otherwise see
          // it hidden again at once.
          this.hidePassBubble();
          done?.();
        }),
      ),
    );
  }

  hidePassBubble(): void {
    this.passBubble.stop(this.bubblePlaying);
    this.passBubble.active = false;
    stand(this.passBubble, BESIDE_SEAT.passBubble[this.place]!);
  }
}

const stand = (node: Node, { x, y }: Point): void => node.setPosition(x, y);

/**
 * setPlace finds the picture by the name pass_bubble to swap its side, so the two names must stay
 * the same.
 */
const passBubbleNode = (): Node =>
  new Node({
    name: 'pass_bubble_node',
    active: false,
    children: [
      picture('table/bubble-left', { name: 'pass_bubble', width: 112, height: 84 }),
      title('PASS', { size: 27, color: 0xd02636, y: 5 }),
    ],
  });

export interface LudraSeatOptions {
  isSelfSeated(): boolean;
  openProfile(player: SeatedPlayer): void;
}

export function ludraSeat(seatId: number, options: LudraSeatOptions): LudraSeat {
  const [tileCount, passCount, passedPips] = [ludraSeatCards(), ludraDoubleFieldIcon(), ludraPassCardCount()];
  const bubble = passBubbleNode();
  const seatOptions = {
    arrivalClips: { sits: 'ludra1', returns: 'ludra2' },
    giftPlaces: BESIDE_SEAT.gift,
    ...options,
  };
  // The bubble is left out of the children because the LudraSeat constructor puts it under
  // aboveChain.
  return seatView({
    make: (parts) =>
      new LudraSeat(seatId, { ...parts, passBubble: bubble, tileCount, passCount, passedPips }, seatOptions),
    children: [tileCount, passCount, passedPips],
  }) as LudraSeat;
}
