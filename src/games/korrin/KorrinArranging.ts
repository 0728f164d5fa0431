import { g } from '../../core/context';
import { hear } from '../../core/events/hear';
import { Component } from '../../engine';
import { KorrinPlayerStatus } from '../../protocol/games/korrinCodes';
import { KorrinBeanEvent, type KorrinSnapshot } from './KorrinBeanEvent';
import type { KorrinHand, KorrinParts } from './KorrinHand';
import type { PlayerSpot } from './PlayerSpot';

const BEFORE_START = 0.3;

/** Everybody who is left lays his four tiles as two pairs, until he is content or the time is up. */
export class KorrinArranging extends Component {
  /** Who hasn't confirmed yet. */
  private busy: number[] = [];

  constructor(
    private readonly table: { readonly snapshot?: KorrinSnapshot },
    private readonly hand: KorrinHand,
    private readonly parts: KorrinParts,
  ) {
    super();
  }

  override onLoad(): void {
    hear(this, {
      [KorrinBeanEvent.EVT_BROADCAST_ARRANGE_COUNT_DOWM]: ({ players }) => this.begin(players),
      [KorrinBeanEvent.EVT_BROADCAST_CONFIRM_ARRANGE_CARD]: ({ uid }) => this.onArrangeCardEnd(uid),
      [KorrinBeanEvent.EVT_CLI_REQUEST_CONFIRM_ARRANGE_CARD]: () => this.hand.ownSpot?.cards.setIsTouch(false),
    });
  }

  /** The own player still chooses. */
  get isOwn(): boolean {
    return this.busy.includes(g.user.uid);
  }

  /** As a snapshot finds it: who is done is marked at once, the others get their full time again. */
  resume({ players }: KorrinSnapshot): void {
    const arranging = players.filter(({ playStatus }) => playStatus === KorrinPlayerStatus.COMBO_CARD);
    if (arranging.length === 0) return;
    this.begin(arranging);
    for (const { uid, isConfirm } of arranging) if (isConfirm === 1) this.onArrangeCardEnd(uid);
  }

  /** Nobody can change anything any more. */
  end(): void {
    this.unscheduleAll();
    this.busy = [];
    this.endOwn();
  }

  reset(): void {
    this.end();
    for (const { marker } of this.parts.spots) marker.hide();
  }

  private begin(players: readonly { uid: number }[]): void {
    const seconds = this.table.snapshot?.cardCountDown ?? 0;
    this.unscheduleAll();
    this.busy = players.map(({ uid }) => uid);
    this.hand.endBetting();
    this.hand.finishDeal();
    this.scheduleOnce(() => this.showBusy(seconds), BEFORE_START);
    this.scheduleOnce(() => this.onArrangeCardOver(), BEFORE_START + seconds);
  }

  private showBusy(seconds: number): void {
    for (const { marker } of this.busySpots) marker.showAwaitAnim();
    if (!this.busy.includes(g.user.uid)) return;
    this.hand.ownSpot?.cards.playTurnCardAnim();
    this.parts.countDown.runTimer(seconds);
  }

  private onArrangeCardEnd(uid: number): void {
    this.busy = this.busy.filter((other) => other !== uid);
    this.hand.spotOf(uid)?.marker.showConfirmAnim();
    if (uid === g.user.uid) this.endOwn();
  }

  private onArrangeCardOver(): void {
    for (const { marker } of this.busySpots) marker.showConfirmAnim();
    this.busy = [];
    this.endOwn();
  }

  /** Without those who have folded or gone meanwhile. */
  private get busySpots(): PlayerSpot[] {
    return this.busy.flatMap((uid) => this.hand.spotOf(uid) ?? []).filter(({ seat }) => !seat.isGray);
  }

  /** The own player has nothing to lay any more. */
  endOwn(): void {
    const cards = this.hand.ownSpot?.cards;
    cards?.setIsTouch(false);
    cards?.stopTurnCardAnim();
    this.parts.countDown.reset();
  }
}
