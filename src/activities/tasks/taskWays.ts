import { g } from '../../core/context';
import { gameOfServerKey } from '../../core/games';
import { enterTable } from '../../shell/enterTable';
import { playNow } from '../../shell/playNow';
import type { DailyTask } from './TaskInfo';

/** To a table of the game; from another table there is no way. */
const inLobby = (play: () => void) => () => {
  if (g.curScene === 'Lobby') play();
};

/** Where a task can be finished, by its action. */
const WAYS: Record<string, () => void> = {
  roulette: () => g.ui.showWindow('RouletteView'),
  share: () => {
    g.ui.window.removeAllWindow();
    g.shareInfo.lineShare();
  },
  pay: () => g.ui.showWindow('FadaView'),
  inviteCode: () => g.ui.showWindow('InvitationView'),
  zq: inLobby(() => g.ludraTableInfo.playNow()),
  orvel: inLobby(() => g.orvelTableInfo.playNow()),
  korrin: inLobby(() => g.korrinTableInfo.playNow()),
  vindle: inLobby(() => g.vindleTableInfo.playNow()),
  // the machine stands at the tables
  slot: inLobby(playNow),
};

export function canGo(action: string): boolean {
  return action === 'pay' || g.curScene === 'Lobby';
}

export function go({ action, type = '', classId }: Pick<DailyTask, 'action'> & Partial<DailyTask>): void {
  if (action !== 'exchange') WAYS[action]?.();
  else if (classId) inLobby(() => enterRoom(type, classId))();
  // what counts at all games leads to the first
  else (WAYS[type] ?? WAYS['zq'])?.();
}

/** Some tasks for exchange tickets count in one kind of room only. */
function enterRoom(type: string, classId: number): void {
  enterTable(gameOfServerKey(type) ?? 'ludra', { classId, autoSit: g.user.settingInfo?.autoSeat, systemSelect: 0 });
}
