import { g } from '../../core/context';
import { ApiRequest } from '../../core/http/ApiRequest';
import { str } from '../../core/http/shape';

declare module '../../core/context' {
  interface Context {
    shareInfo: ShareInfo;
  }
}

export const ShareType = {
  SHARE_TYPE_SIGN_IN: 'sign',
  SHARE_TYPE_PROFIT: 'profit',
  SHARE_TYPE_INVITE_CODE: 'inviteCodeShare',
  SHARE_TYPE_HAJRA: 'newYearPrayActivityShare',
  SHARE_TYPE_LINE: 'lineShare',
} as const;

export interface ShareRecord {
  shareType?: string;
  level?: number;
  profit?: number;
  profitPic?: string;
  imageName?: string;
  inviteCode?: string;
}

export interface ShareLinkRequest {
  shareType?: string;
  lv?: number;
  chips?: number;
  captureImageUrl?: string;
  imageName?: string;
  inviteCode?: string;
}

const shareLink = new ApiRequest({
  path: 'share/getShareLink',
  fields: ['packageName', 'shareType', 'lv', 'chips', 'captureImageUrl', 'imageName', 'inviteCode'],
  reply: { link: str },
  base: () => g.user.cdnUpload,
});

/** Shows the player's successes to his friends outside the game. */
export class ShareInfo {
  /** On the player's Facebook page; only phones can. */
  share(share: ShareRecord): void {
    g.facebook?.login((isSignedIn, answer) => {
      if (isSignedIn) this.shareFeed(share);
      else if (answer === 'fail') g.tell('login.fbLoginFail');
    }, this);
  }

  /** One at a time: a second tap would open the other app, or a second page, once more. */
  requestNewShareLinks(request: ShareLinkRequest, onDone?: (reply: { link: string }) => void, onFailed?: () => void) {
    if (shareLink.isRunning) return;
    shareLink.send(
      {
        ...request,
        packageName: g.func.getPackage(),
        shareType: request.shareType || ShareType.SHARE_TYPE_SIGN_IN,
        lv: request.lv || 1,
        chips: request.chips || 1,
        captureImageUrl: request.captureImageUrl || -1,
      },
      { done: onDone, failed: onFailed },
    );
  }

  lineShare(): void {
    this.requestNewShareLinks({ shareType: ShareType.SHARE_TYPE_LINE, imageName: 'line' }, ({ link }) =>
      g.native.sendMsgToLine(link),
    );
  }

  private shareFeed({ shareType, level, profit, profitPic, imageName, inviteCode }: ShareRecord): void {
    this.requestNewShareLinks(
      { shareType, lv: level, chips: profit, captureImageUrl: profitPic, imageName, inviteCode },
      ({ link }) => link && g.facebook?.shareFeed(link),
      () => g.tell('common.feedFailed'),
    );
  }
}
