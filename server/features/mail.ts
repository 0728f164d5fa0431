import { ErrorCode } from '../../src/protocol/errorCode';
import { MailKind } from '../accounts/Mails';
import type { Account } from '../contract';
import { type FieldReader, whole } from '../web/fields';
import { refuseUnless, route } from '../web/route';
import type { Feature, Services } from './Feature';

/** Letters from the operator and from friends, some with a reward. */
export function mail({ accounts, mails }: Services): Feature {
  const isWaiting = (player: Account, kind: MailKind) =>
    Number(mails.of(player, kind).some(({ prize, isClaimed }) => prize && !isClaimed));

  return {
    redDots: (player) => ({
      mail: { system: isWaiting(player, MailKind.SYSTEM), friend: isWaiting(player, MailKind.FRIEND) },
    }),
    routes: {
      'mail/list': route({ type: mailKind }, (player, { type }) => ({
        info: mails.of(player, type).map(({ id, time, content, head, prize, isClaimed }) => {
          return { id, time, content, head, get: prize ? Number(isClaimed) : undefined };
        }),
      })),

      'mail/getGiftAll': route({ id: whole }, (player, { id }) => {
        const letter = mails.find(player, id);
        refuseUnless(letter?.prize && !letter.isClaimed, ErrorCode.ERR_NOT_EXIST);
        letter.isClaimed = true;
        accounts.grant(player, letter.prize);
        return { gift: letter.prize };
      }),

      'mail/del': route({ id: idList }, (player, { id }) => ({ delList: mails.remove(player, id) })),
    },
  };
}

const mailKind: FieldReader<MailKind> = (value) =>
  Object.values(MailKind).find((kind) => String(kind) === value) ?? new Error('must be 1 (system) or 2 (friend)');

const idList: FieldReader<number[]> = (value = '') =>
  /^\d+(,\d+)*$/.test(value) ? value.split(',').map(Number) : new Error('must be ids with commas between them');
