import { g } from '../../core/context';
import { hear } from '../../core/events/hear';
import { fillPlain } from '../../core/lang/fill';
import { KorrinPlayerStatus } from '../../protocol/games/korrinCodes';
import { type BettingParts, BettingTable } from '../../table/betting/BettingTable';
import type { TableSeat } from '../../table/seats/TableSeat';
import type { KorrinArrangeCardCountDown } from './KorrinArrangeCardCountDown';
import { KorrinArranging } from './KorrinArranging';
import { KorrinBeanEvent, type KorrinPlayer, type KorrinSnapshot } from './KorrinBeanEvent';
import type { KorrinDeal } from './KorrinDeal';
import { KorrinHand } from './KorrinHand';
import { KorrinShowdown } from './KorrinShowdown';
import { korrinTable } from './korrinDescription';
import type { PlayerSpot } from './PlayerSpot';

export interface KorrinParts extends BettingParts<PlayerSpot> {
  deal: KorrinDeal;
  countDown: KorrinArrangeCardCountDown;
}

/** A table of seven at Korrin: three tiles, a fourth, and the hand is laid as two pairs. */
export class KorrinTable extends BettingTable<KorrinSnapshot, PlayerSpot> {
  readonly hand: KorrinHand;
  protected readonly questions = {
    return: 'korrin.dialogLogoutRoom',
    standUp: 'korrin.dialogStandUp',
    switchTable: 'korrin.dialogExchangeTable',
  } as const;
  private readonly arranging: KorrinArranging;
  private readonly showdown: KorrinShowdown;

  constructor(protected override readonly parts: KorrinParts) {
    super(korrinTable(), parts);
    this.hand = new KorrinHand(this, parts.pots, parts.deal);
    this.arranging = new KorrinArranging(this, parts.countDown);
    this.showdown = new KorrinShowdown(this, this.arranging, parts.pots);
  }

  override onLoad(): void {
    super.onLoad();
    this.node.addComponent(this.arranging);
    this.parts.layers.anim.addComponent(this.showdown);
    hear(this, {
      [KorrinBeanEvent.EVT_SVR_AUTO_ADD_CHIPS]: ({ uid, buyin }) => this.onAutoAddChips(uid, buyin),
    });
  }

  protected override isDealtIn({ playStatus }: KorrinPlayer): boolean {
    return playStatus !== KorrinPlayerStatus.LOOK_ON && playStatus !== KorrinPlayerStatus.NON_PLAY;
  }

  protected override hasFolded({ playStatus }: KorrinPlayer): boolean {
    return playStatus === KorrinPlayerStatus.FOLD;
  }

  protected override quickBuyIn({ norBuyIn }: KorrinSnapshot): number {
    return norBuyIn;
  }

  protected override stakes({ blind }: KorrinSnapshot): string {
    return `Buta ${g.func.formatBigInt(blind, 0)}`;
  }

  protected override showHand(snapshot: KorrinSnapshot): void {
    this.hand.show(snapshot);
    this.arranging.resume(snapshot.players);
  }

  protected override showOwn(own: KorrinPlayer, isDealtIn: boolean): void {
    super.showOwn(own, isDealtIn);
    if (own.playStatus === KorrinPlayerStatus.LOOK_ON) this.ownSpot!.seat.setSeatGray(true);
  }

  protected override onPlayerLeaves(seat: TableSeat, isOwn: boolean): void {
    if (isOwn) this.arranging.endOwn();
    super.onPlayerLeaves(seat, isOwn);
  }

  override resetTable(): void {
    super.resetTable();
    this.arranging.reset();
    this.showdown.reset();
  }

  private onAutoAddChips(uid: number, buyin: number): void {
    if (uid !== g.user.uid || !this.isSelfSeated) return;
    const chips = g.func.formatBigInt(buyin);
    g.ui.showTopTip(fillPlain(g.lang.getContent('korrin.autoAddChipsTip'), { chips }));
  }
}
