/*
 * Keeps a conversation between each player and customer service and answers it with thanks after a
 * delay. Submitting stores the message, drops the oldest ones over the limit and may start a
 * timer; when that ends, the thanks are added, the conversation is marked unread and the player
 * gets a push. Opening the list clears the mark and with it the red dot.
 */
import { ErrorCode } from '../../src/protocol/errorCode';
import { PerPlayer } from '../accounts/PerPlayer';
import type { Account } from '../contract';
import { oneOf, text } from '../web/fields';
import { refuseUnless, route } from '../web/route';
import type { Feature, Services } from './Feature';

interface Message {
  uid: number;
  txt: string;
  pic: string;
  /** Unix time in seconds. */
  t: number;
}

/** The uid under which customer service writes. */
const CUSTOMER_SERVICE = 100_000;
const ANSWERED = 5;
const ANSWER_AFTER = 20_000;
/** Who goes on writing needn't be thanked each time. */
const QUIET = 3600_000;
const LONGEST = 10_000;
const MOST = 100;
const WELCOME = 'Halo! Ada yang bisa kami bantu? Tulis pertanyaan atau saran Anda di sini.';
const THANKS =
  'Terima kasih, pesan Anda sudah kami terima. Tim kami membacanya satu per satu dan akan membalas di sini.';

/** Conversations with customer service. Here nobody sits at its desk: messages are answered with thanks. */
export function feedback({ clock, pushes }: Services): Feature {
  // The words fill txt or pic and the other stays empty, so a message has both fields.
  const write = (uid: number, words: { txt?: string; pic?: string }): Message => ({
    uid,
    txt: '',
    pic: '',
    ...words,
    t: Math.floor(clock.now() / 1000),
  });
  const conversations = new PerPlayer(() => ({
    messages: [write(CUSTOMER_SERVICE, { txt: WELCOME })],
    answeredAt: 0,
    isUnread: false,
  }));

  const answerLater = (player: Account) => {
    const own = conversations.of(player);
    // After a message at 12:00 is thanked, one at 12:30 is not and one at 13:00 is again.
    // answeredAt starts at 0, far enough back in Unix time for a first message to be thanked.
    if (clock.now() - own.answeredAt < QUIET) return;
    // Noted now and not when the thanks go out, or a second message within the 20 seconds would
    // start another timer.
    own.answeredAt = clock.now();
    clock.after(ANSWER_AFTER, () => {
      own.isUnread = true;
      own.messages.push(write(CUSTOMER_SERVICE, { txt: THANKS }));
      pushes.toUser(player.uid, ANSWERED, {});
    });
  };

  return {
    redDots: (player) => ({ feedback: Number(conversations.of(player).isUnread) }),
    routes: {
      'feedback/list': route({}, (player) => {
        const own = conversations.of(player);
        own.isUnread = false;
        return { info: own.messages };
      }),
      'feedback/submit': route({ content: text, type: oneOf('txt', 'pic') }, (player, { content, type }) => {
        const words = content.trim();
        refuseUnless(words && words.length <= LONGEST, ErrorCode.ERR_PARAM);
        const { messages } = conversations.of(player);
        messages.push(write(player.uid, { [type]: words }));
        // 101 messages give a count of 1 and lose the oldest. Below 100 the count is negative,
        // which splice treats as 0.
        messages.splice(0, messages.length - MOST);
        answerLater(player);
        return {};
      }),
    },
  };
}
