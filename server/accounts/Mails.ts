/*
 * Writes letters to players and keeps them in memory, in one box for each player. A box is made
 * with a welcome letter in it when it is first touched, whether by send or by a look inside. The
 * letters given out are the ones in the box, so a change to isClaimed stays.
 */
import type { Clock } from '../../src/shared/clock';
import type { Account, Prize, PushService } from '../contract';
import { PerPlayer } from './PerPlayer';

export const MailKind = { SYSTEM: 1, FRIEND: 2 } as const;
export type MailKind = (typeof MailKind)[keyof typeof MailKind];

export interface Mail {
  id: number;
  kind: MailKind;
  /** Unix time in seconds. */
  time: number;
  /** May name amounts as <50000> and rewards as &chips&. */
  content: string;
  prize?: Prize;
  isClaimed: boolean;
  /** A friend's picture. */
  head?: string;
}

export type Letter = Pick<Mail, 'content'> & Partial<Pick<Mail, 'kind' | 'prize' | 'head'>>;

const NEW_MAIL = 6;

const WELCOME: Letter = {
  content: 'Selamat datang di pasar malam! Ini hadiah perkenalan untuk Anda:<br><500000> &chips& Selamat bermain!',
  prize: { chips: 500_000 },
};

/** Everybody's letters, newest first. */
export class Mails {
  private lastId = 0;
  private readonly boxes = new PerPlayer(() => [this.write(WELCOME)]);

  constructor(
    private readonly clock: Clock,
    private readonly pushes: PushService,
  ) {}

  send(player: Account, letter: Letter): Mail {
    // The letter is written before the box is looked up: if it is the very first, it gets id 1 and
    // the welcome id 2, although it lies in front. The order in the box tells which is newer, not
    // the ids.
    const mail = this.write(letter);
    this.boxes.of(player).unshift(mail);
    this.pushes.toUser(player.uid, NEW_MAIL, { mailType: mail.kind });
    return mail;
  }

  of(player: Account, kind: MailKind): Mail[] {
    return this.boxes.of(player).filter((mail) => mail.kind === kind);
  }

  find(player: Account, id: number): Mail | undefined {
    return this.boxes.of(player).find((mail) => mail.id === id);
  }

  /** Answers with the letters that were there. */
  remove(player: Account, ids: readonly number[]): Mail[] {
    const box = this.boxes.of(player);
    const found = box.filter(({ id }) => ids.includes(id));
    // The array is changed in place, as PerPlayer goes on holding this very one.
    for (const mail of found) box.splice(box.indexOf(mail), 1);
    return found;
  }

  private write({ kind = MailKind.SYSTEM, ...letter }: Letter): Mail {
    return { ...letter, kind, id: ++this.lastId, time: Math.floor(this.clock.now() / 1000), isClaimed: false };
  }
}
