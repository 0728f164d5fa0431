import { g } from '../../core/context';
import { DataBeanEvent } from '../../core/events';
import { hear } from '../../core/events/hear';
import { gameOfServerKey, isSupported } from '../../core/games';
import { Button, Component, type Label, Node, Shape } from '../../engine';
import { button, COLOR, frame, picture, text, title } from '../../kit';
import { enterTable } from '../../shell/enterTable';
import { openPlayer } from '../../shell/openPlayer';
import { type Friend, sendChips } from '../../shell/people/friendRequests';
import { playerHead } from '../../shell/pictures/playerHead';

export const FRIEND_ROW = { width: 784, height: 82 };
const GIVE_WIDTH = 190;
const ONLINE = 0x3fae2e;
const OFFLINE = 0x7c6e70;

interface FriendItemParts {
  follow: Button;
  give: Button;
  /** The coin and the amount behind the button's word. */
  amount: Node;
  amountLabel: Label;
}

/** A friend: who he is, a way to his table, and a few chips for him. */
export class FriendItem extends Component {
  /** Chips that he can be given now. */
  private gift = 0;

  constructor(
    private readonly friend: Friend,
    private readonly parts: FriendItemParts,
  ) {
    super();
  }

  override onLoad(): void {
    const { is_online, onlineInfo, send_enabled, send_friend_chips: chips } = this.friend;
    this.parts.follow.interactable = is_online !== 0 && isSupported(onlineInfo?.tableType ?? 0);
    this.showGift(send_enabled === 1 ? chips : 0);
    hear(this, { [DataBeanEvent.EVT_USER_CHIPS_CHANGE]: () => this.showGift(this.gift) });
  }

  onSendChipsClick(): void {
    const tell = (key: 'sendChipsSuccess' | 'sendChipsFail') => g.tell(`friend.${key}`);
    sendChips.send(
      { dstUid: this.friend.uid },
      {
        done: ({ send_enabled }) => {
          tell('sendChipsSuccess');
          if (send_enabled !== 1 && this.isValid) this.showGift(0);
        },
        failed: () => tell('sendChipsFail'),
      },
    );
  }

  /** Off to the table where the friend plays. */
  onTraceClick(): void {
    const { svrType, ip, port, tid } = this.friend.onlineInfo!;
    const game = gameOfServerKey(svrType === 'zqMore' ? 'zq' : svrType);
    if (!game) return;
    g.ui.window.removeAllWindow();
    enterTable(game, { ip, port, tid, autoSit: g.user.settingInfo?.autoSeat, password: undefined });
  }

  /** Without chips to give the button is grey and says no amount. */
  private showGift(chips: number): void {
    const { give, amount, amountLabel } = this.parts;
    const { label } = give;
    this.gift = chips;
    give.interactable = chips > 0 && g.user.chips >= chips;
    amount.active = chips > 0;
    amountLabel.text = g.func.formatBigInt(chips);
    const room = chips > 0 ? 30 + amountLabel.node.width : 0;
    const scale = Math.min(1, (GIVE_WIDTH - 24) / (label.node.width + room));
    label.node.scale = scale;
    label.node.x = (-room / 2) * scale;
    amount.scale = scale;
    amount.x = ((label.node.width - room) / 2 + 4) * scale;
  }
}

export function friendItem(friend: Friend): Node {
  const give = button({
    name: 'btn_give',
    label: g.lang.getContent('friend.sendChips'),
    size: 'small',
    tone: 'amber',
    width: GIVE_WIDTH,
    x: 284,
    click: () => item.onSendChipsClick(),
  });
  const amountLabel = title('', { x: 26, y: 3, size: 23, align: 'left', color: COLOR.white, outline: 0x7a2a10 });
  const amount = new Node({
    name: 'amount',
    children: [picture('kit/coin', { x: 12, y: 3, width: 25, height: 26 }), amountLabel],
  });
  give.node.addChild(amount);
  const follow = button({
    name: 'btn_follow',
    label: 'Gabung',
    size: 'small',
    tone: 'blue',
    width: 116,
    x: 118,
    click: () => item.onTraceClick(),
  });
  const item = new FriendItem(friend, { follow, give, amount, amountLabel });
  const isOnline = friend.is_online !== 0;
  return frame('row', FRIEND_ROW.width, FRIEND_ROW.height, {
    name: 'FriendItem',
    components: [item],
    children: [
      playerHead({
        gender: friend.gender,
        pic: friend.mPic || friend.sPic,
        size: 64,
        x: -340,
        components: [new Button({ click: () => openPlayer(friend) })],
      }),
      new Node({
        name: 'dot',
        x: -314,
        y: -22,
        components: [
          // who is away has an empty ring: that can be told apart without colours
          new Shape({
            kind: 'circle',
            radius: 8,
            fill: isOnline ? ONLINE : COLOR.white,
            line: { color: isOnline ? COLOR.white : OFFLINE, width: 3 },
          }),
        ],
      }),
      picture(friend.gender === 'f' ? 'people/mark-f' : 'people/mark-m', { x: -280, y: 17, width: 24, height: 27 }),
      text(friend.name || friend.uid, {
        name: 'name',
        x: -262,
        y: 16,
        size: 23,
        align: 'left',
        maxWidth: 270,
        keepsSize: true,
      }),
      picture('kit/coin', { x: -280, y: -16, width: 26, height: 27 }),
      title(g.func.formatBigInt(friend.chips), {
        name: 'chips',
        x: -262,
        y: -16,
        size: 24,
        color: COLOR.amount,
        align: 'left',
      }),
      follow,
      give,
    ],
  }).node;
}
