import { num, recordOf, type Shape, str } from '../../core/http/shape';
import { oneLine } from '../../shared/oneLine';

const table = recordOf({ speakerType: num, name: str, msg: str, uid: num, count: num, source: str });

type Read = typeof table extends Shape<infer Record> ? Record : never;

/** What somebody paid to say to everybody, or what the operator has to say. Names and words are plain text. */
export interface WorldMessage extends Pick<Read, 'name' | 'msg' | 'uid' | 'count'> {
  isFromPlayer: boolean;
  /** Leads to the exchange shop. */
  isExchange: boolean;
}

const FROM_PLAYER = 1;

export function readWorldMessage(push: unknown): WorldMessage {
  const { speakerType, source, name, msg, uid, count } = table(push);
  return {
    name,
    msg: oneLine(msg),
    uid,
    count,
    isFromPlayer: speakerType === FROM_PLAYER,
    isExchange: source === 'exchange',
  };
}
