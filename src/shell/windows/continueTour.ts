import { g } from '../../core/context';
import { LobbyBeanEvent } from '../../core/events';

/** A newcomer's tour goes on when no window is open or waits for its turn any more. */
export function continueTour(): void {
  const { window } = g.ui;
  const isLast = !window.hasWindowShow() && !window.hasPendingListWindow();
  if (isLast) g.eventCenter.emit(LobbyBeanEvent.EVT_START_VINDLE_NEW_GUIDE);
}
