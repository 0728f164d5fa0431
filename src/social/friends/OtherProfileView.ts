import { g } from '../../core/context';
import { LobbyBeanEvent } from '../../core/events';
import { ApiRequest } from '../../core/http/ApiRequest';
import { whileHere } from '../../core/http/whileHere';
import type { Node } from '../../engine';
import type { ListedPlayer, OtherProfileParams } from '../../shell/openPlayer';
import { WindowView } from '../../shell/windows/WindowView';
import { personTable } from './FriendInfo';
import type { PersonCard } from './PersonCard';

export interface OtherProfileParts {
  card: PersonCard;
  loading: Node;
}

const request = new ApiRequest({
  path: 'users/other',
  fields: ['otherUid'],
  reply: personTable,
  otherwise: 'common.badNetworkForLoging',
});
const FRIENDSHIP: Record<number, boolean> = { 0: false, 1: true };

/** Another player, as lists and the world chat open him: what he has and how well he plays. */
export class OtherProfileView extends WindowView<OtherProfileParams> {
  private uid = 0;
  private player?: ListedPlayer;
  /** Unknown while the answer is awaited, and where no friendship is possible. */
  private areFriends?: boolean;

  constructor(private readonly parts: OtherProfileParts) {
    super();
  }

  override setParams(params: OtherProfileParams): void {
    if (!('data' in params)) {
      this.uid = params.uid;
      return;
    }
    this.player = params.data;
    this.uid = params.data.uid;
    this.parts.card.showId(this.uid);
    this.parts.card.showHead(params.data.gender, params.data.mPic);
  }

  override start(): void {
    const { card, loading } = this.parts;
    loading.active = true;
    request.send(
      { otherUid: this.uid },
      whileHere(this, {
        done: (person) => {
          loading.active = false;
          this.areFriends = FRIENDSHIP[person.is_friend];
          card.show({ ...person, uid: this.uid });
          card.showFriendship(this.areFriends);
        },
        failed: () => {
          loading.active = false;
        },
      }),
    );
  }

  override onDestroy(): void {
    g.friendInfo.cancelRequests();
  }

  onHeadClick(): void {
    if (!this.player) return;
    const { gender, bPic, mPic, sPic, pic } = this.player;
    const url = bPic || mPic || sPic || pic || '';
    g.ui.showWindow('BigHeadView', { gender, url, isParentShow: true });
  }

  onAddFriendClick(): void {
    const { card, loading } = this.parts;
    if (this.areFriends === undefined) return;
    const before = this.areFriends;
    loading.active = true;
    g.friendInfo.switchFriendship(this.uid, before, (areFriends) => {
      loading.active = false;
      this.areFriends = areFriends;
      card.showFriendship(areFriends);
      if (areFriends !== before) g.eventCenter.emit(LobbyBeanEvent.UPDATE_FRIEND_DATA);
    });
  }
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    OtherProfileView: OtherProfileParams;
  }
}
