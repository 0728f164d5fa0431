import type { HttpCall } from '../../platform/host';
import { ErrorCode } from '../../protocol/errorCode';
import { jsonParse } from '../../shared/jsonText';
import { g } from '../context';
import type { Content, TextKey } from '../lang/textKeys';
import type { Http } from './Http';
import { recordOf, type Shaped, type ShapeTable } from './shape';

/** The key of a text, not of a list of them. */
export type TipKey = { [Key in TextKey]: Content<Key> extends string ? Key : never }[TextKey];

type FieldValue = string | number | undefined;

export interface RequestRow<Field extends string, Reply extends ShapeTable> {
  path: string;
  /** In the order in which they are sent; one without a value stays away. */
  fields?: readonly Field[];
  reply?: Reply;
  /** What a result code shows: a text by its key as a tip, or whatever the function does. */
  codes?: Record<number, TipKey | ((reply: FailedReply) => void)>;
  /** The tip for every other failure, those of the network too. */
  otherwise?: TipKey;
  /** Another server than the web server. */
  base?: () => string;
  /** For what takes a server longer than usual. */
  timeoutMs?: number;
}

/** A reply whose `ret` isn't 0, as it came. */
export type FailedReply = { ret: number } & Record<string, unknown>;

export interface RequestCallbacks<Reply> {
  done?(reply: Reply): void;
  /** Without a reply the network failed. */
  failed?(reply?: FailedReply): void;
}

/**
 * One kind of request to the web server. Features describe theirs as rows:
 *
 *   const claimGift = new ApiRequest({
 *     path: 'mail/getGiftAll',
 *     fields: ['id', 'type'],
 *     reply: { gift: maybe(prizeShape) },
 *     codes: { [ErrorCode.ERR_NOT_EXIST]: 'common.rewardEnd' },
 *     otherwise: 'common.badNetworkForLoging',
 *   });
 *
 *   claimGift.send({ id: 7, type: 1 }, { done: ({ gift }) => ..., failed: (reply) => ... });
 *   claimGift.cancel();
 *
 * One request of a kind is under way at a time; `send` meanwhile does nothing. Whatever ends it (an answer of any
 * status, a time-out, a lost network) frees the slot first and calls back then, so a callback may send again.
 */
export class ApiRequest<const Field extends string = never, Reply extends ShapeTable = Record<never, never>> {
  private call?: HttpCall;
  /** A restarted app has a new client; what the old one still had under way doesn't count. */
  private client?: Http;
  private readonly read: (reply: unknown) => Shaped<Reply>;

  constructor(private readonly row: RequestRow<Field, Reply>) {
    this.read = recordOf(row.reply ?? ({} as Reply));
  }

  get isRunning(): boolean {
    return this.call !== undefined && this.client === g.http;
  }

  send(fields: Partial<Record<Field, FieldValue>>, callbacks: RequestCallbacks<Shaped<Reply>> = {}): void {
    if (this.isRunning) return;
    const client = g.http;
    this.client = client;
    const end = (text?: string) => {
      if (this.client === client) this.end(text, callbacks);
    };
    const { path, fields: names = [], base, timeoutMs } = this.row;
    const form = Object.fromEntries(names.map((name) => [name, fields[name]]));
    this.call = client.post(path, form, end, end, base?.(), timeoutMs);
  }

  /** Nothing is called back afterwards. */
  cancel(): void {
    this.call?.abort();
    this.call = undefined;
  }

  private end(text: string | undefined, { done, failed }: RequestCallbacks<Shaped<Reply>>): void {
    this.call = undefined;
    const reply = text === undefined ? undefined : readReply(jsonParse(text));
    if (reply?.ret === ErrorCode.SUCC) {
      done?.(this.read(reply));
    } else {
      this.explain(reply);
      failed?.(reply);
    }
  }

  private explain(reply: FailedReply | undefined): void {
    const shown = (reply && this.row.codes?.[reply.ret]) ?? this.row.otherwise;
    if (typeof shown === 'function') shown(reply!);
    else if (shown) g.ui.showTopTip(g.lang.getContent(shown));
  }
}

/** What a kind of request is answered with, for those who keep it. */
export type ReplyOf<Request> = Request extends {
  send(fields: never, callbacks?: RequestCallbacks<infer Reply>): void;
}
  ? Reply
  : never;

/** A reply without a result is a failure. */
function readReply(reply: Record<string, unknown>): FailedReply {
  const { ret } = reply ?? {};
  return { ...reply, ret: ret === undefined || ret === null || ret === '' ? Number.NaN : Number(ret) };
}
