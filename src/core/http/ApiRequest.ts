import { ErrorCode } from '../../protocol/errorCode';
import { clock } from '../../shared/clock';
import { jsonParse } from '../../shared/jsonText';
import { randomInt } from '../../shared/random';
import { g } from '../context';
import { DataBeanEvent } from '../events';
import type { TextKey } from '../lang/textKeys';
import { askNow, hearNews, isUpToDate, missNews } from '../news';
import { answerOwns, type Holdings } from '../user/holdings';
import type { FormFields, Http } from './Http';
import { OutcomeSearch } from './OutcomeSearch';
import { type FailedReply, readReply } from './reply';
import { recordOf, type Shaped, type ShapeTable } from './shape';

type Fields<Field extends string> = Partial<Record<Field, string | number | undefined>>;

export interface RequestRow<Field extends string, Reply extends ShapeTable> {
  path: string;
  /** In the order in which they are sent; one without a value stays away. */
  fields?: readonly Field[];
  reply?: Reply;
  /** What a result code shows: a text by its key as a tip, or whatever the function does. */
  codes?: Record<number, TextKey | ((reply: FailedReply) => void)>;
  /** The tip for every other failure, those of the network too. */
  otherwise?: TextKey;
  /**
   * It moves chips or goods, happens once, and its outcome is told even when the answer gets lost. The same asked again
   * meanwhile means the same wish; with 'each' every tap is one of its own.
   */
  isWish?: true | 'each';
  /**
   * What the answer tells of the player's chips, tickets and so on, or what is left of them after it: it is noted before
   * anybody hears of it.
   */
  owned?(reply: Shaped<Reply>, fields: Fields<Field>): Holdings;
  /** The app asks by itself: how it does so once more when the answer gets lost (see `LostQuestions`). */
  again?(): void;
  /** An answer without a result is a good one, too. */
  needsNoResult?: true;
  /** Another server than the web server. */
  base?: () => string;
  /** For what takes a server longer than usual. */
  timeoutMs?: number;
}

export interface RequestCallbacks<Reply> {
  done?(reply: Reply): void;
  /** Without a reply it got lost. What came of a wish may still turn up: then `done` follows. */
  failed?(reply?: FailedReply): void;
  /** Whether he still wants to hear; without it he always does. */
  isHere?(): boolean;
  /** Whether he is to learn why nothing comes; without it he is. */
  asksWhy?(refusal?: FailedReply): boolean;
}

/** A question on its way, or a wish whose answer got lost and whose outcome is looked for. */
interface Call<Reply> {
  askers: RequestCallbacks<Reply>[];
  readonly form: FormFields;
  /** Whoever signs out takes nothing along, and leaves nothing to the next one. */
  readonly isOver: () => boolean;
  /** Its place among everything that was asked and heard. */
  readonly asked: number;
  /** The same question, asked when less had happened, and still without an answer. */
  readonly earlier?: Call<Reply> | undefined;
  /** The askers were told that it failed, and don't wait any more. */
  hasFailed?: boolean;
  /** After that the player wished for the same once more. */
  isRepeated?: boolean;
  search?: OutcomeSearch;
}

/** By question. */
type Calls<Reply> = Map<string, Call<Reply>>;

/** Whoever has waited this long for a lost answer isn't kept waiting for the outcome. */
const PATIENCE = 2000;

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
 * Whoever asks for the same while it is on its way gets the same answer, unless something has happened since: then the
 * question goes out once more, and its answer serves those who asked before, too. Whatever ends a request (an answer of
 * any status, a time-out, a lost network) frees its place first and calls back then, so a callback may send again.
 *
 * A wish, which moves chips or goods, ends when its outcome was told. It carries a number, another one each time, if the
 * operator said at sign-in that he knows of wishes. When its answer gets lost, he is asked what came of that number.
 * Either it was carried out: then the outcome is told like any other, also if the askers had to hear of a failure before.
 * Or it hasn't arrived, and never will. Whoever taps the same again meanwhile hears that outcome first, and wishes anew
 * if there is none. Another wish of the kind fails as long as nobody knows it: he might pay for both, and have wanted the
 * second in place of the first. So a sender of wishes remembers nothing, and no old outcome answers a new one. With any
 * other operator a lost answer is a failure, and that is all.
 */
export class ApiRequest<const Field extends string = never, Reply extends ShapeTable = Record<never, never>> {
  /** A restarted app has a new client; what the old one had asked doesn't count any more. */
  private readonly calls = new WeakMap<Http, Calls<Shaped<Reply>>>();
  private readonly read: (reply: unknown) => Shaped<Reply>;

  constructor(
    private readonly row: RequestRow<Field, Reply>,
    /**
     * What a good answer changes for the player, whoever asked and wherever he is by now: it shows his prize. Where
     * that comes at the end of a wheel's turn or the like, it is shown here only when nobody is there to turn it.
     */
    private readonly settle?: (reply: Shaped<Reply>, isWatched: boolean) => void,
  ) {
    this.read = recordOf(row.reply ?? ({} as Reply));
  }

  send(fields: Fields<Field>, asker: RequestCallbacks<Shaped<Reply>> = {}): void {
    const { fields: names = [], isWish } = this.row;
    const form = Object.fromEntries(names.map((name) => [name, fields[name]]));
    const question = JSON.stringify([g.user.loginKey, form, isWish === 'each' && drawNumber()]);
    const calls = this.callsOf(g.http);
    const running = calls.get(question);
    const unclear = running ? undefined : this.open.find(({ search }) => search);
    if (unclear) {
      unclear.search!.hurry();
      clock.after(0, () => this.refuse([asker]));
      return;
    }
    if (!running || !(isWish || isUpToDate(running.asked))) {
      this.ask(question, form, [asker], running);
      return;
    }
    running.askers = isWish ? [asker] : [...running.askers, asker];
    running.isRepeated ||= running.hasFailed;
    running.hasFailed = false;
    running.search?.hurry();
  }

