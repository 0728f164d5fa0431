import { g } from '../core/context';

/** Whether the table hears what the player asks for now. Without a line to it he is told so. */
export function canBeHeard(): boolean {
  if (g.socketBean.hasGameLink) return true;
  g.tell('common.badNetworkForLoging');
  return false;
}
