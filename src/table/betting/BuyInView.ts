import { g } from '../../core/context';
import { TableBeanEvent } from '../../core/events';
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
  private limits!: BuyInLimits;
  private seatId = 0;
  private buyIn = 0;

  constructor(private readonly parts: BuyInParts) {
    super();
  }

  override setParams({ minBuyIn, maxBuyIn, seatId }: BuyInParams): void {
    this.limits = { minBuyIn, maxBuyIn, chips: g.user.chips };
    this.seatId = seatId;
    this.parts.ownChips.text = g.func.formatThousands(g.user.chips);
    this.setBuyinProgress(firstPosition(this.limits));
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
    const { seatId, buyIn } = this;
    if (!canBeHeard()) return;
    g.eventCenter.emit(TableBeanEvent.EVT_CLI_REQUEST_SIT_DOWN, {
      seatId: seatId + 1,
      buyInChips: buyIn,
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
    this.parts.buyIn.text = `$${g.func.formatThousands(chips)}`;
  }
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    BuyInView: BuyInParams;
  }
}
