import { configure } from '../core/configuration/configuration';
import { addressOption } from '../core/configuration/pageAddress';
import { g } from '../core/context';
import { PackageConf } from '../core/editions/PackageConf';
import { EventCenter } from '../core/events/EventCenter';
import { loggers } from '../core/files/logging';
import { Http } from '../core/http/Http';
import { LangManager } from '../core/lang/LangManager';
import { NativeSimulator } from '../core/native/NativeSimulator';
import { DataAnalyser } from '../core/net/DataAnalyser';
import { SocketBean } from '../core/net/SocketBean';
import { nobody } from '../core/user/UserRecord';
import { DESIGN_HEIGHT, DESIGN_WIDTH, display } from '../engine';
import { VindleApp } from '../games/vindle/VindleApp';
import { host } from '../platform/host';
import { randomInt } from '../shared/random';
import { GameApp } from '../shell/GameApp';
import { addWings } from '../shell/scenery';
import { FbSdk } from '../shell/sharing/FbSdk';
import { Sound } from '../shell/sound/Sound';
import { Ui } from '../shell/Ui';
import { WindowManager } from '../shell/windows/WindowManager';
import { TableRoad } from '../table/road/TableRoad';
import { createServices } from './createServices';
import { codecs, roads, tableInfos } from './games';
import { installHooks } from './hooks';
import { broadcasts, multicasts } from './pushes';
import { reportActivation } from './reportActivation';
import { startPhone } from './startPhone';

/**
 * Builds the global context, once in the life of the process. The order matters: the event bus is there before anybody
 * listens, the device has named the edition before anybody asks for it.
 */
export function startApp(): void {
  configure();
  Object.assign(g, loggers(g.openLog), { user: nobody() });
  g.eventCenter = new EventCenter();
  g.packageConf = new PackageConf();
  createServices();
  g.http = new Http();
  g.http.init();
  startDevice();
  g.analyser = new DataAnalyser();
  g.analyser.init();
  g.socketBean = new SocketBean();
  g.socketBean.init(codecs(), { multicasts, broadcasts });
  startShell();
  Object.assign(g, tableInfos());
  reportActivation();
  g.gameApp = new GameApp();
  g.tableRoad = new TableRoad(roads);
  g.gameApp.init([new VindleApp(), g.tableRoad]);
  g.gameAppProcessKey = randomInt(2, 999_999_999);
  g.simulatLoginId = addressOption('uid');
  installHooks();
}

function startDevice(): void {
  if (host.system === 'web') g.native = new NativeSimulator();
  else startPhone();
  g.fbSdk = new FbSdk();
  g.entryPointData = host.instantGames?.getEntryPointData();
  g.func.setPackageName();
  g.packageAppVersionCode = Number(g.native.getAppVersionCode()) || 0;
}

function startShell(): void {
  g.ui = new Ui();
  g.ui.init();
  g.tell = (text) => g.ui.showTopTip(g.lang.getContent(text));
  g.ui.window = new WindowManager();
  g.ui.window.init();
  addWings();
  g.audio = new Sound();
  g.audio.init();
  g.lang = new LangManager();
  g.lang.init();
  g.gameName = g.lang.getContent('common.ludraGameName');
  g.designWidth = DESIGN_WIDTH;
  g.designHeight = DESIGN_HEIGHT;
  const live = (get: () => number) => ({ get, enumerable: true, configurable: true });
  Object.defineProperties(g, {
    displayWidth: live(() => display.width),
    displayHeight: live(() => display.height),
    scaleX: live(() => display.width / DESIGN_WIDTH),
  });
}
