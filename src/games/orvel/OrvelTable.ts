import { g } from '../../core/context';
import { hear } from '../../core/events/hear';
import { BettingTable } from '../../table/betting/BettingTable';
import { type BuyInRecord, OrvelBeanEvent, type OrvelSnapshot } from './OrvelBeanEvent';
import { OrvelHand, type OrvelParts } from './OrvelHand';
import { OrvelShowdown } from './OrvelShowdown';
import { orvelTable } from './orvelDescription';

const QUICK_BLINDS = 100;

/** A table of seven at Orvel: the best five of two own cards and five in the middle win. */
export class OrvelTable extends BettingTable<OrvelSnapshot> {
  readonly hand: OrvelHand;
  protected override readonly tooPoorToStay = 'table.chipsInsufficient';
  protected readonly showdown: OrvelShowdown;

  constructor(protected override readonly parts: OrvelParts) {
    super(orvelTable(), parts);
    this.hand = new OrvelHand(this, parts);
    this.showdown = new OrvelShowdown(this, this.hand, parts);
    parts.bigHandCall.surroundings = [parts.layers.operate, parts.layers.menu];
  }

  override onLoad(): void {
    super.onLoad();
    hear(this, {
      [OrvelBeanEvent.EVT_BROADCAST_BUY_IN_CHIPS]: (record) => this.onBuyIn(record),
    });
  }

  protected override quickBuyIn({ bigBlind }: OrvelSnapshot): number {
    return QUICK_BLINDS * bigBlind;
  }

  protected override stakes({ smallBlind, bigBlind }: OrvelSnapshot): string {
    return [smallBlind, bigBlind].map((chips) => g.func.formatBigInt(chips, 0)).join('/');
  }

  protected override showHand(snapshot: OrvelSnapshot): void {
    this.hand.show(snapshot);
  }

  /** On his own turn nothing opens. */
  override mayOpenChest(): boolean {
    return this.isWindowAllowed();
  }

  /** A seat without chips was filled up. */
  private onBuyIn({ uid, seatChips }: BuyInRecord): void {
    this.seatOf(uid)?.setSeatChipsLabel(seatChips);
  }
}
