import { g } from '../../core/context';
import { fill } from '../../core/lang/fill';
import type { TextKey } from '../../core/lang/textKeys';
import type { InvitePush, PrizeRecord } from '../../core/records';

/** Who accepted an invitation: the text that tells it, and whether there is a reward to take. */
const INVITED: Record<number, { tip: TextKey; hasReward: boolean }> = {
  1: { tip: 'invite.newUserInviteSuccess', hasReward: true },
  2: { tip: 'invite.callbackUserInviteSuccess', hasReward: true },
  3: { tip: 'invite.normalUserInviteSuccess', hasReward: false },
};

/** What to tell a player whose friend has come; nothing for kinds of friends that nobody knows. */
export function invitationNews({
  userType,
  name,
  prize,
}: InvitePush): { text: string; hasReward: boolean } | undefined {
  const kind = INVITED[Number(userType)];
  if (!kind) return undefined;
  const { chips = 0 } = g.func.jsonParse<PrizeRecord>(prize ?? {});
  const values = { name: name ?? '', chips: g.func.formatBigInt(chips) };
  return { text: fill(g.lang.getContent(kind.tip), values), hasReward: kind.hasReward };
}
