import { ErrorCode } from '../../src/protocol/errorCode';
import { formatAmount } from '../../src/shared/amounts';
import { PerPlayer } from '../accounts/PerPlayer';
import { INVITATION, INVITATION_TIERS } from '../content/invitations';
import type { Account } from '../contract';
import { optional, text, whole } from '../web/fields';
import { refuseUnless, route } from '../web/route';
import type { Feature, Services } from './Feature';

const Tier = { AHEAD: 0, REACHED: 1, CLAIMED: 2 } as const;

/** Numbers things from 1 on, as the app reads them. */
const numbered = <T>(things: readonly T[]) => Object.fromEntries(things.map((thing, i) => [i + 1, thing]));

/** Friends bring friends: both are paid when a newcomer enters a player's code, and many friends bring more. */
export function invitationCodes({ accounts, friends, invitations }: Services): Feature {
  const claimed = new PerPlayer(() => new Set<number>());

  const tierState = (player: Account, index: number) => {
    if (claimed.of(player).has(index)) return Tier.CLAIMED;
    return invitations.countOf(player) >= INVITATION_TIERS[index - 1]!.friends ? Tier.REACHED : Tier.AHEAD;
  };

  const claim = (player: Account, index: number) => {
    refuseUnless(INVITATION_TIERS[index - 1], ErrorCode.ERR_PARAM);
    refuseUnless(tierState(player, index) === Tier.REACHED, ErrorCode.ERR_NOT_SATISFY_CONDITION);
    claimed.of(player).add(index);
    return pay(player, INVITATION_TIERS[index - 1]!.chips);
  };

  const enter = (player: Account, code: string) => {
    refuseUnless(!invitations.isInvited(player), ErrorCode.ERR_FINISH);
    const host = invitations.ownerOf(code);
    refuseUnless(host, ErrorCode.ERR_NOT_FOUND);
    refuseUnless(host !== player, ErrorCode.ERR_OVERR_LIMIT);
    if (invitations.countOf(host) < INVITATION.most) {
      accounts.addChips(host.uid, INVITATION.host);
      const bonus = formatAmount(INVITATION.host);
      friends.write(player, host, {
        words: `${player.name} memakai kode Anda. Bonus ${bonus} chip sudah Anda terima!`,
      });
    }
    invitations.accept(player, host);
    return pay(player, INVITATION.guest);
  };

  const pay = (player: Account, chips: number) => {
    accounts.addChips(player.uid, chips);
    return { prize: { chips } };
  };

  return {
    routes: {
      'invite_code/list': route({}, (player) => ({
        // links of this operator show no picture of their own
        need_upload: 0,
        info: {
          inviteCode: invitations.codeOf(player),
          inviteNumber: Math.min(INVITATION.most, invitations.countOf(player)),
          inviteSend: INVITATION.host,
          prizeState: numbered(INVITATION_TIERS.map((_, i) => tierState(player, i + 1))),
          prizeInfo: numbered(INVITATION_TIERS.map(({ chips }) => ({ reward: { chips } }))),
        },
      })),
      'invite_code/getReward': route(
        { index: optional(whole, 0), inviteCode: optional(text, '') },
        (player, { index, inviteCode }) => (inviteCode ? enter(player, inviteCode) : claim(player, index)),
      ),
    },
  };
}
