import { g } from '../../core/context';
import { ApiRequest, type RequestCallbacks } from '../../core/http/ApiRequest';
import { laterForHim } from '../../core/user/laterForHim';
import { settingShape, type UserRecord } from '../../core/user/UserRecord';

export type SettingRecord = NonNullable<UserRecord['settingInfo']>;

const load = new ApiRequest({ path: 'setting/info', fields: ['os'] });
const save = new ApiRequest({
  path: 'setting/edit',
  fields: ['volume', 'sound', 'vibrate', 'music', 'slotsSound', 'autoBuy', 'autoSeat', 'autoBuyinMax'],
});

const PAUSE_BEFORE_SAVING_AGAIN = 3000;

/** The player's settings, kept with his account. What he has changed counts more than what the server still knows. */
export class SettingInfo {
  change(field: keyof SettingRecord, value: number): void {
    const { user } = g;
    user.unsavedSettings = { ...user.unsavedSettings, [field]: value };
    user.settingInfo = { ...user.settingInfo, [field]: value } as SettingRecord;
  }

  requestSettingInfo({ done, failed }: RequestCallbacks<object>): void {
    const take = (reply: object) => {
      g.user.settingInfo = { ...settingShape(reply), ...g.user.unsavedSettings };
      done?.(reply);
    };
    load.send({ os: g.func.getDeviceOS() }, { done: take, failed });
  }

  /** Goes on until the server has them. Who has signed out meanwhile has none. */
  requestSaveSettingInfo(): void {
    const { user } = g;
    const { settingInfo, unsavedSettings } = user;
    const saved = () => {
      if (user.unsavedSettings === unsavedSettings) user.unsavedSettings = undefined;
    };
    const saveAgain = () => g.user.unsavedSettings && this.requestSaveSettingInfo();
    const failed = (reply?: object) => reply || laterForHim(PAUSE_BEFORE_SAVING_AGAIN, saveAgain);
    if (settingInfo) save.send(settingInfo as Record<string, number>, { done: saved, failed });
  }
}

declare module '../../core/context' {
  interface Context {
    settingInfo: SettingInfo;
  }
}

declare module '../../core/user/UserRecord' {
  interface UserRecord {
    /** What the player has changed and the server hasn't kept yet. */
    unsavedSettings?: Partial<SettingRecord>;
  }
}
