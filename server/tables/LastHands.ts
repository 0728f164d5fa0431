import { formatGain } from '../../src/shared/amounts';
import type { Clock } from '../../src/shared/clock';
import type { Member } from './Member';
import type { Left } from './tableProtocol';

/** How a hand has ended. */
export interface Ending {
  /** Tells somebody at the table. */
  readonly words: ((member: Member) => void)[];
  /** When who has been told with everybody else has seen what it has brought him. */
  shownAt: number;
}

/** What somebody hasn't heard yet of the table where he was last. */
interface News {
  readonly tid: number;
  /** He himself; without a link he isn't at the table. */
  member: Member;
  readonly ending: Ending;
  /** What it has brought him, as the table shows it. */
  readonly won: number;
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
/** Milliseconds. Who is back sees it at once, and who goes sooner has come only to say goodbye. */
const READING = 2000;
const PASSING = 300;

/**
 * What players still have to hear of their last hand. It outlives their chair and their visit: who doesn't come back to
 * the table reads in the lobby what the hand has brought him.
 */
export class LastHands {
  private readonly news = new Map<number, News>();

  constructor(
    private readonly clock: Clock,
    private readonly lobby: Lobby,
  ) {}

  /** His hand is over. */
  end(hand: News): void {
    this.news.set(hand.member.uid, hand);
  }

  /** He has been at the table until now: he has heard how his hand has ended once that has been shown to him. */
  stay(member: Member): void {
    const shownAt = this.news.get(member.uid)?.ending.shownAt ?? 0;
    if (this.clock.now() >= Math.max(shownAt, member.askedAt + READING)) this.forget(member);
  }

  /** He has lost his chair, and wasn't there. */
  standUp(member: Member, left: Left): void {
    this.of(member, left.tid).stoodUp = left;
  }

  /** He comes to play, and not back to where he sat. */
  wantChair(uid: number): void {
    const news = this.news.get(uid);
    if (news) news.stoodUp = undefined;
  }

  /** Who goes himself reads in his app what he hasn't seen. */
  leave(member: Member, left: Left): void {
    if (!member.link) this.of(member, left.tid).left = left;
    else if (this.clock.now() >= member.askedAt + PASSING) this.forget(member);
  }

  /** What he has to hear who comes to a table. Of another table's hand he reads. */
  recall(member: Member, tid: number): Readonly<News> | undefined {
    const news = this.news.get(member.uid);
    if (news?.tid !== tid) {
      this.tellInLobby(member.uid);
      return undefined;
    }
    news.member = member;
    return news;
  }

  /** Why the table that he looks for has let him go. */
  farewell(uid: number, tid: number): Left | undefined {
    const news = this.news.get(uid);
    return news?.tid === tid ? news.left : undefined;
  }

  /** For who isn't at the table, nor about to come back to a chair that is kept for him: there he sees it. */
  tellInLobby(uid: number): void {
    const news = this.news.get(uid);
    if (!news || !this.lobby.isListening(uid)) return;
    const { link, seat, hasLeft } = news.member;
    if (link || (seat && !hasLeft)) return;
    if (news.won) this.lobby.toUser(uid, TIP, { msg: `Hasil main Anda tadi: ${formatGain(news.won)}` });
    this.news.delete(uid);
  }

  /** Of a hand at another table he hasn't heard here. */
  private forget(member: Member): void {
    if (this.news.get(member.uid)?.member === member) this.news.delete(member.uid);
  }

  private of(member: Member, tid: number): News {
    const news = this.recall(member, tid) ?? { tid, member, ending: { words: [], shownAt: 0 }, won: 0 };
    this.news.set(member.uid, news);
    return news;
  }
}
