import { g } from '../../core/context';
import { DataBeanEvent } from '../../core/events';
import { hear } from '../../core/events/hear';
import type { ReplyOf } from '../../core/http/ApiRequest';
import type { FailedReply } from '../../core/http/reply';
import { whileHere } from '../../core/http/whileHere';
import { fillPlain } from '../../core/lang/fill';
import type { Label, Node } from '../../engine';
import { formatThousands } from '../../shared/amounts';
import { loadContent } from '../../shell/loading/loadContent';
import { ShareType } from '../../shell/sharing/ShareInfo';
import { WindowView } from '../../shell/windows/WindowView';
import { shareCard } from '../shareCard';
import { CODE_LENGTH, type CodeField } from './CodeField';
import type { InvitationTiers } from './InvitationTiers';
import { invitationCard } from './invitationCard';
import { type Invitations, invitationReward, invitations } from './invitationRequests';
import { CLAIMED, earned, mostToEarn } from './tiers';

export interface InvitationParts {
  /** The own code, and where a friend's code is entered. */
  pages: readonly [Node, Node];
  code: Label;
  most: Label;
  summary: Label;
  tiers: InvitationTiers;
  field: CodeField;
  miniLoading: Node;
}

export type ShareWay = 'line' | 'facebook' | 'messenger';

const CARD = { width: 1200, height: 600 };

/** The player's invitation code and ways to send it; what friends have brought; and a keypad for a friend's code. */
export class InvitationView extends WindowView {
  private state?: Invitations;
  /** Waits for its picture. */
  private sharing?: ShareWay;

  constructor(private readonly parts: InvitationParts) {
    super();
  }

  override onLoad(): void {
    hear(this, { [DataBeanEvent.UPLOAD_INVITE_CODE_PIC]: () => this.onPictureUploaded() });
    this.selectPage(0);
    loadContent(this.parts.miniLoading, (shown) =>
      invitations.send(
        {},
        shown((state) => this.show(state)),
      ),
    );
  }

  selectPage(index: number): void {
    for (const [i, page] of this.parts.pages.entries()) page.active = i === index;
  }

  onCopyClick(): void {
    if (!this.state) return;
    g.native.copyText(this.parts.code.text, (isCopied) =>
      g.tell(isCopied ? 'invitation.invitationCopySuccess' : 'invitation.invitationCopyFailed'),
    );
  }

  /** Pages that show a picture need one with the code first. */
  onShareClick(way: ShareWay): void {
    const { state } = this;
    if (!state) return;
    if (way === 'line' || state.need_upload === 0) {
      this.share(way, state);
      return;
    }
    this.sharing = way;
    shareCard(invitationCard(this.parts.code.text), CARD, (file) => g.native.uploadInvitePic(file));
  }

  onGiftClick(tier: number): void {
    const take = ({ prize }: ReplyOf<typeof invitationReward>) => {
      const { state } = this;
      if (!prize || !state) return;
      state.info.prizeState[tier] = CLAIMED;
      this.show(state);
    };
    // so many friends haven't come yet, or their gift was taken
    const asksWhy = (refusal?: FailedReply) => !refusal;
    invitationReward.send({ index: tier }, { ...whileHere(this, { done: take }), asksWhy });
  }

  onExchangeClick(): void {
    const { code } = this.parts.field;
    if (code.length < CODE_LENGTH) {
      g.tell('invitation.invitationEightTips');
      return;
    }
    if (!invitationReward.isAwaited) invitationReward.send({ inviteCode: code });
  }

  private show(state: Invitations): void {
    const { code, most, summary, tiers } = this.parts;
    const { inviteCode, inviteNumber } = state.info;
    this.state = state;
    code.text = `${inviteCode.slice(0, 4)} ${inviteCode.slice(4)}`;
    most.text = formatThousands(mostToEarn(state.info));
    summary.text = fillPlain(g.lang.getContent('invitation.invitationAlready'), {
      num: inviteNumber,
      chips: g.func.formatBigInt(earned(state.info)),
    });
    tiers.show(state.info);
  }

  private onPictureUploaded(): void {
    const { state, sharing } = this;
    if (!state || !sharing) return;
    state.need_upload = 0;
    this.share(sharing, state);
  }

  private share(way: ShareWay, { info: { inviteCode } }: Invitations): void {
    const shareType = ShareType.SHARE_TYPE_INVITE_CODE;
    const imageName = way === 'line' ? 'line' : String(g.user.uid);
    if (way === 'facebook') {
      g.shareInfo.share({ shareType, imageName, inviteCode });
      return;
    }
    g.shareInfo.requestNewShareLinks({ shareType, imageName, inviteCode }, ({ link }) => {
      if (way === 'line') g.native.sendMsgToLine(link);
      else g.facebook?.sendMessengerMsg(link);
    });
  }
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    InvitationView: undefined;
  }
}
