import { g } from '../../core/context';
import type { SeatedPlayers } from '../TableDescription';
import type { SeatedPlayer } from './TableSeat';

/** Whoever the table on the screen shows on a seat. Windows over it ask before they give or throw him something. */
export function seatedPlayer(uid: number): SeatedPlayer | undefined {
  const table = g.dataBean.getLoginResponse() as SeatedPlayers | undefined;
  return table?.sitDownPlayers?.find((player) => player.uid === uid);
}
