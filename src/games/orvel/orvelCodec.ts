import { g } from '../../core/context';
import { TableBeanEvent } from '../../core/events';
import type { TableLogin } from '../../core/games';
import type { PacketRecord } from '../../protocol';
import { OrvelProtocol } from '../../protocol/games/orvel';
import { tableLoginRecord } from '../../table/traffic/loginRecords';
import { type CodecDescription, TableCodec } from '../../table/traffic/TableCodec';
import { snapshotAnswer, tableAnswers, tableRequests } from '../../table/traffic/tableTraffic';
import { OrvelBeanEvent, type OrvelSnapshot } from './OrvelBeanEvent';

const P = OrvelProtocol;
const E = OrvelBeanEvent;

/** Only who comes back to his table gets no other; otherwise the server chooses, in the room or at the table named. */
const loginRecord = (login: Partial<TableLogin>): object => ({
  ...tableLoginRecord(login),
  systemSelect: login.tid && login.systemSelect === 0 ? 0 : 1,
  tablePassword: '0',
  autoBuyIn: g.user.settingInfo?.autoBuy ?? 1,
});

function completeSnapshot(snapshot: PacketRecord<typeof P.EVT_SVR_LOGIN_SUCC>): OrvelSnapshot {
  const { bigBlind, flopCards = [], turnCards = [], riverCards = [] } = snapshot;
  return { ...snapshot, blind: bigBlind, cards: [...flopCards, ...turnCards, ...riverCards] };
}

/** The Orvel table's packets and the events they stand for. */
const description: CodecDescription = {
  game: 'orvel',
  answers: [
    ...tableAnswers(P, E),
    snapshotAnswer(P.EVT_SVR_LOGIN_SUCC, E.EVT_SVR_LOGIN_SUCCESS, completeSnapshot),
    { packet: P.ORVEL_BROADCAST_BUY_IN_CHIPS, event: E.EVT_BROADCAST_BUY_IN_CHIPS },
    { packet: P.ORVEL_BROADCAST_GAME_START, event: E.EVT_BROADCAST_GAME_START },
    { packet: P.ORVEL_BROADCAST_SPEAK, event: E.EVT_BROADCAST_SPEAK },
    { packet: P.ORVEL_BROADCAST_CHECK, event: E.EVT_BROADCAST_CHECK },
    { packet: P.ORVEL_SVR_RAISE_FAIL, event: E.EVT_SVR_RAISE_FAIL },
    { packet: P.ORVEL_SVR_CALL_FAIL, event: E.EVT_SVR_RAISE_FAIL },
    { packet: P.ORVEL_SVR_CHECK_FAIL, event: E.EVT_SVR_RAISE_FAIL },
    { packet: P.ORVEL_BROADCAST_CALL, event: E.EVT_BROADCAST_CALL },
    { packet: P.ORVEL_BROADCAST_RAISE, event: E.EVT_BROADCAST_RAISE },
    { packet: P.ORVEL_BROADCAST_FOLD, event: E.EVT_BROADCAST_FOLD },
    { packet: P.ORVEL_BROADCAST_POT, event: E.EVT_BROADCAST_POT },
    { packet: P.ORVEL_BROADCAST_DEAL_FLOP, event: E.EVT_BROADCAST_DEAL_FLOP },
    { packet: P.ORVEL_BROADCAST_DEAL_TURN, event: E.EVT_BROADCAST_DEAL_TURN },
    { packet: P.ORVEL_BROADCAST_DEAL_RIVER, event: E.EVT_BROADCAST_DEAL_RIVER },
    { packet: P.ORVEL_BROADCAST_COMPARE_HAND_CARD, event: E.EVT_BROADCAST_COMPARE_HAND_CARD },
    { packet: P.ORVEL_BROADCAST_GAME_OVER, event: E.EVT_BROADCAST_GAME_OVER },
    { packet: P.ORVEL_BROADCAST_SHOW_CARD, event: E.EVT_BROADCAST_SHOW_CARD },
  ],
  chips: { isSeatApart: true },
  requests: [
    ...tableRequests(P, E, loginRecord),
    {
      event: TableBeanEvent.EVT_CLI_REQUEST_SIT_DOWN,
      packet: P.EVT_CLI_SIT_DOWN,
      record: ({ seatId, buyInChips = 0, systemSelect = 0 }: Partial<PacketRecord<typeof P.EVT_CLI_SIT_DOWN>>) => ({
        seatId: seatId || 1,
        buyInChips,
        systemSelect,
      }),
    },
    { event: TableBeanEvent.EVT_CLI_REQUEST_CHECK, packet: P.ORVEL_CLI_CHECK },
    { event: TableBeanEvent.EVT_CLI_REQUEST_CALL, packet: P.ORVEL_CLI_CALL },
    { event: TableBeanEvent.EVT_CLI_REQUEST_RAISE, packet: P.ORVEL_CLI_RAISE },
    { event: TableBeanEvent.EVT_CLI_REQUEST_FOLD, packet: P.ORVEL_CLI_FOLD },
    { event: E.EVT_CLI_REQUEST_SHOW_CARD, packet: P.ORVEL_CLI_SHOW_CARD },
  ],
};

export const orvelCodec = (): TableCodec => new TableCodec(description);
