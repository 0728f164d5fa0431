import { g } from '../../core/context';
import { ApiRequest } from '../../core/http/ApiRequest';
import { listOf, maybe, num, recordOf, str } from '../../core/http/shape';

const mailShape = recordOf({
  id: str,
  /** Unix time in seconds. */
  time: num,
  content: str,
  /** 0 while the reward waits, 1 when it was taken; nothing for a letter without one. */
  get: (value: unknown) => (str(value) ? Number(value) : undefined),
  /** A friend's picture. */
  head: str,
});

export type Mail = ReturnType<typeof mailShape>;

/** As requests write it. */
export const MailType = { SYSTEM: 1, FRIEND: 2 } as const;
export type MailType = (typeof MailType)[keyof typeof MailType];

export const mailList = new ApiRequest({ path: 'mail/list', fields: ['type'], reply: { info: listOf(mailShape) } });

/** Takes ids with commas between them, and answers with those that are gone, if the server names them. */
export const deleteMail = new ApiRequest(
  {
    path: 'mail/del',
    fields: ['id'],
    isWish: true,
    reply: { delList: maybe(listOf(str)) },
    otherwise: 'mail.deleteFailPromt',
  },
  ({ delList }) => delList && g.tell('mail.deleteSuccessPromt'),
);
