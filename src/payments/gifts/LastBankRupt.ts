import type { Node, ScrollView } from '../../engine';
import { host } from '../../platform/host';
import type { ConnectedPlayer } from '../../platform/instantGames';
import { inviteMessagerItem, LINE } from '../../shell/invitations/InviteMessagerItem';
import { shareInvitation } from '../../shell/invitations/shareInvitation';
import { loadContent } from '../../shell/loading/loadContent';
import { WindowView } from '../../shell/windows/WindowView';

const SIDES = [-182, 182];

/** Where the game is played as an Instant Game, a broke player asks his friends: each invitation earns chips. */
export class LastBankRupt extends WindowView {
  constructor(private readonly parts: { friends: ScrollView; miniLoading: Node }) {
    super();
  }

  override start(): void {
    const { instantGames } = host;
    if (!instantGames) return;
    loadContent(this.parts.miniLoading, (show) => {
      const { done, failed } = show((players: readonly ConnectedPlayer[]) => this.show(players));
      instantGames.player.getConnectedPlayersAsync().then(done, () => failed());
    });
  }

  /** Shares an invitation with whomever the player picks. */
  onInviteButtonClicked(): void {
    shareInvitation();
  }

  /** Two in a line. */
  private show(players: readonly ConnectedPlayer[]): void {
    const { content } = this.parts.friends;
    content.removeAllChildren();
    content.height = Math.ceil(players.length / 2) * LINE;
    for (const [i, player] of players.entries()) {
      const friend = inviteMessagerItem(player);
      friend.setPosition(SIDES[i % 2]!, -LINE * (Math.floor(i / 2) + 0.5));
      content.addChild(friend);
    }
  }
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    LastBankRupt: undefined;
  }
}
