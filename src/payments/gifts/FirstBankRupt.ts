import { g } from '../../core/context';
import { ApiRequest } from '../../core/http/ApiRequest';
import { num } from '../../core/http/shape';
import type { PrizeRecord, PushMessage } from '../../core/records';
import type { Label, Node } from '../../engine';
import { ErrorCode } from '../../protocol/errorCode';
import { WindowView } from '../../shell/windows/WindowView';

const reward = new ApiRequest({
  path: 'bankrupt/getReward',
  reply: { reward: (value: unknown) => value as PrizeRecord },
  codes: {
    [ErrorCode.ERR_DUPLICATED]: 'bankrupt.hadRewarded',
    [ErrorCode.ERR_NOT_SATISFY_CONDITION]: 'bankrupt.notSatifyCond',
  },
  otherwise: 'common.badNetworkForLoging',
});

/** Chips to go on with, for a player who has lost everything. */
export class FirstBankRupt extends WindowView<PushMessage> {
  constructor(private readonly parts: { chips: Label; miniLoading: Node }) {
    super();
  }

  override setParams(push: PushMessage): void {
    this.parts.chips.text = g.func.formatAmount(num(push['supportChips']));
  }

  override onDestroy(): void {
    reward.cancel();
  }

  onGetAwardClick(): void {
    const { miniLoading } = this.parts;
    miniLoading.active = true;
    reward.send(
      {},
      {
        done: ({ reward: prize }) => {
          g.ui.showPrizeView(prize);
          this.close();
        },
        failed: () => {
          miniLoading.active = false;
        },
      },
    );
  }
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    FirstBankRupt: PushMessage;
  }
}
