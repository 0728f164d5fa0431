/*
 * Rebuilds the shared context `g` with a hand-moved clock, an in-memory host and a screen that
 * only takes notes, so that services can be tested without scenes or windows. Clock and host are
 * put in place first, then `g` is emptied and refilled, and the init calls run last because they
 * work on members of `g`. What the services show through `g.ui` or `g.tell` ends up in the lists
 * of the returned screen, where a test reads it. There is one `g` for all, so a new start
 * displaces the previous one.
 */
import { configure } from '../../src/core/configuration/configuration';
import { g } from '../../src/core/context';
import { PackageConf } from '../../src/core/editions/PackageConf';
import { EventCenter } from '../../src/core/events/EventCenter';
import { loggers } from '../../src/core/files/logging';
import { Functions } from '../../src/core/helpers/Functions';
import { Http } from '../../src/core/http/Http';
import { LangManager } from '../../src/core/lang/LangManager';
import { NativeSimulator } from '../../src/core/native/NativeSimulator';
import { SocketBean } from '../../src/core/net/SocketBean';
import { nobody } from '../../src/core/user/UserRecord';
import { LudraBeanEvent } from '../../src/games/ludra/LudraBeanEvent';
import { FadaInfo } from '../../src/payments/FadaInfo';
import { FadaOppoPlay } from '../../src/payments/stores/FadaOppoPlay';
import { useHost } from '../../src/platform/host';
import { ManualClock, useClock } from '../../src/shared/clock';
import { DataBean } from '../../src/shell/account/DataBean';
import { DialogConst, type DialogRequest, DialogType } from '../../src/shell/dialogs/dialogTypes';
import { GameApp } from '../../src/shell/GameApp';
import { LoginInfo } from '../../src/shell/login/LoginInfo';
import { broadcasts, multicasts } from '../../src/start/pushes';
import { TableRoad } from '../../src/table/road/TableRoad';
import { TestHost } from './TestHost';

/** Everything below the shell, running on a device in memory; `screen` is what the player would get to see. */
export function startCore() {
  const clock = new ManualClock();
  const host = new TestHost();
  const screen = new Screen();
  useClock(clock);
  useHost(host);
  // Clears the object in place, since other modules hold a reference to this same `g`; members of
  // an earlier start would otherwise outlive it.
  for (const member of Object.keys(g)) delete g[member as keyof typeof g];
  configure();
  Object.assign(g, loggers(false), {
    user: nobody(),
    eventCenter: new EventCenter(),
    packageConf: new PackageConf(),
    func: new Functions(),
    dataBean: new DataBean(),
    loginInfo: new LoginInfo(),
    fadaInfo: new FadaInfo(),
    fadaOppoPlayInfo: new FadaOppoPlay(),
    http: new Http(),
    native: new NativeSimulator(),
    socketBean: new SocketBean(),
    gameApp: new GameApp(),
    ui: screen,
    // Looks up `g.lang` only when called, which is why it can stand before `lang` in this list.
    tell: (text: Parameters<typeof g.tell>[0]) => screen.showTopTip(g.lang.getContent(text)),
    lang: new LangManager(),
    gameAppProcessKey: 77,
    curScene: 'Lobby',
  });
  g.dataBean.init();
  g.loginInfo.init();
  g.http.init();
  g.func.setPackageName();
  g.socketBean.init([], { multicasts, broadcasts });
  // Set apart from the others because the same instance goes both to `g` and to the app's init
  // below.
  g.tableRoad = new TableRoad([{ game: 'ludra', events: LudraBeanEvent }]);
  g.gameApp.init([g.tableRoad]);
  return { clock, host, screen };
}

/** Stands where the shell hangs its windows and notes what was to be shown. */
export class Screen {
  /**
   * Code that gets the screen as `g.ui` reads these constants from the instance.
   */
  readonly DialogType = DialogType;
  readonly DialogConst = DialogConst;
  readonly tips: string[] = [];
  readonly dialogs: DialogRequest[] = [];
  readonly windows: string[] = [];
  isLoading = false;
  readonly window = {
    // Empties the array in place, so a test that holds `windows` sees it emptied too.
    removeAllWindow: () => this.windows.splice(0),
    moveBackWindow: () => {},
    onCoverTouch: () => this.windows.pop(),
    getLoadingResCount: () => 0,
    isFetching: () => false,
    // Runs the callback at once, in the same call; nothing is ever waited for here.
    whenInside: (open: () => void) => open(),
    getWindowsCount: () => this.windows.length,
  };

  showTopTip(text: string): void {
    this.tips.push(text);
  }

  showDialog(request: DialogRequest): void {
    // Only notes the request: no button is pressed, so a test has to act on the noted request
    // itself.
    this.dialogs.push(request);
  }

  showWindow(name: string): void {
    this.windows.push(name);
  }

  showPrizeView(): void {
    this.windows.push('PrizeView');
  }

  showLevelUpView(): void {
    this.windows.push('LevelUpView');
  }

  showSceneLoading(): void {
    // A flag and no counter: one hide ends any number of shows.
    this.isLoading = true;
  }

  hideSceneLoading(): void {
    this.isLoading = false;
  }
}
