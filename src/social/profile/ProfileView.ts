import { g } from '../../core/context';
import { DataBeanEvent } from '../../core/events';
import { hear } from '../../core/events/hear';
import type { ReplyOf } from '../../core/http/ApiRequest';
import type { Node } from '../../engine';
import { levelByExp } from '../../shared/levels';
import { loadContent } from '../../shell/loading/loadContent';
import type { ListedPlayer } from '../../shell/openPlayer';
import { FRIENDSHIP, type FriendButton } from '../../shell/people/FriendButton';
import type { Fact } from '../../shell/people/fact';
import { ownLooks } from '../../shell/people/ownLooks';
import { othersChips, type PlayerCard } from '../../shell/people/PlayerCard';
import { WindowView } from '../../shell/windows/WindowView';
import type { Belongings } from './Belongings';
import { type Career, editPlayer, otherCareer, ownProfile, refreshPlayer } from './profileRequests';

interface ProfileRequest {
  uid: number;
  /** What a list of friends knows already. */
  from?: 'friend_list';
  data?: ListedPlayer & { chips: number };
}

export interface ProfileViewParts {
  card: PlayerCard;
  friend: FriendButton;
  belongings: Belongings;
  ranking: Fact;
  bestWin: Fact;
  winRate: Fact;
  hands: Fact;
  mostChips: Fact;
  loading: Node;
}

/** Anybody's profile on a single page, the own one too: how well he has done at all games together. */
export class ProfileView extends WindowView<ProfileRequest> {
  private uid = 0;
  private exp = 0;

  constructor(private readonly parts: ProfileViewParts) {
    super();
  }

  /** Decides over the safe box. */
  get shownLevel(): number {
    return levelByExp(this.exp);
  }

  override onLoad(): void {
    hear(this, {
      [DataBeanEvent.EVT_USER_CHIPS_CHANGE]: () => this.isOwn && this.showStanding(g.user),
    });
  }

  override setParams({ uid = g.user.uid, from, data }: ProfileRequest): void {
    this.uid = uid;
    const { card } = this.parts;
    card.showId(uid);
    if (this.isOwn) {
      card.showMyself();
      this.showStanding(g.user);
    } else if (from === 'friend_list' && data) {
      card.portrait.show(data.gender === 'm', data.mPic);
      card.name.text = data.name;
      card.showStanding(0, othersChips(data.chips));
    }
  }

  override start(): void {
    const { loading } = this.parts;
    const wish = { otherUid: this.uid };
    loadContent(loading, (shown) => {
      if (this.isOwn)
        ownProfile.send(
          wish,
          shown((reply) => this.updateOwn(reply)),
        );
      else
        otherCareer.send(
          wish,
          shown((reply) => this.updateOther(reply)),
        );
    });
  }

  onGenderIconClicked(): void {
    if (!this.isOwn || this.parts.loading.active) return;
    editPlayer({ gender: ownLooks().gender === 'm' ? 'f' : 'm' });
  }

  private get isOwn(): boolean {
    return this.uid === g.user.uid;
  }

  private updateOwn(reply: ReplyOf<typeof ownProfile>): void {
    refreshPlayer(reply);
    this.showStanding(g.user);
    this.showCareer(reply);
  }

  private updateOther(reply: ReplyOf<typeof otherCareer>): void {
    this.parts.card.name.text = reply.name || this.uid;
    this.showStanding(reply);
    this.parts.friend.show(this.uid, FRIENDSHIP[reply.is_friend]);
    this.showCareer(reply);
  }

  private showStanding({ exp, chips }: { exp: number; chips: number }): void {
    this.exp = exp;
    this.parts.card.showStanding(exp, othersChips(chips));
  }

  private showCareer({ safeBox, rank, oneMaxWin, winRate, hand, max_chips }: Career): void {
    const { func } = g;
    const { belongings, ranking, bestWin, winRate: share, hands, mostChips } = this.parts;
    if (safeBox) belongings.hasSafePassword = safeBox.isHasPass !== 0;
    ranking.show(rank > 0 ? String(rank) : '>100');
    bestWin.show(func.formatBigInt(oneMaxWin));
    share.show(func.toPercent(winRate, 1));
    hands.show(func.formatThousands(hand));
    mostChips.show(func.formatBigInt(max_chips));
  }
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    /** Nothing in the app opens it; whoever embeds it does so by name. */
    ProfileView: ProfileRequest;
  }
}
