import { ErrorCode } from '../../src/protocol/errorCode';
import { type Mail, MailKind } from '../accounts/Mails';
import type { Account } from '../contract';
import { type FieldReader, whole } from '../web/fields';
import { refuseUnless, route } from '../web/route';
import type { Feature, Services } from './Feature';

type FullMail = Mail & Required<Pick<Mail, 'prize'>>;

/** A reward waits in it. */
const isFull = (letter: Mail): letter is FullMail => letter.prize !== undefined && !letter.isClaimed;

/** Letters from the operator and from friends, some with a reward. */
export function mail({ accounts, mails }: Services): Feature {
  const isWaiting = (player: Account, kind: MailKind) => Number(mails.of(player, kind).some(isFull));

  const empty = (player: Account, letter: FullMail) => {
    letter.isClaimed = true;
    accounts.grant(player, letter.prize);
    return letter.prize;
  };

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
        refuseUnless(letter && isFull(letter), ErrorCode.ERR_NOT_EXIST);
        return { gift: empty(player, letter) };
      }),

      // Apps tick every letter for deletion: what was in one isn't lost with it.
      'mail/del': route({ id: idList }, (player, { id }) => {
        const removed = mails.remove(player, id);
        for (const letter of removed.filter(isFull)) empty(player, letter);
        return { delList: removed.map((letter) => letter.id) };
      }),
    },
  };
}

const mailKind: FieldReader<MailKind> = (value) =>
  Object.values(MailKind).find((kind) => String(kind) === value) ?? new Error('must be 1 (system) or 2 (friend)');

const idList: FieldReader<number[]> = (value = '') =>
  /^\d+(,\d+)*$/.test(value) ? value.split(',').map(Number) : new Error('must be ids with commas between them');
