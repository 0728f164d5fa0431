import { g } from '../../core/context';
import type { InvitePush } from '../../core/records';
import type { Node, RichText } from '../../engine';
import { WindowView } from '../windows/WindowView';

interface Accepted {
  text?: string;
  data?: InvitePush;
}

/** A friend has come: thanks for the invitation. */
export class AcceptInviteReward extends WindowView<Accepted> {
  private invitation?: InvitePush;

  constructor(private readonly parts: { text: RichText; miniLoading: Node }) {
    super();
  }

  override onLoad(): void {
    this.parts.miniLoading.active = false;
  }

  override setParams({ text = '', data }: Accepted): void {
    this.parts.text.text = text;
    this.invitation = data;
  }

  onGetClick(): void {
    if (!this.invitation) return;
    const { miniLoading } = this.parts;
    const stop = () => {
      if (this.isValid) miniLoading.active = false;
    };
    miniLoading.active = true;
    g.dataBean.onGetInviteReward(
      this.invitation,
      () => {
        stop();
        g.user.messengerInfo = undefined;
        if (this.isValid) this.close();
      },
      stop,
    );
  }
}

declare module '../windows/Windows' {
  interface Windows {
    AcceptInviteReward: Accepted;
  }
}
