import '../gifts/GiftShopParams';
import { g } from '../../core/context';
import { TableBeanEvent } from '../../core/events';
import {
  type Action,
  Component,
  call,
  easing,
  type Label,
  moveTo,
  type Node,
  type Playing,
  type Point,
  repeat,
  type Skeleton,
  Sprite,
  sequence,
} from '../../engine';
import { picture } from '../../kit';
import { ownLooks } from '../../shell/people/ownLooks';
import { defaultHead } from '../../shell/pictures/playerHead';
import type { RemotePicture } from '../../shell/pictures/RemotePicture';
import { floatUp } from '../floatUp';
import type { GiftIconView } from '../gifts/GiftIconView';

/** What a seat shows of a player. */
export interface SeatedPlayer {
  uid: number;
  seatId: number;
  exp?: number;
  gender: string;
  userName: string;
  pic?: string;
  sPic?: string;
  giftId: number;
  seatChips: number;
}

export interface SeatParts {
  userInfo: Node;
  /** Jumps up and down when a player comes and goes. */
  headNode: Node;
  head: RemotePicture;
  name: Label;
  chips: Label;
  /** Lies over a player who isn't in the hand. */
  cover: Node;
  sitDown: Node;
  giftButton: Node;
  gift: GiftIconView;
  winChips: Label;
  loseChips: Label;
  trust: Node;
  winLight: Skeleton;
  /** Plays when the own player takes the seat. */
  arrival: Skeleton;
}

export interface SeatOptions {
  /** Clips of the arrival: sits down, comes back into a hand. */
  arrivalClips: { sits: string; returns: string };
  /** Beside the seat, by place. */
  giftPlaces: readonly Point[];
  /** Whether the own player holds a seat at the table. */
  isSelfSeated(): boolean;
  openProfile(player: SeatedPlayer): void;
  /** Of chips that are written short. */
  decimals?: number;
}

export const JUMP = 90;
/** A neighbour's clock stands beside his forehead, and amounts rise above it. */
const OVER_CLOCK = { from: 92, to: 105 };
const HOP = 16;

/**
 * One chair at a table with whoever sits on it. `seatId` is the server's number, `place` where it is drawn: 0 at the
 * bottom, where the own player always sits.
 */
export class TableSeat extends Component {
  place: number;
  player?: SeatedPlayer;
  private shownChips?: number;
  private floating = new Map<Label, Playing>();
  private readonly turnGlow = picture('light/glow', {
    name: 'turn_glow',
    active: false,
    y: 12,
    width: 170,
    height: 170,
  }).node;

  constructor(
    readonly seatId: number,
    protected readonly parts: SeatParts,
    protected readonly options: SeatOptions,
  ) {
    super();
    this.place = seatId;
  }

  get isEmpty(): boolean {
    return this.player === undefined;
  }

  get isMySelf(): boolean {
    return this.player !== undefined && this.player.uid === g.user.uid;
  }

  override onLoad(): void {
    this.parts.winLight.node.active = false;
    this.parts.arrival.node.active = false;
    this.parts.userInfo.addChild(this.turnGlow, -1);
    this.hideTrust();
  }

  // ---- who sits here ----

  setData(player: SeatedPlayer): void {
    this.player = player;
    this.node.opacity = 255;
    this.showLooks();
    this.setSeatChipsLabel(player.seatChips);
  }

  clearData(): void {
    this.reset();
    this.hideTrust();
    this.player = undefined;
    this.parts.name.text = '';
    this.parts.chips.text = '';
    this.shownChips = undefined;
    this.node.opacity = 255;
  }

  /** Head and name. The own player's are as he has made them last, also beside his next words in the chat. */
  showLooks(): void {
    const { player } = this;
    if (!player) return;
    if (this.isMySelf) {
      const { name, gender, pic } = ownLooks();
      Object.assign(player, { userName: name, gender, pic, sPic: pic });
    }
    this.parts.head.show(player.sPic || player.pic, defaultHead(player.gender));
    this.parts.name.text = player.userName || player.uid;
  }

  /** As the seat shows them; 0 when nobody sits there. */
  get seatChips(): number {
    return this.shownChips ?? 0;
  }

  /** What was known stays when nobody tells. */
  setSeatChipsLabel(chips: number): void {
    if (chips === this.shownChips || Number.isNaN(chips)) return;
    this.shownChips = chips;
    this.parts.chips.text = g.func.formatAmount(chips, this.options.decimals);
  }

  // ---- looks ----

  hide(): void {
    this.node.opacity = 0;
  }

  /** A free chair that asks to be taken. */
  showSeatBg(): void {
    this.show({ sitDown: true });
  }

  playSitDownAnim(isAnimated = true): void {
    this.show({ userInfo: true });
    const { headNode } = this.parts;
    headNode.stopAllActions();
    headNode.y = isAnimated ? JUMP : 0;
    if (isAnimated) headNode.run(moveTo(0.5, 0, 0).ease(easing.backOut));
  }

