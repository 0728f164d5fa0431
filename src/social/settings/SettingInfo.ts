import { g } from '../../core/context';
import { ApiRequest, type RequestCallbacks } from '../../core/http/ApiRequest';
import { settingShape, type UserRecord } from '../../core/user/UserRecord';

export type SettingRecord = NonNullable<UserRecord['settingInfo']>;

const load = new ApiRequest({ path: 'setting/info', fields: ['os'] });
const save = new ApiRequest({
  path: 'setting/edit',
  fields: ['volume', 'sound', 'vibrate', 'music', 'slotsSound', 'autoBuy', 'autoSeat', 'autoBuyinMax'],
  needsNoResult: true,
  again: () => g.settingInfo.requestSaveSettingInfo(),
});

/** The player's settings, kept with his account. What he has changed counts more than what the server still knows. */
export class SettingInfo {
  change(field: keyof SettingRecord, value: number): void {
    const { user } = g;
    user.unsavedSettings = { ...user.unsavedSettings, [field]: value };
    user.settingInfo = { ...user.settingInfo, [field]: value } as SettingRecord;
  }

  requestSettingInfo({ done, failed }: RequestCallbacks<object>): void {
    const known = g.user.settingInfo;
    const take = (reply: object) => {
      const { settingInfo, unsavedSettings } = g.user;
      // what he has changed meanwhile may be saved by now, and the answer older
      const newer = settingInfo === known ? unsavedSettings : settingInfo;
      g.user.settingInfo = { ...settingShape(reply), ...newer };
      done?.(reply);
    };
    load.send({ os: g.func.getDeviceOS() }, { done: take, failed });
  }

  /** One save goes after the other, so that the latest holds. */
  requestSaveSettingInfo(): void {
    const { user } = g;
    const { settingInfo, unsavedSettings } = user;
    if (!settingInfo || user.isSavingSettings) return;
    user.isSavingSettings = true;
    const answered = (isSaved: boolean) => {
      user.isSavingSettings = false;
      if (user.unsavedSettings !== unsavedSettings) this.requestSaveSettingInfo();
      else if (isSaved) user.unsavedSettings = undefined;
    };
    const lost = () => {
      user.isSavingSettings = false;
    };
    save.send(settingInfo as Record<string, number>, {
      done: () => answered(true),
      failed: (reply) => (reply ? answered(false) : lost()),
    });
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
    isSavingSettings?: boolean;
  }
}
