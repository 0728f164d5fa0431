import { jsonParse } from '../../shared/jsonText';

/** A reply as it came. One with another `ret` than 0 is a refusal. */
export type FailedReply = { ret: number } & Record<string, unknown>;

/** An answer as text or record. A page, or whatever else has no result, is none: it leaves open what has happened. */
export function readReply(answer: unknown): FailedReply | undefined {
  const { ret, ...rest } = (jsonParse(answer) ?? {}) as Record<string, unknown>;
  const isMissing = ret === undefined || ret === null || ret === '' || Number.isNaN(Number(ret));
  return isMissing ? undefined : { ...rest, ret: Number(ret) };
}