  playLogoutAnim(): void {
    const { headNode, chips, sitDown } = this.parts;
    sitDown.active = true;
    chips.text = '';
    headNode.stopAllActions();
    headNode.run(
      sequence(
        this.rise(),
        call(() => {
          headNode.y = 0;
          if (!this.isEmpty) return;
          if (this.options.isSelfSeated()) this.hide();
          else this.showSeatBg();
        }),
      ),
    );
  }

  /** How the head leaves its place. */
  protected rise(): Action {
    return moveTo(0.2, 0, JUMP).ease(easing.backIn);
  }

  setSeatGray(isGray: boolean): void {
    this.parts.cover.active = isGray;
  }

  /** As it is between two hands. The server may play for him in the next one, too. */
  reset(): void {
    this.setSeatGray(false);
    this.stopWinHandCardsAnim();
    this.isOnTurn = false;
  }

  /** Light round the head: everybody waits for him. */
  set isOnTurn(isOnTurn: boolean) {
    this.turnGlow.active = isOnTurn;
    this.parts.headNode
      .get('head_board')
      .component(Sprite)
      .setPicture(isOnTurn ? 'table/ring-turn' : 'table/ring');
  }

  // ---- what happens to the player ----

  showWinChipsLabel(amount: number): void {
    this.float(this.parts.winChips, `+${g.func.formatBigInt(amount)}`);
  }

  showLoseChipsLabel(amount: number, done?: () => void): void {
    this.float(this.parts.loseChips, `-${g.func.formatBigInt(Math.abs(amount))}`, done);
  }

  /** He hops for joy in a shower of light. */
  playWinHandCardsAnim(): void {
    const { headNode, winLight } = this.parts;
    const hop = sequence(moveTo(0.16, 0, HOP).ease(easing.quadOut), moveTo(0.16, 0, 0).ease(easing.quadIn));
    playOnce(winLight, 'play1');
    headNode.stopAllActions();
    headNode.run(repeat(2, hop));
  }

  stopWinHandCardsAnim(): void {
    this.parts.winLight.node.active = false;
  }

  playSelfSitDownSpineAnim(): void {
    playOnce(this.parts.arrival, this.options.arrivalClips.sits);
  }

  playReconnectSpineAnim(): void {
    playOnce(this.parts.arrival, this.options.arrivalClips.returns);
  }

  stopSitDownSpineAnim(): void {
    this.parts.arrival.node.active = false;
  }

  /** Three dots: the server plays for him. */
  showTrust(): void {
    this.parts.trust.active = true;
  }

  hideTrust(): void {
    this.parts.trust.active = false;
  }

  // ---- gifts ----

  /** Where gifts fly to and start from. */
  get giftPoint(): Point {
    return this.options.giftPlaces[this.place] ?? { x: 0, y: 0 };
  }

  setPlace(place: number): void {
    this.place = place;
    this.parts.giftButton.setPosition(this.giftPoint.x, this.giftPoint.y);
  }

  showGiftShopBtn(giftId: number): void {
    this.parts.giftButton.active = true;
    this.updateGift(giftId);
  }

  hideGiftShopBtn(): void {
    this.parts.giftButton.active = false;
  }

  /** 0 for none. */
  updateGift(giftId: number): void {
    if (this.player) this.player.giftId = giftId;
    this.parts.gift.setData(giftId);
  }

  // ---- taps ----

  onSeatClick(): void {
    if (g.tableRoad.isSwitchingTable) return;
    if (this.isEmpty) {
      if (!this.options.isSelfSeated()) g.eventCenter.emit(TableBeanEvent.SIT_DOWN_CLICK, this.seatId);
    } else this.options.openProfile(this.player!);
  }

  onGiftShopBtnClick(): void {
    if (!this.options.isSelfSeated()) {
      g.tell('room.notSitSendGift');
      return;
    }
    const receiver = this.isMySelf ? {} : { dstSeatId: this.seatId, dstUid: [this.player!.uid] };
    g.ui.showWindow('GiftShopView', { seatId: g.user.seatId, ...receiver });
  }

  private show({ userInfo = false, sitDown = false }): void {
    this.node.opacity = 255;
    this.parts.userInfo.active = userInfo;
    this.parts.sitDown.active = sitDown;
  }

  protected float(label: Label, text: string, done?: () => void): void {
    const { node } = label;
    node.stop(this.floating.get(label));
    label.text = text;
    node.active = true;
    const way = sequence(
      floatUp(node, OVER_CLOCK, 1),
      call(() => {
        node.active = false;
        done?.();
      }),
    );
    this.floating.set(label, node.run(way));
  }
}

function playOnce(skeleton: Skeleton, clip: string): void {
  skeleton.node.active = true;
  skeleton.play(0, clip, false, () => {
    skeleton.node.active = false;
  });
}

declare module '../../core/user/UserRecord' {
  interface UserRecord {
    /** The own seat at a table, 0-based; absent while standing. */
    seatId?: number;
    /** 1 while the server plays for the player. */
    trustStatus?: number;
    /** The player has taken part in a hand. */
    isPlaying?: boolean;
  }
}
