import { formatGain } from '../../src/shared/amounts';
import type { Clock } from '../../src/shared/clock';
import type { AccountBook } from '../contract';
import type { Member } from './Member';
import type { Left } from './tableProtocol';

/** A hand that is over, as one who took part still has to hear of it. */
interface LastHand {
  readonly tid: number;
  /** He himself; without a link he isn't at the table. */
  readonly member: Member;
  /** Says at the table how it has ended. */
  readonly ending: readonly ((member: Member) => void)[];
  /** Won less lost, until he knows it. */
  won: number;
  /** What it has taught him, until he is told. */
  exp: number;
  /** He has lost his chair since, and why. */
  stoodUp?: Left;
  /** The same of his place at the table. */
  left?: Left;
}

/** How somebody in the lobby is told something. */
interface Lobby {
  isListening(uid: number): boolean;
  toUser(uid: number, type: number, members: Record<string, unknown>): void;
}

/** Number of the message that is a line to read. */
const TIP = 50;
/** Milliseconds. Who is gone sooner has seen nothing. */
const READING = 2000;

/**
 * What players still have to hear of their last hand, until they have seen it or read it. It outlives their chair and
 * their visit: who doesn't come back to the table reads in the lobby what the hand has brought him.
 */
export class LastHands {
  private readonly hands = new Map<number, LastHand>();

  constructor(
    private readonly clock: Clock,
    private readonly accounts: AccountBook,
    private readonly lobby: Lobby,
  ) {}

  keep(hand: LastHand): LastHand {
    if (!hand.member.account.isBot) this.hands.set(hand.member.uid, hand);
    return hand;
  }

  of(member: Member, tid: number): LastHand {
    const hand = this.hands.get(member.uid);
    return hand?.tid === tid ? hand : this.keep({ tid, member, ending: [], won: 0, exp: 0 });
  }

  /** What he has to hear who comes to a table. Of another table's hand he reads. */
  recall(member: Member, tid: number): Readonly<LastHand> {
    if (this.hands.get(member.uid)?.tid !== tid) this.tellInLobby(member.uid);
    const hand = this.of(member, tid);
    this.keep({ ...hand, member, stoodUp: undefined, left: undefined });
    return hand;
  }

  /** Who goes himself has seen how his hand has ended, unless he has come only to say goodbye. */
  leave(member: Member, left: Left): void {
    const hand = this.of(member, left.tid);
    if (!member.link) hand.left = left;
    else if (this.clock.now() >= member.askedAt + READING) hand.won = 0;
  }

  /** Why the table that he looks for has let him go. */
  farewell(uid: number, tid: number): Left | undefined {
    const hand = this.hands.get(uid);
    return hand?.tid === tid ? hand.left : undefined;
  }

  /** A new level lies over everything else: it waits until the end has been seen. */
  teach(uid: number): void {
    const hand = this.hands.get(uid);
    if (!hand) return;
    this.accounts.addExp(uid, hand.exp);
    hand.exp = 0;
  }

  /** There is nothing left to tell. */
  forget(uid: number): void {
    this.teach(uid);
    this.hands.delete(uid);
  }

  /** For who isn't at the table, nor about to come back to a chair that is kept for him: there he sees it. */
  tellInLobby(uid: number): void {
    const hand = this.hands.get(uid);
    if (!hand || !this.lobby.isListening(uid)) return;
    const { link, seat, hasLeft } = hand.member;
    if (link || (seat && !hasLeft)) return;
    if (hand.won) this.lobby.toUser(uid, TIP, { msg: `Hasil main Anda tadi: ${formatGain(hand.won)}` });
    this.forget(uid);
  }
}
