import { g } from '../../core/context';
import { LobbyBeanEvent } from '../../core/events';
import { ApiRequest } from '../../core/http/ApiRequest';
import type { FailedReply } from '../../core/http/reply';
import { listOf, maybe, num, recordOf, type Shaped, some, str } from '../../core/http/shape';
import { clock } from '../../shared/clock';
import { roomsOf } from './roomRules';

const roomShape = recordOf({
  classId: num,
  tid: num,
  blind: num,
  forbiddenPlayChips: num,
  minBuyin: num,
  maxBuyin: num,
  smallBlind: num,
  bigBlind: num,
  pot: num,
  /** Players in the room, as the server writes it. */
  online: str,
  minBlindRate: num,
});
const roomListTable = {
  online: listOf(recordOf({ info: listOf(roomShape) })),
  /** Place in the first list; -1 for none. */
  recommendedTableId: maybe(str),
};
const winnerShape = recordOf({ uid: num, name: str, gender: str, sPic: str, winChips: num, rank: num });
const weeklyRankTable = { rank: listOf(winnerShape), user: some(winnerShape) };

export type Room = ReturnType<typeof roomShape>;
export type RoomListReply = Shaped<typeof roomListTable>;
export type WeeklyRankReply = Shaped<typeof weeklyRankTable>;

export interface RoomListQuery {
  gameType: string;
  tableType?: number;
}

/** The server lets nobody look just now. */
const CLOSED = 11000;
const DAY = 24 * 60 * 60 * 1000;

const roomList = new ApiRequest({
  path: 'table/lobby',
  fields: ['gameType', 'tableType'],
  reply: roomListTable,
  codes: { [CLOSED]: 'tableList.loginTableFail' },
});
const weeklyRank = new ApiRequest({
  path: 'table/weeklyRank',
  fields: ['gameType'],
  reply: weeklyRankTable,
  codes: { [CLOSED]: 'tableList.loginTableFail' },
});

/** The rooms of every game and the week's winners, asked for anew each time and shown from memory meanwhile. */
export class TableListInfo {
  /** By game and kind of table. */
  private tableListData: Partial<Record<string, RoomListReply>> = {};
  private rankData?: WeeklyRankReply;
  private lastRankTime = 0;

  init(): void {
    this.tableListData = {};
    // the list tells the own place too, which the next player doesn't share
    const forget = () => {
      this.rankData = undefined;
    };
    forget();
    g.eventCenter.on(LobbyBeanEvent.EVT_LOGOUT_CLEAR, forget, this);
  }

  /** May answer twice: at once with what was known, then with what is new. */
  getTableListData(
    query: RoomListQuery,
    onData: (reply: RoomListReply) => void,
    onFailed?: (reply?: FailedReply) => void,
  ): void {
    const slot = `${query.gameType}/${query.tableType}`;
    const known = this.tableListData[slot];
    const done = (reply: RoomListReply) => {
      this.tableListData[slot] = reply;
      onData(reply);
    };
    // without rooms there is nothing to show meanwhile
    if (known && roomsOf(known).length > 0) onData(known);
    roomList.send({ gameType: query.gameType, tableType: query.tableType || undefined }, { done, failed: onFailed });
  }

  /** One list for all games, asked for once a day. */
  getTableListtWeeklyRankData(
    { gameType }: RoomListQuery,
    onData: (reply: WeeklyRankReply) => void,
    onFailed?: (reply?: FailedReply) => void,
  ): void {
    const done = (reply: WeeklyRankReply) => {
      this.rankData = reply;
      this.lastRankTime = clock.now();
      onData(reply);
    };
    if (this.rankData && clock.now() - this.lastRankTime <= DAY) onData(this.rankData);
    else weeklyRank.send({ gameType }, { done, failed: onFailed });
  }
}

declare module '../../core/context' {
  interface Context {
    tableListInfo: TableListInfo;
  }
}
