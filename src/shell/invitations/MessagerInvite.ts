import { g } from '../../core/context';
import { display, Mask, Node, ScrollView } from '../../engine';
import { button, frame, SlidePanel } from '../../kit';
import { host } from '../../platform/host';
import type { ConnectedPlayer } from '../../platform/instantGames';
import { inviteMessagerItem, LINE } from './InviteMessagerItem';
import { shareInvitation } from './shareInvitation';

const WIDTH = 427;
const LIST = { width: 380, y: 42 };
const FOOT = 110;

/** Slides in at the left with the friends of an Instant Games player, to be invited to his table. */
export class MessagerInvite extends SlidePanel {
  private tid?: number;

  constructor(
    background: Node,
    private readonly friends: ScrollView,
  ) {
    const edge = -display.width / 2;
    super({ x: edge - WIDTH / 2, y: 0 }, { x: edge + WIDTH / 2, y: 0 }, background);
  }

  /** Guests arrive at this table. */
  setTid(tid: number | undefined): void {
    this.tid = tid;
  }

  override onEnable(): void {
    this.friends.content.removeAllChildren();
    if (!host.instantGames) this.show([]);
    host.instantGames?.player.getConnectedPlayersAsync().then(
      (players) => {
        if (this.isValid) this.show(players);
      },
      (reason) => {
        g.log('No friends:', reason);
        if (this.isValid) this.show([]);
      },
    );
  }

  onInviteClick(): void {
    shareInvitation(this.tid);
  }

  private show(players: readonly ConnectedPlayer[]): void {
    const { content } = this.friends;
    content.removeAllChildren();
    content.height = players.length * LINE;
    for (const [i, player] of players.entries()) {
      const friend = inviteMessagerItem(player, this.tid, LIST.width);
      friend.y = -LINE * (i + 0.5);
      content.addChild(friend);
    }
    if (players.length === 0) g.tell('invite.noUserCanInvite');
  }
}

export function messagerInvite(): MessagerInvite {
  const { width, height } = display;
  const content = new Node({ name: 'content', width: LIST.width, anchorY: 1 });
  const friends = new ScrollView({ content });
  const list = new Node({
    ...{ name: 'friends', ...LIST, height: height - FOOT - 34 },
    components: [friends, new Mask()],
    children: [content],
  });
  const background = new Node({
    ...{ name: 'invite_bg', width: WIDTH, height },
    children: [frame('panel', WIDTH - 4, height - 8), frame('paper', LIST.width + 16, height - 40)],
  });
  const invite = button({
    ...{ name: 'btn_invite_all', label: g.lang.getContent('activityCenter.goToInvite'), width: 220 },
    y: FOOT / 2 + 8 - height / 2,
    click: () => panel.onInviteClick(),
  });
  const panel = new MessagerInvite(background, friends);
  new Node({
    ...{ name: 'MessagerInvite', active: false, x: -(width + WIDTH) / 2 },
    components: [panel],
    children: [background, list, invite],
  });
  return panel;
}
