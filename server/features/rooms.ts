/*
 * Tells apps which rooms exist and where to connect for a table. A game that is plugged in lists
 * its own rooms and finds its own tables; the fixed rooms fill in for the list when there is none.
 * A held seat is reported in the same shape at sign-in and on request, because both use heldSeat.
 */
import { ErrorCode } from '../../src/protocol/errorCode';
import type { Account, RoomInfo } from '../contract';
import { GAME_IDS, type GameType, roomsOf } from '../rooms';
import { FOLLOW_MULTIPLE } from '../rules/vindle/VindleHand';
import { optional, text, whole } from '../web/fields';
import { refuseUnless, route } from '../web/route';
import type { Feature, Services } from './Feature';
import { gameType } from './gameType';

/** Finds tables: the room lists, a table by its id, and the one where the player still sits. */
export function rooms({ tables, network }: Services): Feature {
  // Table type 0 stands for no filter and reaches a game as undefined. Rooms from the fixed list
  // show 0 players online.
  const list = (game: GameType, tableType: number): RoomInfo[] =>
    tables.game(game)?.rooms(tableType || undefined) ??
    roomsOf(game, tableType).map((room) => ({ ...room, online: 0 }));

  // Without a seat the result is empty, so spreading it into the user record adds no "online" key.
  const heldSeat = (player: Account) => {
    const seat = tables.seatOf(player.uid);
    if (!seat) return {};
    const { gameType: svrType, tid, classId } = seat;
    const server = network.addressOf(GAME_IDS[svrType as GameType]);
    return { online: { svrType, ...server, tid, classId, isSitDown: 1 } };
  };

  return {
    userRecord: (player) => ({ broadcast: network.broadcast, gameSvr: network.gameServers(), ...heldSeat(player) }),
    routes: {
      'table/lobby': route({ gameType, tableType: optional(whole, 0) }, (_, { gameType, tableType }) => ({
        online: [{ info: list(gameType, tableType) }],
        recommendedTableId: -1,
      })),

      'table/searchRoom': route(
        {
          gameType: optional<GameType, GameType>(gameType, 'zq'),
          tid: optional(text, ''),
          classId: optional(whole, 0),
        },
        (_, { gameType, tid, classId }) => {
          const server = network.addressOf(GAME_IDS[gameType]);
          if (!tid) {
            // Class 0 takes the game's first room; another class has to match exactly.
            const room = roomsOf(gameType).find((room) => !classId || room.classId === classId);
            refuseUnless(room, ErrorCode.ERR_NOT_FOUND);
            return { ...server, tableType: room.tableType };
          }
          // The digits are checked before Number(), which would also accept "0x1F" as 31.
          // Malformed text, a game that isn't plugged in and an unknown table all end in the same
          // refusal.
          const table = /^\d{1,10}$/.test(tid) && tables.game(gameType)?.findTable(Number(tid));
          refuseUnless(table, ErrorCode.ERR_NOT_FOUND);
          return { ...server, tableType: table.tableType };
        },
      ),

      'table/followMultiple': route({ gameType }, () => ({ followMultiple: FOLLOW_MULTIPLE })),

      'users/onlineInfo': route({}, heldSeat),
      'users/serverInfo': route({}, () => ({ gameSvr: network.gameServers(), broadcast: network.broadcast })),
    },
  };
}
