import { ApiRequest, type ReplyOf } from '../../core/http/ApiRequest';
import type { Node } from '../../engine';
import { loadContent } from '../../shell/loading/loadContent';
import { type ListedPlayer, type OtherProfileParams, openHead } from '../../shell/openPlayer';
import { FRIENDSHIP } from '../../shell/people/FriendButton';
import { personTable } from '../../shell/people/friendRequests';
import { othersChips } from '../../shell/people/PlayerCard';
import { WindowView } from '../../shell/windows/WindowView';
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

/** Another player, as lists and the world chat open him: what he has and how well he plays. */
export class OtherProfileView extends WindowView<OtherProfileParams> {
  private uid = 0;
  private player?: ListedPlayer;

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
    const { looks } = this.parts.card;
    looks.showId(this.uid);
    looks.portrait.show(params.data.gender === 'm', params.data.mPic);
  }

  override start(): void {
    const { card, loading } = this.parts;
    const show = (person: ReplyOf<typeof request>) =>
      card.show({ ...person, uid: this.uid }, othersChips(person.chips), FRIENDSHIP[person.is_friend]);
    loadContent(loading, (shown) => request.send({ otherUid: this.uid }, shown(show)));
  }

  onHeadClick(): void {
    if (this.player) openHead(this.player);
  }
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    OtherProfileView: OtherProfileParams;
  }
}
