import { g } from '../core/context';
import type { Button } from '../engine';
import { changeTone } from '../kit';

/** What a tap on the button would do: make a friend, or let one go. */
export function showFriendship(button: Button, areFriends: boolean): void {
  button.label.text = g.lang.getContent(areFriends ? 'profile.delFriend' : 'profile.addFriend');
  changeTone(button, areFriends ? 'plum' : 'green');
}
