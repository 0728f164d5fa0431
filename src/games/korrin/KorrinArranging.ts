import { g } from '../../core/context';
import { hear } from '../../core/events/hear';
import { Component } from '../../engine';
import { KorrinPlayerStatus } from '../../protocol/games/korrinCodes';
import { clock } from '../../shared/clock';
import { canBeHeard } from '../../table/canBeHeard';
import { cameAt } from '../../table/traffic/arrival';
import { KorrinBeanEvent, type KorrinSnapshot } from './KorrinBeanEvent';
import type { KorrinHand, KorrinParts } from './KorrinHand';
import type { PlayerSpot } from './PlayerSpot';

const BEFORE_START = 0.3;

/** Everybody who is left lays his four tiles as two pairs, until he is content or the time is up. */
export class KorrinArranging extends Component {
  /** Who hasn't confirmed yet. */
  private busy: number[] = [];
  /** Client time from which everybody's time counts. */
  private beganAt = 0;

  constructor(
    private readonly table: { readonly snapshot?: KorrinSnapshot },
    private readonly hand: KorrinHand,
    private readonly parts: KorrinParts,
  ) {
    super();
  }

  override onLoad(): void {
    this.parts.countDown.confirmButton.onClick(() => this.confirm());
    hear(this, {
      [KorrinBeanEvent.EVT_BROADCAST_ARRANGE_COUNT_DOWM]: (record) => this.begin(record.players, cameAt(record)),
      [KorrinBeanEvent.EVT_BROADCAST_CONFIRM_ARRANGE_CARD]: ({ uid }) => this.onArrangeCardEnd(uid),
      [KorrinBeanEvent.EVT_CLI_REQUEST_CONFIRM_ARRANGE_CARD]: () => this.onConfirm(),
    });
  }

  /** The own player still chooses. */
  get isOwn(): boolean {
    return this.busy.includes(g.user.uid);
  }

  /** As a snapshot finds it: who is done is marked at once. Full time is given again only once, and in a record of its own. */
  resume(snapshot: KorrinSnapshot): void {
    const arranging = snapshot.players.filter(({ playStatus }) => playStatus === KorrinPlayerStatus.COMBO_CARD);
    if (arranging.length === 0) return;
    const isKnown = clock.now() < this.beganAt + 1000 * (BEFORE_START + snapshot.cardCountDown);
    this.begin(arranging, isKnown ? this.beganAt : cameAt(snapshot));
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

  /** Who has been locked out already may go on when everybody is given more time. */
  private begin(players: readonly { uid: number }[], beganAt: number): void {
    const seconds = this.table.snapshot?.cardCountDown ?? 0;
    const passed = (clock.now() - beganAt) / 1000;
    this.unscheduleAll();
    this.beganAt = beganAt;
    this.busy = players.map(({ uid }) => uid);
    this.hand.endBetting();
    this.hand.finishDeal();
    if (this.isOwn) this.hand.ownSpot?.cards.setIsTouch(true);
    this.scheduleOnce(() => this.showBusy(seconds), BEFORE_START - passed);
    this.scheduleOnce(() => this.onArrangeCardOver(), BEFORE_START + seconds - passed);
  }

  private showBusy(seconds: number): void {
    for (const { marker } of this.busySpots) marker.showAwaitAnim();
    if (!this.isOwn) return;
    this.hand.ownSpot?.cards.playTurnCardAnim();
    this.parts.countDown.runTimer(seconds, true, this.beganAt + 1000 * BEFORE_START);
  }

  private confirm(): void {
    if (!canBeHeard()) return;
    this.hand.ownSpot?.cards.tellArrangement();
    g.eventCenter.emit(KorrinBeanEvent.EVT_CLI_REQUEST_CONFIRM_ARRANGE_CARD);
  }

  private onConfirm(): void {
    this.hand.ownSpot?.cards.setIsTouch(false);
    this.parts.countDown.onConfirmed();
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
