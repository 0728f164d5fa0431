import { g } from '../core/context';
import { LobbyBeanEvent } from '../core/events';
import type { PrizeRecord } from '../core/records';
import { laterForHim } from '../core/user/laterForHim';
import { DialogConst, type DialogRequest, DialogType } from './dialogs/dialogTypes';
import { SceneLoadingControl, type SceneLoadingParams } from './loading/SceneLoadingControl';
import { PrizeQueue } from './prizes/PrizeQueue';
import { TipControl } from './tips/TipControl';
import { toast } from './tips/toast';
import type { WindowManager } from './windows/WindowManager';
import type { ParamsOf, WindowName, WindowRequest } from './windows/Windows';

const PAUSE_BEFORE_LEVEL_UP = 500;

/** The one door to everything shown above a scene: windows, dialogs, tips, toasts, prizes and the loading cover. */
export class Ui {
  readonly DialogType = DialogType;
  readonly DialogConst = DialogConst;
  window!: WindowManager;
  readonly tipControl = new TipControl();
  private readonly prizes = new PrizeQueue(() => this.isFreeForPrizes);
  private readonly loading = new SceneLoadingControl(() => this.rearrange());

  init(): void {
    this.tipControl.init();
    this.prizes.clear();
    // what was won or asked of who leaves now is no news for the next
    g.eventCenter.on(LobbyBeanEvent.EVT_LOGOUT_CLEAR, this.prizes.clear, this.prizes);
    g.eventCenter.on(LobbyBeanEvent.EVT_LOGOUT_CLEAR, this.tipControl.dropQuestions, this.tipControl);
  }

  showDebugLog(): void {
    this.window.addWindow('LogDialog');
  }

  /** A short text that goes by itself. */
  toast(text: string, seconds?: number, y?: number): void {
    toast(text, seconds, y);
  }

  /** Only a window that needs nothing may be opened with nothing. */
  showWindow<N extends WindowName>(name: N, ...[params]: ParamsOf<N>): void {
    this.window.addWindow(name, params as WindowRequest | undefined);
  }

  /** In the lobby, as soon as nothing else is open there. */
  showWindowLater<N extends WindowName>(name: N, ...[params]: ParamsOf<N>): void {
    this.window.addPendingList(name, params as WindowRequest | undefined);
    this.window.showPendingList();
  }

  showDialog(request: DialogRequest): void {
    this.window.addWindow('Dialog', Object.assign(request, { isDialog: true }));
  }

  showTopTip(
    text: string,
    buttonLabel?: string,
    buttonCallback?: (data: unknown) => void,
    buttonTarget?: { isValid?: boolean },
    buttonData?: unknown,
  ): void {
    this.tipControl.showTopTip({ text, buttonLabel, buttonCallback, buttonTarget, buttonData });
  }

  showPrizeView(prize: PrizeRecord | string, onClose?: () => void): void {
    this.prizes.add({ name: 'PrizeView', params: prize, callback: onClose });
  }

  showLevelUpView(prize: PrizeRecord | string, onClose?: () => void, level = g.user.level): void {
    const levelUp = { name: 'LevelUpView', params: prize, callback: onClose, level } as const;
    laterForHim(PAUSE_BEFORE_LEVEL_UP, () => this.prizes.add(levelUp));
  }

  setPrizeViewIsShow(isShown: boolean): void {
    this.prizes.isShown = isShown;
  }

  showNextPrizeView(): void {
    this.prizes.showNext();
  }

  /** The cover over everything while a scene is being prepared. */
  showSceneLoading(params: SceneLoadingParams = {}): void {
    this.loading.show(params);
  }

  hideSceneLoading(): void {
    this.loading.hide();
  }

  /** Something has come or gone above the scene: what waits to be seen may have its turn. */
  rearrange(): void {
    this.window.showPostponed();
    this.prizes.rearrange();
  }

  /** Neither a dialog nor the cover would hide one, and it won't go with its scene at once, as that of the sign-in does. */
  private get isFreeForPrizes(): boolean {
    return g.curScene !== 'Login' && !this.isPreparingScene && !this.window.isAsking && !this.window.hasToRead;
  }

  /** A window, a prize or the loading cover lies above the scene, or is about to come. */
  get isSceneCovered(): boolean {
    const { window, prizes, loading } = this;
    return window.isBusy || prizes.isShown || loading.node !== undefined;
  }

  get isPreparingScene(): boolean {
    return this.loading.isPreparing;
  }

  /** The cover that is up, if one is. */
  get sceneLoading() {
    return this.loading.node;
  }
}

declare module '../core/context' {
  interface Context {
    ui: Ui;
  }
}
