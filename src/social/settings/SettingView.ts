import { g } from '../../core/context';
import { LobbyBeanEvent } from '../../core/events';
import { hear } from '../../core/events/hear';
import { whileHere } from '../../core/http/whileHere';
import { WindowView } from '../../shell/windows/WindowView';
import type { SettingRows } from './settingRows';

/** The player's settings over a table. Whatever way it closes, they are saved. */
export class SettingView extends WindowView {
  protected hasToSave = true;

  constructor(private readonly rows: SettingRows) {
    super();
  }

  override onLoad(): void {
    // he may never come back to close it
    hear(this, { [LobbyBeanEvent.ENTER_BACKGROUND]: () => g.settingInfo.requestSaveSettingInfo() });
    this.showRecord();
    g.settingInfo.requestSettingInfo(
      whileHere(this, {
        done: () => this.showRecord(),
        failed: () => g.tell('common.badNetworkForLoging'),
      }),
    );
  }

  override onDestroy(): void {
    if (this.hasToSave) g.settingInfo.requestSaveSettingInfo();
  }

  private showRecord(): void {
    if (g.user.settingInfo) this.rows.show(g.user.settingInfo);
  }
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    SettingView: undefined;
  }
}
