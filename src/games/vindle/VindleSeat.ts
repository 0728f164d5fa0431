import { call, delay, easing, fadeOut, type Label, moveTo, Node, Skeleton, sequence } from '../../engine';
import { COLOR, title } from '../../kit';
import { seatView } from '../../table/seatView';
import { type SeatedPlayer, type SeatOptions, type SeatParts, TableSeat } from '../../table/TableSeat';
import { VindleTableUIConfig } from './vindleLayout';

interface VindleSeatParts extends SeatParts {
  callText: Label;
  winLights: Skeleton;
}

/** A chair at a Vindle table. The server seats everybody, so a free one is no offer. */
export class VindleSeat extends TableSeat {
  constructor(
    seatId: number,
    protected override readonly parts: VindleSeatParts,
    options: SeatOptions,
  ) {
    super(seatId, parts, options);
  }

  override reset(): void {
    super.reset();
    this.hideHeadFrameAnim();
    this.hideCallAnim();
  }

  override showSeatBg(): void {
    this.hide();
  }

  /** He has answered somebody's card. */
  playCallAnim(): void {
    const { node } = this.parts.callText;
    this.hideCallAnim();
    node.active = true;
    node.opacity = 255;
    node.setPosition(0, 0);
    node.run(
      sequence(
        moveTo(0.3, 0, 60).ease(easing.sineInOut),
        delay(0.5),
        fadeOut(0.5),
        call(() => this.hideCallAnim()),
      ),
    );
  }

  hideCallAnim(): void {
    const { node } = this.parts.callText;
    node.stopAllActions();
    node.active = false;
  }

  /** Lights round the winner's head until the next hand. */
  playHeadFrameAnim(): void {
    this.parts.winLights.node.active = true;
    this.parts.winLights.play(0, 'play', true);
  }

  hideHeadFrameAnim(): void {
    this.parts.winLights.node.active = false;
  }
}

export interface VindleSeatOptions {
  isSelfSeated(): boolean;
  openProfile(player: SeatedPlayer): void;
}

export function vindleSeat(seatId: number, options: VindleSeatOptions): VindleSeat {
  const callText = title('Ikut!', { name: 'call_text', size: 34, color: COLOR.gold, outline: COLOR.outline });
  const winLights = new Skeleton('spine/vindle/VindleHeadWinLights/VindleHeadWinLights');
  const lights = new Node({ name: 'head_win_lights', active: false, components: [winLights] });
  callText.node.active = false;
  return seatView({
    arrival: 'spine/SitDownAnim/SitDownAnim',
    make: (parts) => {
      parts.headNode.addChild(lights, -1);
      return new VindleSeat(
        seatId,
        { ...parts, callText, winLights },
        {
          arrivalClips: { sits: 'vindle1', returns: 'vindle2' },
          giftPlaces: VindleTableUIConfig().giftShop,
          ...options,
        },
      );
    },
    children: [callText],
  }) as VindleSeat;
}
