import { g } from '../../core/context';
import { LobbyBeanEvent } from '../../core/events';
import { hear } from '../../core/events/hear';
import { whileHere } from '../../core/http/whileHere';
import type { Button, Label, Sprite } from '../../engine';
import { amountIn } from '../../shared/amounts';
import { chipPicture } from '../../shell/prizes/chipPiles';
import { WindowView } from '../../shell/windows/WindowView';
import { claimRebate, type RebateReply } from './rebateRequests';

export interface RebateRewardParts {
  tip: Label;
  day: Label;
  pile: Sprite;
  chips: Label;
  button: Button;
}

const DAYS: Record<string, string> = { day_two: '(Hari-2)', day_three: '(Hari-3)' };
const TAKEABLE = 0;

/** Where the rebate of the second and the third day is taken. */
export class RebateRewardView extends WindowView<RebateReply> {
  /** The answer was a good one and named no amount. */
  private isGranted = false;
  /** How much the purse has grown by since the claim. */
  private amount = 0;

  constructor(private readonly parts: RebateRewardParts) {
    super();
  }

  override onLoad(): void {
    hear(this, {
      [LobbyBeanEvent.EVT_REBATE_CHARGE]: () => this.close(),
      [LobbyBeanEvent.EVT_REBATE_CHIPS_DELIVER]: ({ deltaChips }) => {
        if (claimRebate.isAwaited || this.isGranted) this.tellAmount(deltaChips);
      },
    });
  }

  /** Once nothing is left to take no day is named. */
  override setParams({ status, stage, name }: RebateReply): void {
    const { tip, day, pile, chips, button } = this.parts;
    const isReady = status === TAKEABLE;
    const later = name ? 'fada.rebateLater' : 'common.rewardEnd';
    tip.text = g.lang.getContent(isReady ? 'fada.rebateReady' : later);
    pile.setPicture(name ? chipPicture(amountIn(name)) : 'signin/check');
    day.text = DAYS[stage] ?? '';
    chips.text = name;
    button.interactable = isReady;
  }

  onRewardBtnClick(): void {
    this.amount = 0;
    const done = ({ chips }: { chips: number }) => {
      if (chips) return this.close();
      this.isGranted = true;
      this.tellAmount(this.amount);
    };
    claimRebate.send({}, whileHere(this, { done }));
  }

  /** Answer and push may come in either order. */
  private tellAmount(chips: number): void {
    // what he spends meanwhile is no rebate
    if (chips > 0) this.amount = chips;
    if (!this.isGranted || !this.amount) return;
    g.ui.showPrizeView({ chips: this.amount });
    this.close();
  }
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    RebateRewardView: RebateReply;
  }
}
