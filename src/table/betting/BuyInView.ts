import { g } from '../../core/context';
import { DataBeanEvent, TableBeanEvent } from '../../core/events';
import { hear } from '../../core/events/hear';
import type { Label, Slider } from '../../engine';
import { WindowView } from '../../shell/windows/WindowView';
import { canBeHeard } from '../canBeHeard';
import { type BuyInLimits, buyInAt, firstPosition, lessBuyIn, moreBuyIn, restingPosition } from './buyIn';

export interface BuyInParams {
  minBuyIn: number;
  maxBuyIn: number;
  /** The free seat that was tapped, 0-based. */
  seatId: number;
}

export interface BuyInParts {
  slider: Slider;
  ownChips: Label;
  buyIn: Label;
}

/** How many chips the player brings to the table he sits down at. */
export class BuyInView extends WindowView<BuyInParams> {
  private table!: BuyInParams;
  private buyIn = 0;

  constructor(private readonly parts: BuyInParts) {
    super();
  }

  override onLoad(): void {
    hear(this, { [DataBeanEvent.EVT_USER_CHIPS_CHANGE]: () => this.followPurse() });
  }

  override setParams(table: BuyInParams): void {
    this.table = table;
    this.showOwnChips();
    this.setBuyinProgress(firstPosition(this.limits));
  }

  private get limits(): BuyInLimits {
    return { ...this.table, chips: g.user.chips };
  }

  /** What he has chosen stays, as far as he still has it. */
  private followPurse(): void {
    const { minBuyIn, chips } = this.limits;
    this.showOwnChips();
    if (this.buyIn > chips) this.setBuyIn(Math.max(minBuyIn, chips));
  }

  private showOwnChips(): void {
    this.parts.ownChips.text = g.func.formatThousands(g.user.chips);
  }

  /** A slider that was drawn beyond the own chips comes back to them. */
  onbuyInProgressBarChange(position: number): void {
    this.setBuyinProgress(restingPosition(position, this.limits));
  }

  onMinusClick(): void {
    this.setBuyIn(lessBuyIn(this.buyIn, this.limits));
  }

  onPlusClick(): void {
    this.setBuyIn(moreBuyIn(this.buyIn, this.limits));
  }

  onBuyInClick(): void {
    if (!canBeHeard()) return;
    g.eventCenter.emit(TableBeanEvent.EVT_CLI_REQUEST_SIT_DOWN, {
      seatId: this.table.seatId + 1,
      buyInChips: this.buyIn,
      systemSelect: 0,
    });
    this.close();
  }

  private setBuyinProgress(position: number): void {
    this.parts.slider.progress = position;
    this.showBuyIn(buyInAt(position, this.limits));
  }

  private setBuyIn(chips: number): void {
    this.parts.slider.progress = chips / this.limits.maxBuyIn;
    this.showBuyIn(chips);
  }

  private showBuyIn(chips: number): void {
    this.buyIn = chips;
    this.parts.buyIn.text = g.func.formatThousands(chips);
  }
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    BuyInView: BuyInParams;
  }
}
