import { g } from '../../core/context';
import type { SeatedPlayer } from '../seats/TableSeat';

/** Who taps a seat sees who sits there. */
export function openProfile(player: SeatedPlayer): void {
  if (player.uid === g.user.uid) g.ui.showWindow('LudraAppProfileView', { uid: player.uid });
  else g.ui.showWindow('RoomProfileView', player);
}
