import { g } from '../../core/context';
import type { ApiRequest } from '../../core/http/ApiRequest';
import { ErrorCode } from '../../protocol/errorCode';
import { clock } from '../../shared/clock';

export interface Delivery<Field extends string> {
  /** Tells this purchase from every other. */
  proof: string;
  /** Who paid. Nobody else hands it in. */
  uid: number;
  fields: Record<Field, string | number>;
  /** The player knows of it, and hears how it ends. */
  showTips: boolean;
  /** The server has decided about the purchase. */
  answered(result: number): void;
}

interface Waiting<Field extends string> extends Delivery<Field> {
  attemptsLeft: number;
  /** Was tried just now, in vain. */
  isResting: boolean;
}

const ATTEMPTS = 6;
const REST = 10_000;

/** A server that says this hasn't looked at the purchase. */
const UNDECIDED: readonly number[] = [
  ErrorCode.ERR_INNER,
  ErrorCode.ERR_NET,
  ErrorCode.ERR_NOT_LOGIN,
  ErrorCode.ERR_SVR_STOP,
  ErrorCode.ERR_SVR_UPDATE,
  ErrorCode.ERR_RE_LOGIN,
];

/**
 * Brings purchases from a phone's store to the server, one at a time and in order: it proves them, and gives out what
 * was bought. The money is gone by then, so each is tried again for a minute, while the others go on. Whoever hands a
 * purchase in keeps it until the answer is there.
 */
export class Deliveries<Field extends string> {
  private waiting: Waiting<Field>[] = [];
  /** Whose delivery is on its way. Who signs out is answered no more, and comes back with another record. */
  private sender?: object;

  constructor(private readonly request: ApiRequest<Field>) {}

  add(delivery: Delivery<Field>): void {
    const isKnown = this.waiting.some(({ proof }) => proof === delivery.proof);
    if (!isKnown) this.waiting.push({ ...delivery, attemptsLeft: ATTEMPTS, isResting: false });
    this.next();
  }

  private next(): void {
    if (this.sender === g.user) return;
    // Those of a player who has signed out are handed in again when he is back.
    this.waiting = this.waiting.filter(({ uid }) => uid === g.user.uid);
    const delivery = this.waiting.find(({ isResting }) => !isResting);
    if (!delivery) return;
    this.sender = g.user;
    const end = (result?: number) => {
      this.sender = undefined;
      if (result === undefined || UNDECIDED.includes(result)) this.postpone(delivery);
      else {
        this.remove(delivery);
        if (delivery.showTips && result === ErrorCode.SUCC) g.tell('fada.deliverSuccess');
        delivery.answered(result);
      }
      this.next();
    };
    this.request.send(delivery.fields, { done: () => end(ErrorCode.SUCC), failed: (reply) => end(reply?.ret) });
  }

  private postpone(delivery: Waiting<Field>): void {
    delivery.attemptsLeft--;
    if (delivery.attemptsLeft === 0) {
      this.remove(delivery);
      if (delivery.showTips) g.tell('fada.deliverFail');
      return;
    }
    delivery.isResting = true;
    clock.after(REST, () => {
      delivery.isResting = false;
      this.next();
    });
  }

  private remove(delivery: Waiting<Field>): void {
    this.waiting = this.waiting.filter((one) => one !== delivery);
  }
}
