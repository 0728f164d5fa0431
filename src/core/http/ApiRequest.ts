import { ErrorCode } from '../../protocol/errorCode';
import { jsonParse } from '../../shared/jsonText';
import { randomInt } from '../../shared/random';
import { g } from '../context';
import type { Content, TextKey } from '../lang/textKeys';
import { askWhatIsOwned, type Holdings } from '../user/holdings';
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
  /**
   * It moves chips or goods, and carries a number: asked again because the answer was lost, the operator doesn't carry
   * it out twice, but says once more what came of it.
   */
  isWish?: boolean;
  /** What the answer tells of the player's chips, tickets and so on: it is noted before anybody hears of it. */
  owned?(reply: Shaped<Reply>): Holdings;
  /** Wishes whose outcome its answer shows. Whoever asks for the same afterwards wants it once more. */
  settles?: readonly { forgetLost(): void }[];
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

/** A question on its way: who waits for its answer. */
interface Call<Reply> {
  askers: RequestCallbacks<Reply>[];
  readonly noteOwned: (holdings: Holdings) => void;
}

/** By question. */
type Calls<Reply> = Map<string, Call<Reply>>;

/**
 * One kind of request to the web server. Features describe theirs as rows:
 *
 *   const claimGift = new ApiRequest(
 *     {
 *       path: 'mail/getGiftAll',
 *       fields: ['id', 'type'],
 *       isWish: true,
 *       reply: { gift: maybe(prize) },
 *       codes: { [ErrorCode.ERR_NOT_EXIST]: 'common.rewardEnd' },
 *       otherwise: 'common.badNetworkForLoging',
 *     },
 *     ({ gift }) => gift && g.ui.showPrizeView(gift),
 *   );
 *
 *   claimGift.send({ id: 7, type: 1 }, whileHere(this, { done: ..., failed: (reply) => ... }));
 *
 * Whoever asks for the same while it is on its way gets the same answer. A wish that is repeated meanwhile is one wish:
 * who asked last hears of it. Whatever ends a request (an answer of any status, a time-out, a lost network) frees its
 * place first and calls back then, so a callback may send again.
 */
export class ApiRequest<const Field extends string = never, Reply extends ShapeTable = Record<never, never>> {
  /** A restarted app has a new client; what the old one had asked doesn't count any more. */
  private readonly calls = new WeakMap<Http, Calls<Shaped<Reply>>>();
  /** Numbers of the wishes that were never answered. */
  private readonly lost = new Map<string, number>();
  private readonly read: (reply: unknown) => Shaped<Reply>;

  constructor(
    private readonly row: RequestRow<Field, Reply>,
    /** What a good answer changes for the player, whoever asked and wherever he is by now: it shows his prize. */
    private readonly settle?: (reply: Shaped<Reply>) => void,
  ) {
    this.read = recordOf(row.reply ?? ({} as Reply));
  }

  send(fields: Partial<Record<Field, FieldValue>>, asker: RequestCallbacks<Shaped<Reply>> = {}): void {
    const { path, fields: names = [], isWish, base, timeoutMs } = this.row;
    const { uid } = g.user;
    const form = Object.fromEntries(names.map((name) => [name, fields[name]]));
    const question = JSON.stringify([uid, form]);
    const calls = this.callsOf(g.http);
    const running = calls.get(question);
    if (running) {
      running.askers = isWish ? [asker] : [...running.askers, asker];
      return;
    }
    const wishId = isWish ? (this.lost.get(question) ?? randomInt(1, Number.MAX_SAFE_INTEGER)) : undefined;
    const call: Call<Shaped<Reply>> = { askers: [asker], noteOwned: askWhatIsOwned() };
    calls.set(question, call);
    const end = (text?: string) => {
      calls.delete(question);
      const answer = text === undefined ? undefined : readReply(jsonParse(text));
      this.note(question, wishId, answer);
      // whoever signs out takes nothing along, and leaves nothing to the next one
      if (this.callsOf(g.http) === calls && (!uid || uid === g.user.uid)) this.tell(call, answer);
    };
    g.http.post(path, { ...form, wishId }, end, end, base?.(), timeoutMs);
  }

  /** Whether anything of its kind is on its way. */
  get isRunning(): boolean {
    return this.callsOf(g.http).size > 0;
  }

  /** The player has seen what came of them. */
  forgetLost(): void {
    this.lost.clear();
  }

  private callsOf(client: Http): Calls<Shaped<Reply>> {
    const calls = this.calls.get(client) ?? new Map();
    this.calls.set(client, calls);
    return calls;
  }

  /** An answer that nobody can read leaves it open what has happened. */
  private note(wish: string, wishId: number | undefined, answer: FailedReply | undefined): void {
    if (answer && !Number.isNaN(answer.ret)) this.lost.delete(wish);
    else if (wishId) this.lost.set(wish, wishId);
  }

  private tell({ askers, noteOwned }: Call<Shaped<Reply>>, answer: FailedReply | undefined): void {
    if (answer?.ret === ErrorCode.SUCC) {
      const reply = this.read(answer);
      if (this.row.owned) noteOwned(this.row.owned(reply));
      for (const wish of this.row.settles ?? []) wish.forgetLost();
      this.settle?.(reply);
      for (const { done } of askers) done?.(reply);
    } else {
      this.explain(answer);
      for (const { failed } of askers) failed?.(answer);
    }
  }

  private explain(reply: FailedReply | undefined): void {
    const shown = (reply && this.row.codes?.[reply.ret]) ?? this.row.otherwise;
    if (typeof shown === 'function') shown(reply!);
    else if (shown) g.tell(shown);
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
