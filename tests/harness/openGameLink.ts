import { g } from '../../src/core/context';
import { SocketBeanEvent } from '../../src/core/events';
import { addressOf } from '../../src/core/net/serverAddress';
import type { World } from './World';

/** For what only acts with a line to a table, where there is no table around it. */
export async function openGameLink(app: World): Promise<void> {
  g.eventCenter.emit(SocketBeanEvent.EVT_CONNECT_GAME, addressOf(g.user.gameSvr['korrin']![0]!));
  await app.until(() => g.socketBean.hasGameLink);
}
