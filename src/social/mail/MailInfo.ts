import { ApiRequest, type RequestCallbacks } from '../../core/http/ApiRequest';
import { listOf, maybe, num, recordOf, str } from '../../core/http/shape';

const mailShape = recordOf({
  id: num,
  /** Unix time in seconds. */
  time: num,
  content: str,
  /** 0 while the reward waits, 1 when it was taken; nothing for a letter without one. */
  get: maybe(num),
  /** A friend's picture. */
  head: str,
});

export type Mail = ReturnType<typeof mailShape>;

/** As requests write it. */
export const MailType = { SYSTEM: 1, FRIEND: 2 } as const;
export type MailType = (typeof MailType)[keyof typeof MailType];

const list = new ApiRequest({ path: 'mail/list', fields: ['type'], reply: { info: listOf(mailShape) } });
const remove = new ApiRequest({ path: 'mail/del', fields: ['id'], reply: { delList: maybe(listOf(num)) } });

/** Letters from the operator and from friends. */
export class MailInfo {
  requestMailList(type: MailType, callbacks: RequestCallbacks<{ info: Mail[] }>): void {
    list.send({ type }, callbacks);
  }

  /** Answers with the ids that are gone, if the server names them. */
  requestDeleteMail(ids: readonly number[], callbacks: RequestCallbacks<{ delList?: number[] }>): void {
    remove.send({ id: ids.join(',') }, callbacks);
  }
}

declare module '../../core/context' {
  interface Context {
    mailInfo: MailInfo;
  }
}
