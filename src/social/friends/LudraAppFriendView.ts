import { g } from '../../core/context';
import { LobbyBeanEvent } from '../../core/events';
import { hear } from '../../core/hear';
import type { Node } from '../../engine';
import type { LongList } from '../../shell/lists/LongList';
import { offerRetry, withdrawRetry } from '../../shell/loading/loadContent';
import type { Friend } from '../../shell/people/FriendInfo';
import { WindowView } from '../../shell/windows/WindowView';
import type { LudraAppSearchFriendView } from './LudraAppSearchFriendView';

export interface FriendParts {
  list: LongList<Friend>;
  search: LudraAppSearchFriendView;
  loading: Node;
}

const SEARCH = 1;

/** The player's friends: who is here, where they play, and how to find new ones. */
export class LudraAppFriendView extends WindowView {
  private isFilled = false;

  constructor(private readonly parts: FriendParts) {
    super();
  }

  override onLoad(): void {
    hear(this, { [LobbyBeanEvent.UPDATE_FRIEND_DATA]: () => this.updateFriendData() });
    this.onSelectTopTab(0);
  }

  override onDestroy(): void {
    g.friendInfo.cancelGetFriendRequest();
  }

  onSelectTopTab(index: number): void {
    const { list, search, loading } = this.parts;
    const isSearching = index === SEARCH;
    withdrawRetry(loading);
    list.node.active = !isSearching;
    search.node.active = isSearching;
    if (isSearching) search.hideFiendNode();
    else this.updateFriendData();
  }

  updateFriendData(): void {
    const { list, loading } = this.parts;
    loading.active = list.node.active;
    g.friendInfo.requestGetFriendListData(
      (friends) => {
        loading.active = false;
        list.show(friends);
        this.isFilled = true;
      },
      () => {
        loading.active = false;
        if (list.node.active && !this.isFilled) offerRetry(loading, () => this.updateFriendData());
      },
    );
  }
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    LudraAppFriendView: undefined;
  }
}
