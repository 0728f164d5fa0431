import { g } from '../../src/core/context';
import type { World } from './World';

/** So many newcomers enter the player's code. */
export function bringFriends({ operator }: World, count: number): void {
  const post = (path: string, form: Record<string, string>) =>
    JSON.parse(String(operator.request({ method: 'POST', path: `/api/${path}`, form }).body));
  const { inviteCode } = post('invite_code/list', { uid: String(g.user.uid), loginKey: g.user.loginKey }).info;
  for (let friend = 0; friend < count; friend++) {
    const guest = operator.world.accounts.createBot(0);
    guest.loginKey = 'a friend';
    post('invite_code/getReward', { uid: String(guest.uid), loginKey: guest.loginKey, inviteCode });
  }
}
