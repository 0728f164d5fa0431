/*
 * Turns the player's actions into events: check, call and raise share one event and differ in bet
 * type, while a fold has its own.
 */
import { g } from '../../core/context';
import { TableBeanEvent } from '../../core/events';
import { KorrinBetType } from '../../protocol/games/korrinCodes';
import type { BettingActions } from '../../table/betting/ControlPanel';

/**
 * A check names no amount, so its bet goes out as 0.
 */
const bet = (betType: KorrinBetType, amount = 0): void =>
  g.eventCenter.emit(TableBeanEvent.EVT_CLI_REQUEST_RAISE, { betType, bet: amount });

/** How Korrin's server is told what the player does. */
export const korrinBets: BettingActions = {
  check: () => bet(KorrinBetType.CHECK),
  call: (amount) => bet(KorrinBetType.CALL, amount),
  raise: (amount) => bet(KorrinBetType.RAISE, amount),
  fold: () => g.eventCenter.emit(TableBeanEvent.EVT_CLI_REQUEST_FOLD),
};
