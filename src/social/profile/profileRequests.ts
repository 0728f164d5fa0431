import { g } from '../../core/context';
import { DataBeanEvent, LobbyBeanEvent } from '../../core/events';
import { ApiRequest, type ReplyOf } from '../../core/http/ApiRequest';
import { mapOf, maybe, num, recordOf, type Shape, str } from '../../core/http/shape';
import { clock } from '../../shared/clock';

const gameRecord = recordOf({
  maxChips: num,
  count: num,
  winRate: num,
  oneMaxWin: num,
  odds: mapOf(num),
  maxCard: str,
  maxPoker: str,
});

/** What a player has reached at one game. */
export type GameRecord = typeof gameRecord extends Shape<infer Record> ? Record : never;

export const NOTHING_YET: GameRecord = gameRecord({});

/** What a player has reached at all games together, and whether a password guards his safe box. */
const career = {
  rank: num,
  oneMaxWin: num,
  winRate: num,
  hand: num,
  max_chips: num,
  safeBox: maybe(recordOf({ isHasPass: num })),
};
const careerShape = recordOf(career);
export type Career = ReturnType<typeof careerShape>;

export const ownProfile = new ApiRequest({
  path: 'users/info',
  fields: ['otherUid'],
  reply: { name: str, chips: num, exp: num, giftId: maybe(num), classifyInfo: mapOf(gameRecord), ...career },
  owned: ({ chips, exp }: { chips: number; exp: number }) => ({ chips, exp }),
  otherwise: 'common.badNetworkForLoging',
});

export const otherCareer = new ApiRequest({
  path: 'users/other',
  fields: ['otherUid'],
  reply: { name: str, chips: num, exp: num, is_friend: num, ...career },
  otherwise: 'common.badNetworkForLoging',
});

const edit = new ApiRequest({
  path: 'users/edit',
  fields: ['gender', 'name'],
  reply: { gender: str, name: str },
});

/** The server's word on the player counts everywhere. */
export function refreshPlayer({ name, giftId = g.user.giftId }: ReplyOf<typeof ownProfile>): void {
  const { user } = g;
  const hasNewName = name !== '' && name !== user.name;
  Object.assign(user, { giftId, name: name || user.name });
  g.eventCenter.emit(LobbyBeanEvent.ENTER_BACKPACK_UPDATE_GIFT, { giftId });
  if (hasNewName) g.eventCenter.emit(DataBeanEvent.EVT_USER_NAME_CHANGE);
}

const PAUSE_BEFORE_SENDING_AGAIN = 3000;

type Looks = Record<'name' | 'gender', string>;

/** As he has just changed himself, or else as the server knows him. */
export const ownLooks = (): Looks => g.user.wantedLooks ?? g.user;

/**
 * Another name or gender. One change goes to the server after the other, so that the latest holds; what may have got lost
 * on the way goes once more.
 */
export function editPlayer(change: Partial<Looks>): void {
  const { name, gender } = ownLooks();
  const isSending = g.user.wantedLooks !== undefined;
  g.user.wantedLooks = { name, gender, ...change };
  if (!isSending) sendLooks();
}

function sendLooks(): void {
  const { user } = g;
  const sent = user.wantedLooks!;
  const before = { name: user.name, gender: user.gender };
  const end = () => {
    // what was changed meanwhile is still to be sent, and for the rest the record counts
    const left = { ...user.wantedLooks! };
    for (const field of ['name', 'gender'] as const) if (left[field] === sent[field]) left[field] = user[field];
    const isSettled = left.name === user.name && left.gender === user.gender;
    user.wantedLooks = isSettled ? undefined : left;
    const isOther = (field: keyof Looks) => user[field] !== before[field] || user[field] !== sent[field];
    if (isOther('gender')) g.eventCenter.emit(LobbyBeanEvent.EVT_GENDER_UPDATE);
    if (isOther('name')) g.eventCenter.emit(DataBeanEvent.EVT_USER_NAME_CHANGE);
    if (!isSettled) sendLooks();
  };
  edit.send(sent, {
    done: ({ name, gender }) => {
      Object.assign(user, { name: name || sent.name, gender: gender || sent.gender });
      end();
    },
    failed: (reply) => {
      if (!reply) {
        clock.after(PAUSE_BEFORE_SENDING_AGAIN, () => g.user === user && sendLooks());
        return;
      }
      // it was the name that the server doesn't want
      g.ui.showTopTip(g.lang.getContent('feedback.inputWrong'));
      end();
    },
  });
}

declare module '../../core/user/UserRecord' {
  interface UserRecord {
    /** What the player calls himself, until the server has answered. */
    wantedLooks?: Looks;
  }
}
