import { g } from '../../core/context';
import { hear } from '../../core/events/hear';
import { OrvelGameStatus, OrvelPlayerStatus } from '../../protocol/games/orvelCodes';
import { type BettingParts, BettingTable } from '../../table/betting/BettingTable';
import type { TableSeat } from '../../table/seats/TableSeat';
import type { BigHandCall } from './BigHandCall';
import type { CommPoker } from './CommPoker';
import { type BuyInRecord, OrvelBeanEvent, type OrvelPlayer, type OrvelSnapshot } from './OrvelBeanEvent';
import type { OrvelDeal } from './OrvelDeal';
import { OrvelHand } from './OrvelHand';
import { OrvelShowdown } from './OrvelShowdown';
import type { OrvelSpot } from './OrvelSpot';
import { orvelTable } from './orvelDescription';

export interface OrvelParts extends BettingParts<OrvelSpot> {
  deal: OrvelDeal;
  commPoker: CommPoker;
  bigHandCall: BigHandCall;
}

const QUICK_BLINDS = 100;
const NO_HAND: readonly number[] = [
  OrvelGameStatus.GAME_STATE_FREE,
  OrvelGameStatus.GAME_STATE_READY,
  OrvelGameStatus.GAME_STATE_OVER,
];
const OUTSIDE: readonly number[] = [OrvelPlayerStatus.NON_PLAY, OrvelPlayerStatus.STAND];

/** A table of seven at Orvel: the best five of two own cards and five in the middle win. */
export class OrvelTable extends BettingTable<OrvelSnapshot, OrvelSpot> {
  readonly hand: OrvelHand;
  protected readonly questions = {
    return: 'table.returnToLobbyTip2',
    standUp: 'table.standUpTip2',
    switchTable: 'table.switchTableTip2',
  } as const;
  protected override readonly tooPoorToStay = 'table.chipsInsufficient';
  private readonly showdown: OrvelShowdown;

  constructor(protected override readonly parts: OrvelParts) {
    super(orvelTable(), parts);
    const { pots, deal, commPoker, bigHandCall } = parts;
    this.hand = new OrvelHand(this, pots, deal, commPoker);
    this.showdown = new OrvelShowdown(this, pots, commPoker, bigHandCall);
  }

  override onLoad(): void {
    super.onLoad();
    this.parts.layers.anim.addComponent(this.showdown);
    hear(this, {
      [OrvelBeanEvent.EVT_BROADCAST_BUY_IN_CHIPS]: (record) => this.onBuyIn(record),
    });
  }

  protected override isDealtIn({ playStatus }: OrvelPlayer, { tableStatus }: OrvelSnapshot): boolean {
    return !NO_HAND.includes(tableStatus) && !OUTSIDE.includes(playStatus);
  }

  protected override hasFolded({ playStatus }: OrvelPlayer): boolean {
    return playStatus === OrvelPlayerStatus.FOLD;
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

  override resetTable(): void {
    super.resetTable();
    this.showdown.reset();
  }

  protected override onPlayerLeaves(seat: TableSeat, isOwn: boolean): void {
    super.onPlayerLeaves(seat, isOwn);
    if (isOwn && this.hand.isSelfPlaying) this.parts.commPoker.resetHightLight();
  }

  /** On his own turn nothing opens. */
  override mayOpenChest(): boolean {
    return this.isWindowAllowed();
  }

  /** A seat without chips was filled up. */
  private onBuyIn(record: BuyInRecord): void {
    const seat = this.seatOf(record.uid);
    seat?.setSeatChipsLabel(record.seatChips);
    if (seat?.isMySelf) this.panel.setSeatChips(record.seatChips);
  }
}
