import { g } from '../../core/context';
import { ApiRequest } from '../../core/http/ApiRequest';
import { prize } from '../../core/http/prize';
import { num } from '../../core/http/shape';
import type { PushMessage } from '../../core/records';
import type { Label, Node, Sprite } from '../../engine';
import { ErrorCode } from '../../protocol/errorCode';
import { whileLoading } from '../../shell/loading/whileLoading';
import { chipPicture } from '../../shell/prizes/chipPiles';
import { WindowView } from '../../shell/windows/WindowView';

const reward = new ApiRequest(
  {
    path: 'bankrupt/getReward',
    isWish: true,
    reply: { reward: prize },
    codes: {
      [ErrorCode.ERR_DUPLICATED]: 'bankrupt.hadRewarded',
      [ErrorCode.ERR_NOT_SATISFY_CONDITION]: 'bankrupt.notSatifyCond',
    },
    otherwise: 'common.badNetworkForLoging',
  },
  ({ reward }) => g.ui.showPrizeView(reward),
);

/** Chips to go on with, for a player who has lost everything. */
export class FirstBankRupt extends WindowView<PushMessage> {
  constructor(private readonly parts: { pile: Sprite; chips: Label; miniLoading: Node }) {
    super();
  }

  override setParams(push: PushMessage): void {
    const chips = num(push['supportChips']);
    this.parts.pile.setPicture(chipPicture(chips));
    this.parts.chips.text = g.func.formatAmount(chips);
  }

  onGetAwardClick(): void {
    reward.send(
      {},
      whileLoading(this.parts.miniLoading, () => this.close()),
    );
  }
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    FirstBankRupt: PushMessage;
  }
}
