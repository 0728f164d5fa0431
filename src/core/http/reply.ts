import { jsonParse } from '../../shared/jsonText';

/** A reply as it came. One with another `ret` than 0 is a refusal. */
export type FailedReply = { ret: number } & Record<string, unknown>;

/** An answer as text or record. One without a result is a failure. */
export function readReply(answer: unknown): FailedReply {
  const { ret, ...rest } = (jsonParse(answer) ?? {}) as Record<string, unknown>;
  return { ...rest, ret: ret === undefined || ret === null || ret === '' ? Number.NaN : Number(ret) };
}

/** What nobody can read leaves it open what has happened. */
export function isReadable(reply: FailedReply | undefined): reply is FailedReply {
  return reply !== undefined && !Number.isNaN(reply.ret);
}
