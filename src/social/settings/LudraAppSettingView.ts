import { g } from '../../core/context';
import { LobbyBeanEvent } from '../../core/events';
import { host } from '../../platform/host';
import { SettingView } from './SettingView';

/** Settings in the lobby, with everything about the app and the account beside them. */
export class LudraAppSettingView extends SettingView {
  onStarClick(): void {
    g.native.gotoMarket();
  }

  onFanPageClick(): void {
    host.openUrl(g.packageConf.getFanpage());
  }

  onCheckNewClick(): void {
    const { lang, ui } = g;
    if (!(Number(g.user.latestVer) > g.packageAppVersionCode)) {
      g.tell('setting.latestVesion');
      return;
    }
    ui.showDialog({
      type: ui.DialogType.ALERT,
      content: lang.getContent('setting.updateNew'),
      confirmButtonText: lang.getContent('setting.gotoDownload'),
      target: this,
      callback: (result) => {
        if (result === ui.DialogConst.CONFIRM_BUTTON_CLICK) this.onStarClick();
      },
    });
  }

  /** The next start gives the device a new guest. */
  onClearClick(): void {
    const { lang, ui } = g;
    ui.showDialog({
      type: ui.DialogType.NORMAL,
      content: lang.getContent('setting.clearAsk'),
      cannotClose: true,
      cannotTouchClose: true,
      target: this,
      callback: (result) => {
        if (result !== ui.DialogConst.CONFIRM_BUTTON_CLICK) return;
        g.native.writeToSD(g.packageConf.getMacFileName(), '');
        g.tell('setting.clearSucess');
      },
    });
  }

  /** With the account go its settings. */
  onLogoutClick(): void {
    this.hasToSave = false;
    g.eventCenter.emit(LobbyBeanEvent.EVT_LOGOUT);
    this.close();
  }
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    LudraAppSettingView: undefined;
  }
}
