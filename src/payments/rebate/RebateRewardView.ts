import { g } from '../../core/context';
import { LobbyBeanEvent } from '../../core/events';
import { hear } from '../../core/events/hear';
import { num } from '../../core/http/shape';
import type { PushMessage } from '../../core/records';
import type { Button, Label } from '../../engine';
import { WindowView } from '../../shell/windows/WindowView';
import type { RebateReply } from './RebateInfo';

export interface RebateRewardParts {
  tip: Label;
  day: Label;
  chips: Label;
  button: Button;
}

const DAYS: Record<string, string> = { day_two: '(Hari-2)', day_three: '(Hari-3)' };
const TAKEABLE = 0;
const READY = 'Rabat hari ini sudah siap, silakan ambil!';
const NOT_NOW = 'Tidak ada rabat untuk diambil sekarang. Datang lagi besok ya!';

/** Where the rebate of the second and the third day is taken. */
export class RebateRewardView extends WindowView<RebateReply> {
  private isWaiting = false;

  constructor(private readonly parts: RebateRewardParts) {
    super();
  }

  override onLoad(): void {
    hear(this, {
      [LobbyBeanEvent.EVT_REBATE_CHARGE]: () => this.close(),
      [LobbyBeanEvent.EVT_REBATE_CHIPS_DELIVER]: (push) => this.onDelivered(push),
    });
  }

  override setParams({ status, stage, name }: RebateReply): void {
    const { tip, day, chips, button } = this.parts;
    const isReady = status === TAKEABLE;
    tip.text = isReady ? READY : NOT_NOW;
    day.text = DAYS[stage] ?? '';
    chips.text = name;
    button.interactable = isReady;
  }

  onRewardBtnClick(): void {
    this.isWaiting = true;
    g.rebateInfo.requestRewardData(undefined, () => {
      this.isWaiting = false;
    });
  }

  /** Chips come and go for many reasons. */
  private onDelivered({ deltaChips }: PushMessage): void {
    const chips = num(deltaChips);
    if (!this.isWaiting || chips <= 0) return;
    g.ui.showPrizeView({ chips });
    this.close();
  }
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    RebateRewardView: RebateReply;
  }
}
