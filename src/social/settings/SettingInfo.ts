import { g } from '../../core/context';
import { ApiRequest, type RequestCallbacks } from '../../core/http/ApiRequest';
import { settingShape } from '../../core/user/UserRecord';

const load = new ApiRequest({ path: 'setting/info', fields: ['os'] });
const save = new ApiRequest({
  path: 'setting/edit',
  fields: ['volume', 'sound', 'vibrate', 'music', 'slotsSound', 'autoBuy', 'autoSeat', 'autoBuyinMax'],
});

/** The player's settings, kept with his account. */
export class SettingInfo {
  /** What the player changes while the answer is on its way counts more than the answer. */
  requestSettingInfo({ done, failed }: RequestCallbacks<object>): void {
    const before = { ...g.user.settingInfo };
    const take = (reply: object) => {
      const now = Object.entries(g.user.settingInfo ?? {});
      const changed = now.filter(([name, value]) => value !== before[name as keyof typeof before]);
      g.user.settingInfo = { ...settingShape(reply), ...Object.fromEntries(changed) };
      done?.(reply);
    };
    load.send({ os: g.func.getDeviceOS() }, { done: take, failed });
  }

  /** Who has signed out meanwhile has none. */
  requestSaveSettingInfo(): void {
    if (g.user.settingInfo) save.send(g.user.settingInfo as Record<string, number>);
  }
}

declare module '../../core/context' {
  interface Context {
    settingInfo: SettingInfo;
  }
}
