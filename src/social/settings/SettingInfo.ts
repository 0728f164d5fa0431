import { g } from '../../core/context';
import { ApiRequest } from '../../core/http/ApiRequest';
import { settingShape } from '../../core/user/UserRecord';

const load = new ApiRequest({ path: 'setting/info', fields: ['os'] });
const save = new ApiRequest({
  path: 'setting/edit',
  fields: ['volume', 'sound', 'vibrate', 'music', 'slotsSound', 'autoBuy', 'autoSeat', 'autoBuyinMax'],
});

/** The player's settings, kept with his account. */
export class SettingInfo {
  requestSettingInfo(onDone?: () => void, onFailed?: () => void): void {
    load.send(
      { os: g.func.getDeviceOS() },
      {
        done: (reply) => {
          g.user.settingInfo = settingShape(reply);
          onDone?.();
        },
        failed: () => onFailed?.(),
      },
    );
  }

  /** The window that asked has gone. */
  cancelSettingInfoRequest(): void {
    load.cancel();
  }

  requestSaveSettingInfo(): void {
    save.send(g.user.settingInfo as Record<string, number>);
  }
}

declare module '../../core/context' {
  interface Context {
    settingInfo: SettingInfo;
  }
}
