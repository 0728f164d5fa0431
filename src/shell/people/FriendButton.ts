import { g } from '../../core/context';
import { type Button, Component, type Node, type NodeOptions } from '../../engine';
import { button, changeTone } from '../../kit';
import { switchFriendship } from './friendRequests';

interface FriendButtonParts {
  button: Button;
  /** Turns while the wish is on its way. */
  loading: Node;
  changed?: (areFriends: boolean) => void;
}

/** By `is_friend` of the server's answers. Whatever else they say, no friendship is possible. */
export const FRIENDSHIP: Record<number, boolean> = { 0: false, 1: true };

/** Makes somebody a friend, or ends it. Out of sight while neither is possible. */
export class FriendButton extends Component {
  private uid = 0;
  private areFriends = false;

  constructor(private readonly parts: FriendButtonParts) {
    super();
  }

  show(uid: number, areFriends: boolean | undefined): void {
    this.uid = uid;
    this.node.active = areFriends !== undefined;
    if (areFriends === undefined) return;
    this.areFriends = areFriends;
    const { button } = this.parts;
    button.label.text = g.lang.getContent(areFriends ? 'profile.delFriend' : 'profile.addFriend');
    changeTone(button, areFriends ? 'plum' : 'green');
  }

  onAddFriendClick(): void {
    const { uid, areFriends: before } = this;
    const { loading, changed } = this.parts;
    loading.active = true;
    switchFriendship(uid, before, (areFriends) => {
      if (!this.isValid) return;
      loading.active = false;
      if (uid === this.uid) this.show(uid, areFriends);
      if (areFriends !== before) changed?.(areFriends);
    });
  }
}

export interface FriendButtonOptions extends Pick<NodeOptions, 'x' | 'y'>, Omit<FriendButtonParts, 'button'> {
  width: number;
}

export function friendButton({ loading, changed, ...place }: FriendButtonOptions): FriendButton {
  const control = button({
    ...place,
    name: 'btn_friend',
    label: '',
    active: false,
    click: () => friend.onAddFriendClick(),
  });
  const friend = control.node.addComponent(new FriendButton({ button: control, loading, changed }));
  return friend;
}
