import { LobbyBeanEvent } from '../../core/events';
import { hear } from '../../core/events/hear';
import type { Node } from '../../engine';
import type { LongList } from '../../shell/lists/LongList';
import { loadContent } from '../../shell/loading/loadContent';
import { type Friend, friendList } from '../../shell/people/friendRequests';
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
  constructor(private readonly parts: FriendParts) {
    super();
  }

  override onLoad(): void {
    hear(this, { [LobbyBeanEvent.UPDATE_FRIEND_DATA]: () => this.updateFriendData() });
    this.onSelectTopTab(0);
  }

  onSelectTopTab(index: number): void {
    const { list, search } = this.parts;
    const isSearching = index === SEARCH;
    list.node.active = !isSearching;
    search.node.active = isSearching;
    if (isSearching) search.hideFiendNode();
    this.updateFriendData();
  }

  updateFriendData(): void {
    const { list, loading } = this.parts;
    const isShown = list.node.active;
    loadContent(
      loading,
      (show) =>
        isShown &&
        friendList.send(
          { new: 1 },
          show(({ info }) => list.show(info)),
        ),
      isShown,
    );
  }
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    LudraAppFriendView: undefined;
  }
}
