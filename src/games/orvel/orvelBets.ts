import { g } from '../../core/context';
import { TableBeanEvent } from '../../core/events';
import type { BettingActions } from '../../table/betting/ControlPanel';

/** How Orvel's server is told what the player does. */
export const orvelBets: BettingActions = {
  check: () => g.eventCenter.emit(TableBeanEvent.EVT_CLI_REQUEST_CHECK),
  call: () => g.eventCenter.emit(TableBeanEvent.EVT_CLI_REQUEST_CALL),
  raise: (betChips) => g.eventCenter.emit(TableBeanEvent.EVT_CLI_REQUEST_RAISE, { betChips }),
  fold: () => g.eventCenter.emit(TableBeanEvent.EVT_CLI_REQUEST_FOLD),
  showCards: () => g.eventCenter.emit(TableBeanEvent.EVT_BROADCAST_SHOWCARD_CLICKED),
};
