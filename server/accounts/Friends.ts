import type { Account } from '../contract';
import { defaultFace } from './faces';
import { MailKind, type Mails } from './Mails';
import { PerPlayer } from './PerPlayer';
import type { Regulars } from './Regulars';

const GREETING_CHIPS = 20_000;
/** Letters read these as amounts and pictures; in a player's name they would promise chips that aren't there. */
const MARKUP = /[<>|&]/g;

/** Whom everybody calls his friend. Some regulars are friends with everybody who is new. */
export class Friends {
  private readonly lists: PerPlayer<Set<number>>;
  private readonly greeted = new Set<number>();

  constructor(
    private readonly regulars: Regulars,
    private readonly mails: Mails,
  ) {
    this.lists = new PerPlayer(() => new Set(regulars.greeters.map(({ uid }) => uid)));
  }

  of(player: Account): Set<number> {
    return this.lists.of(player);
  }

  /** The first time somebody looks for his friends, one of them writes to him. */
  greet(player: Account): void {
    const [friend] = this.regulars.greeters;
    if (!friend || this.greeted.has(player.uid)) return;
    this.greeted.add(player.uid);
    this.write(friend, player, {
      words: `Hai, aku ${friend.name}! Salam kenal, ya. Ayo main bareng!`,
      chips: GREETING_CHIPS,
    });
  }

  /** A letter, perhaps with chips in it. */
  write(from: Account, to: Account, { words, chips }: { words: string; chips?: number }): void {
    const content = words.replace(MARKUP, '') + (chips ? `<br><${chips}> &chips&` : '');
    this.mails.send(to, {
      kind: MailKind.FRIEND,
      head: from.picture || defaultFace(from.gender),
      content,
      prize: chips ? { chips } : undefined,
    });
  }
}