  /** Whether anything of its kind is on its way, or a lost outcome still unknown. */
  get isRunning(): boolean {
    return this.open.length > 0;
  }

  /** Whether somebody who is still there waits for an answer. */
  get isAwaited(): boolean {
    return this.open.some(({ askers, hasFailed }) => !hasFailed && askers.some(isHere));
  }

  private get open(): Call<Shaped<Reply>>[] {
    return [...this.callsOf(g.http).values()].filter(({ isOver }) => !isOver());
  }

  private callsOf(client: Http): Calls<Shaped<Reply>> {
    const calls = this.calls.get(client) ?? new Map();
    this.calls.set(client, calls);
    return calls;
  }

  private ask(
    question: string,
    form: FormFields,
    askers: RequestCallbacks<Shaped<Reply>>[],
    earlier?: Call<Shaped<Reply>>,
  ): void {
    const { path, isWish, again, needsNoResult, base, timeoutMs } = this.row;
    const { http } = g;
    const { loginKey } = g.user;
    const calls = this.callsOf(http);
    const isOver = () => this.calls.get(g.http) !== calls || (loginKey !== '' && loginKey !== g.user.loginKey);
    const call: Call<Shaped<Reply>> = { askers, form, isOver, asked: askNow(), earlier };
    const wishId = isWish && g.user.wishes ? drawNumber() : undefined;
    const askedAt = clock.now();

    const end = (answer?: FailedReply, isLate = false) => {
      if (calls.get(question) === call) calls.delete(question);
      if (!isOver()) this.tell(call, answer, isLate);
    };
    const found = (answer?: FailedReply) => {
      const isWishedAnew = !answer && call.isRepeated && !call.hasFailed && !isOver();
      if (isWishedAnew) this.ask(question, form, call.askers);
      else end(answer, true);
    };
    const answered = (answer?: FailedReply) => {
      if (!wishId || answer || isOver()) {
        end(answer);
        return;
      }
      if (clock.now() - askedAt > PATIENCE) this.giveUp(call);
      call.search = new OutcomeSearch(wishId, { isOver, found, failed: () => this.giveUp(call) });
    };

    calls.set(question, call);
    const hear = (text: string) => {
      const reply = readReply(text);
      if (again) http.lost.remove(again);
      answered(reply ?? (needsNoResult ? { ...jsonParse(text), ret: ErrorCode.SUCC } : undefined));
      if (reply) http.lost.askAll();
    };
    const lose = () => {
      if (again && !isOver()) http.lost.add(again);
      answered();
    };
    http.post(path, { ...form, wishId }, hear, lose, base?.(), timeoutMs);
  }

  private tell(call: Call<Shaped<Reply>>, answer: FailedReply | undefined, isLate: boolean): void {
    // whoever asked has the answer to a later question
    if (call.askers.length === 0) return;
    if (answer?.ret !== ErrorCode.SUCC) {
      this.giveUp(call, answer);
      return;
    }
    const askers: RequestCallbacks<Shaped<Reply>>[] = [];
    for (let each: typeof call | undefined = call; each; each = each.earlier) askers.unshift(...each.askers.splice(0));
    const { isWish, owned } = this.row;
    const reply = this.read(answer);
    const listeners = askers.filter(isHere);
    const isCertain = !owned || answerOwns(owned(reply, call.form as Fields<Field>), call.asked, Boolean(isWish));
    if (isWish) {
      hearNews();
      g.eventCenter.emit(DataBeanEvent.EVT_WISH_GRANTED, { asked: call.asked });
    }
    this.settle?.(
      reply,
      listeners.some(({ done }) => done),
    );
    for (const { done } of listeners) done?.(reply);
    if (isLate) g.eventCenter.emit(DataBeanEvent.EVT_CONTENT_OUTDATED);
    // whoever has closed his window would have brought purse and dots up to date
    const isMissed = isWish && listeners.length < askers.length;
    if (isLate || isMissed || !isCertain) missNews();
  }

  private giveUp(call: Call<Shaped<Reply>>, reply?: FailedReply): void {
    if (call.hasFailed) return;
    call.hasFailed = true;
    this.refuse(call.askers, reply);
    if (!this.row.isWish) return;
    // things stand otherwise than shown, or it was carried out all the same
    if (!reply) missNews();
    g.eventCenter.emit(DataBeanEvent.EVT_CONTENT_OUTDATED);
  }

  private refuse(askers: RequestCallbacks<Shaped<Reply>>[], reply?: FailedReply): void {
    const { codes, otherwise } = this.row;
    const shown = (reply && codes?.[reply.ret]) ?? otherwise;
    if (typeof shown === 'function') shown(reply!);
    else if (shown && askers.some(({ asksWhy }) => asksWhy?.(reply) ?? true)) g.tell(shown);
    for (const { failed } of askers.filter(isHere)) failed?.(reply);
  }
}

/** What a kind of request is answered with, for those who keep it. */
export type ReplyOf<Request> = Request extends {
  send(fields: never, callbacks?: RequestCallbacks<infer Reply>): void;
}
  ? Reply
  : never;

const isHere = (asker: RequestCallbacks<never>): boolean => asker.isHere?.() ?? true;

const drawNumber = () => randomInt(1, Number.MAX_SAFE_INTEGER);
