import { pick, randomInt } from '../../src/shared/random';
import { TableMessage } from '../features/tableMessages';

import type { Member, Seat } from './Member';
import type { TableCompany } from './TableCompany';

type Message = Record<string, unknown>;

/** Milliseconds until somebody has noticed and made up his mind. */
const THINKING = [900, 2600] as const;
const GREETING = /\b(halo|hai|selamat|salam|kenal)\b/i;

const WORDS = {
  greeting: ['Halo juga!', 'Hai, salam kenal!', 'Selamat datang!', 'Halo! Siap main?'],
  thanks: ['Wah, terima kasih!', 'Baik sekali, makasih ya!', 'Aduh, jadi malu...'],
  protest: ['Aduh! Awas ya!', 'Hei, kena bajuku!', 'Hahaha, curang!'],
};
/** Ids of chat emoji: a kiss, hearts, stars; tears, anger, a scream. */
const PLEASED = [3, 5, 6];
const ANNOYED = [11, 12, 14, 15];

/** Magic emoji that are meant well, and those that bots throw back with. */
const FRIENDLY = new Set([1, 5, 8, 18]);
const REVENGE = [3, 7, 10, 11, 17];

/** How often a bot answers at all. */
const ANSWERS = { greeting: 0.6, gift: 0.95, magic: 0.75 };

/** Keeps the company from being mute: bots greet back, thank for gifts and don't let everything be thrown at them. */
export class BotTalk {
  constructor(private readonly table: TableCompany) {}

  /** A player said something to everybody. */
  hear({ message }: Message): void {
    const bots = this.bots();
    if (bots.length === 0 || typeof message !== 'string' || !GREETING.test(message)) return;
    this.answer(pick(bots, this.random), ANSWERS.greeting, (bot) => this.say(bot, WORDS.greeting));
  }

  /** The operator told the table what a player did to another. */
  see(message: Message): void {
    const giver = this.table.seats[Number(message['seatId'])];
    if (!giver || giver.account.isBot) return;
    if (message['type'] === TableMessage.GIFT) this.thank(message['dstInfo'] as { seatId: number }[]);
    else if (message['type'] === TableMessage.MAGIC) {
      const target = this.bots().find(({ seat }) => seat!.seatId === message['dstSeatId']);
      if (target) this.answer(target, ANSWERS.magic, (bot) => this.react(bot, giver, Number(message['magicId'])));
    }
  }

  private thank(receivers: readonly { seatId: number }[]): void {
    for (const bot of this.bots()) {
      if (!receivers.some(({ seatId }) => seatId === bot.seat!.seatId)) continue;
      this.answer(bot, ANSWERS.gift, () => this.say(bot, WORDS.thanks));
    }
  }

  private react(bot: Member, thrower: Seat, magicId: number): void {
    if (FRIENDLY.has(magicId)) this.showEmoji(bot, PLEASED);
    else if (this.random() < 0.4) this.say(bot, WORDS.protest);
    else if (this.random() < 0.5) this.showEmoji(bot, ANNOYED);
    else if (this.table.seats[thrower.seatId] === thrower) {
      const aim = { seatId: bot.seat!.seatId, dstUid: thrower.account.uid, dstSeatId: thrower.seatId };
      this.table.tell({ type: TableMessage.MAGIC, magicId: pick(REVENGE, this.random), uid: bot.uid, ...aim });
    }
  }

  private answer(bot: Member, chance: number, act: (bot: Member) => void): void {
    if (this.random() > chance) return;
    this.table.world.clock.after(randomInt(...THINKING, this.random), () => {
      if (bot.seat && this.table.holds(bot.uid)) act(bot);
    });
  }

  private say(bot: Member, lines: readonly string[]): void {
    this.table.speak(bot, { broadcastType: 'user_3', message: pick(lines, this.random) });
  }

  private showEmoji(bot: Member, ids: readonly number[]): void {
    this.table.speak(bot, { broadcastType: 'user_1', emojiType: '07', emojiIndex: pick(ids, this.random) });
  }

  private bots(): Member[] {
    return [...this.table.members.values()].filter(({ account, seat }) => account.isBot && seat);
  }

  private get random() {
    return this.table.world.random;
  }
}
