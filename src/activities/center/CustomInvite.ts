import { g } from '../../core/context';
import { ApiRequest, type ReplyOf } from '../../core/http/ApiRequest';
import { num } from '../../core/http/shape';
import { shareInvitation } from '../../shell/invitations/shareInvitation';
import { REFUSALS } from '../refusals';
import { claimShape, StageButton, StagePanel, type StagePanelParts, stageShape } from './StagePanel';

const info = new ApiRequest({
  path: 'invite_activity/info',
  reply: { ...stageShape, inviteCount: num },
  otherwise: 'common.badNetworkForLoging',
});
const claim = new ApiRequest(
  {
    path: 'invite_activity/getReward',
    isWish: true,
    reply: claimShape,
    codes: REFUSALS,
    otherwise: 'common.badNetworkForLoging',
  },
  ({ prize }) => g.ui.showPrizeView(prize),
);

type State = ReplyOf<typeof info>;

/** Rewards for the first friends who have come. */
export class CustomInvite extends StagePanel<State> {
  constructor(parts: StagePanelParts) {
    super(parts, info, claim);
  }

  protected override countOf({ inviteCount }: State): number {
    return inviteCount;
  }

  protected override goOn(): void {
    if (g.func.isInstantPlatform()) shareInvitation();
    else g.ui.showWindow('InvitationView');
  }

  protected override drawButton({ btnStatus }: State): void {
    const { button } = this.parts;
    button.interactable = btnStatus === StageButton.GO_ON || btnStatus === StageButton.CLAIM;
    if (!button.interactable) return;
    const isDue = btnStatus === StageButton.CLAIM;
    button.label.text = g.lang.getContent(isDue ? 'activityCenter.getReward' : 'activityCenter.goToInvite');
  }
}
