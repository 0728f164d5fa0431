import { g } from '../../core/context';
import { ApiRequest } from '../../core/http/ApiRequest';
import { prize } from '../../core/http/prize';
import type { EditBox, Node } from '../../engine';
import { ErrorCode } from '../../protocol/errorCode';
import { whileLoading } from '../../shell/loading/whileLoading';
import { WindowView } from '../../shell/windows/WindowView';

const redeem = new ApiRequest(
  {
    path: 'redeem/get',
    fields: ['code'],
    isWish: true,
    reply: { award: prize },
    codes: {
      [ErrorCode.ERR_EXIST]: 'redeem.redeemCodeUsed',
      [ErrorCode.ERR_NOT_FOUND]: 'redeem.redeemCodeNotFound',
      [ErrorCode.ERR_INVALID]: 'redeem.redeemCodeExpire',
      [ErrorCode.ERR_TIME_LIMIT]: 'redeem.redeemCodeUseOut',
      [ErrorCode.ERR_NOT_ENOUGH]: 'redeem.redeemCodeUsedEnd',
    },
    otherwise: 'common.badNetworkForLoging',
  },
  ({ award }) => g.ui.showPrizeView(award),
);

/** Codes that the operator hands out on his fan page are changed into prizes here. */
export class RedeemView extends WindowView {
  constructor(private readonly parts: { code: EditBox; miniLoading: Node }) {
    super();
  }

  onExchangeClick(): void {
    const { code, miniLoading } = this.parts;
    code.blur();
    const typed = code.text.trim();
    if (!typed) {
      g.tell('redeem.redeemCodeInputHint');
      return;
    }
    redeem.send(
      { code: typed },
      whileLoading(miniLoading, () => {
        if (code.text.trim() === typed) code.text = '';
      }),
    );
  }

  onFaceBook(): void {
    g.func.openURL(g.packageConf.getFanpage());
  }
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    RedeemView: undefined;
  }
}
