import { g } from '../../core/context';
import { DataBeanEvent, LobbyBeanEvent } from '../../core/events';
import { ApiRequest, type ReplyOf } from '../../core/http/ApiRequest';
import { mapOf, maybe, num, recordOf, type Shape, str } from '../../core/http/shape';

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

/** Another name or gender; `ended` hears when the player's record says what holds from now on. */
export function editPlayer(wish: { name?: string; gender: string }, ended: () => void): void {
  edit.send(wish, {
    done: ({ name, gender }) => {
      const before = { name: g.user.name, gender: g.user.gender };
      Object.assign(g.user, { name: name || before.name, gender: gender || before.gender });
      if (g.user.gender !== before.gender) g.eventCenter.emit(LobbyBeanEvent.EVT_GENDER_UPDATE);
      if (g.user.name !== before.name) g.eventCenter.emit(DataBeanEvent.EVT_USER_NAME_CHANGE);
      ended();
    },
    failed: (reply) => {
      // with an answer it was the name that the server doesn't want
      g.ui.showTopTip(g.lang.getContent(reply ? 'feedback.inputWrong' : 'common.badNetworkForLoging'));
      ended();
    },
  });
}
