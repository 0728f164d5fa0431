import { g } from '../../core/context';
import { LobbyBeanEvent } from '../../core/events';
import { ApiRequest, type ReplyOf } from '../../core/http/ApiRequest';
import { mapOf, maybe, num, recordOf, type Shape, some, str } from '../../core/http/shape';
import { changeOwnLooks, type Looks, ownLooks } from '../../shell/people/ownLooks';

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
  safeBox: some(recordOf({ isHasPass: num })),
};
const careerShape = recordOf(career);
export type Career = ReturnType<typeof careerShape>;

export const ownProfile = new ApiRequest({
  path: 'users/info',
  fields: ['otherUid'],
  reply: {
    name: str,
    chips: maybe(num),
    exp: maybe(num),
    giftId: maybe(num),
    classifyInfo: mapOf(gameRecord),
    ...career,
  },
  owned: ({ chips, exp }: { chips?: number; exp?: number }) => ({ chips, exp }),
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
  needsNoResult: true,
  again: () => sendLooks(),
});

/** The server's word on the player counts everywhere. */
export function refreshPlayer({ name, giftId = g.user.giftId }: ReplyOf<typeof ownProfile>): void {
  const { user } = g;
  changeOwnLooks(() => Object.assign(user, { giftId, name: name || user.name }));
  g.eventCenter.emit(LobbyBeanEvent.ENTER_BACKPACK_UPDATE_GIFT, { giftId });
}

/**
 * Another name or gender. One change goes to the server after the other, so that the latest holds; what may have got lost
 * on the way goes once more.
 */
export function editPlayer(change: Partial<Looks>): void {
  const { name, gender } = ownLooks();
  changeOwnLooks(() => {
    g.user.wantedLooks = { name, gender, ...change };
  });
  sendLooks();
}

function sendLooks(): void {
  const { user } = g;
  const sent = user.wantedLooks;
  if (!sent || edit.isRunning) return;
  /** What was changed meanwhile is still to be sent, and for the rest the record counts. */
  const settle = (known: Partial<Looks>) => {
    changeOwnLooks(() => {
      Object.assign(user, known);
      const left = { ...user.wantedLooks! };
      for (const field of ['name', 'gender'] as const) if (left[field] === sent[field]) left[field] = user[field];
      const isSettled = left.name === user.name && left.gender === user.gender;
      user.wantedLooks = isSettled ? undefined : left;
    });
    sendLooks();
  };
  edit.send(sent, {
    done: ({ name, gender }) => settle({ name: name || sent.name, gender: gender || sent.gender }),
    failed: (reply) => {
      if (!reply) return;
      if (sent.name !== user.name) g.tell('feedback.inputWrong');
      settle({});
    },
  });
}
