/*
 * Says which packet stands for which event, in both directions. The shared lists for tables come
 * first, and sitting down, betting, folding and arranging are added to them. The game is left out
 * of the description and filled in by korrinCodec, so one description serves each game that uses
 * this traffic.
 */
import { TableBeanEvent } from '../../core/events';
import type { GameKey } from '../../core/games';
import { KorrinProtocol } from '../../protocol/games/korrin';
import { type CodecDescription, TableCodec } from '../../table/traffic/TableCodec';
import { snapshotAnswer, tableAnswers, tableRequests } from '../../table/traffic/tableTraffic';
import { KorrinBeanEvent } from './KorrinBeanEvent';

const P = KorrinProtocol;
const E = KorrinBeanEvent;

/** The packets of tables of Korrin's kind and the events they stand for. */
const traffic: Omit<CodecDescription, 'game'> = {
  answers: [...tableAnswers(P, E), snapshotAnswer(P.EVT_SVR_LOGIN_SUCC, E.EVT_SVR_LOGIN_SUCCESS)],
  requests: [
    ...tableRequests(P, E),
    {
      event: TableBeanEvent.EVT_CLI_REQUEST_SIT_DOWN,
      packet: P.EVT_CLI_SIT_DOWN,
      // Only these two fields go into the packet, and one that is missing is sent as 0.
      record: ({ seatId = 0, buyInChips = 0 }: { seatId?: number; buyInChips?: number }) => ({ seatId, buyInChips }),
    },
    {
      event: TableBeanEvent.EVT_CLI_REQUEST_RAISE,
      packet: P.EVT_CLI_RAISE,
      // The bet may be left out and becomes 0, but the type has no default, so the sender must
      // give it.
      record: ({ betType, bet = 0 }: { betType: number; bet?: number }) => ({ betType, bet }),
    },
    { event: TableBeanEvent.EVT_CLI_REQUEST_FOLD, packet: P.EVT_CLI_FOLD },
    { event: E.EVT_CLI_REQUEST_CONFIRM_ARRANGE_CARD, packet: P.EVT_CLI_CONFIRM_ARRANGE_CARD },
    { event: E.EVT_CLI_REQUEST_SYN_ARRANGE_CARD, packet: P.EVT_CLI_SYN_ARRANGE_CARD },
  ],
};

export const korrinCodec = (game: GameKey): TableCodec => new TableCodec({ game, ...traffic });
