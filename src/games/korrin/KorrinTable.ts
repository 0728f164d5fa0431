/*
 * Joins the common betting table with what is Korrin's own: the hand, the arranging of tiles and
 * the showdown. The table passes snapshots on to the hand and the arranging, and ends or resets
 * the arranging when the own player leaves or the table is reset. Most overrides let the base do
 * its part first and then add theirs.
 */
import { g } from '../../core/context';
import { hear } from '../../core/events/hear';
import type { GameKey } from '../../core/games';
import { fillPlain } from '../../core/lang/fill';
import { KorrinPlayerStatus } from '../../protocol/games/korrinCodes';
import { BettingTable } from '../../table/betting/BettingTable';
import type { TableSeat } from '../../table/seats/TableSeat';
import { KorrinArranging } from './KorrinArranging';
import { KorrinBeanEvent, type KorrinSnapshot } from './KorrinBeanEvent';
import { KorrinHand, type KorrinParts } from './KorrinHand';
import { KorrinShowdown } from './KorrinShowdown';
import { korrinTable } from './korrinDescription';

/** A table of seven at Korrin: three tiles, a fourth, and the hand is laid as two pairs. */
export class KorrinTable extends BettingTable<KorrinSnapshot> {
  readonly hand: KorrinHand;
  private readonly arranging: KorrinArranging;
  protected readonly showdown: KorrinShowdown;

  constructor(
    game: GameKey,
    protected override readonly parts: KorrinParts,
  ) {
    super(korrinTable(game), parts);
    // The order counts: the arranging is given the hand, and the showdown is given both.
    this.hand = new KorrinHand(this, parts);
    this.arranging = new KorrinArranging(this, this.hand, parts);
    this.showdown = new KorrinShowdown(this, this.hand, parts, this.arranging);
  }

  protected override get isBusy(): boolean {
    // The table also counts as busy while the own player's arranging is on, whatever the base
    // says.
    return super.isBusy || this.arranging.isOwn;
  }

  override onLoad(): void {
    super.onLoad();
    this.node.addComponent(this.arranging);
    hear(this, {
      [KorrinBeanEvent.EVT_SVR_AUTO_ADD_CHIPS]: ({ uid, buyin }) => this.onAutoAddChips(uid, buyin),
    });
  }

  protected override quickBuyIn({ norBuyIn }: KorrinSnapshot): number {
    return norBuyIn;
  }

  protected override stakes({ blind }: KorrinSnapshot): string {
    return g.func.formatBigInt(blind, 0);
  }

  protected override showHand(snapshot: KorrinSnapshot): void {
    const own = snapshot.players.find(({ uid }) => uid === g.user.uid);
    // Whoever only looks on in this hand sees his own seat grey.
    if (own?.playStatus === KorrinPlayerStatus.LOOK_ON) this.ring.own?.setSeatGray(true);
    // The tiles are laid before the arranging resumes, as it works on this same hand.
    this.hand.show(snapshot);
    this.arranging.resume(snapshot);
  }

  protected override onPlayerLeaves(seat: TableSeat, isOwn: boolean): void {
    super.onPlayerLeaves(seat, isOwn);
    // For another player the base has done all there is to do; the arranging and the chips below
    // concern the own player only.
    if (!isOwn) return;
    this.arranging.endOwn();
    g.dataBean.syncChips();
  }

  override resetTable(): void {
    super.resetTable();
    this.arranging.reset();
  }

  private onAutoAddChips(uid: number, buyin: number): void {
    // The event carries the uid of the player concerned, so the tip appears only if that is the
    // own player and he still sits here.
    if (uid !== g.user.uid || !this.isSelfSeated) return;
    const chips = g.func.formatBigInt(buyin);
    g.ui.showTopTip(fillPlain(g.lang.getContent('korrin.autoAddChipsTip'), { chips }));
  }
}
