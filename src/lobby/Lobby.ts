import { g } from '../core/context';
import { LobbyBeanEvent } from '../core/events';
import { hear } from '../core/events/hear';
import { type GameKey, games } from '../core/games';
import { type Button, Component, director, loader, type Node } from '../engine';
import { returnToTable } from '../shell/enterTable';
import { followWindow } from '../shell/followWindow';
import { showBackground } from '../shell/login/background';
import { followsIntoLobby } from '../shell/login/welcomingDealer';
import { muteLobbyMusic, playLobbyMusic, stopLobbyMusic } from '../shell/sound/music';
import { catchUp, goWhereHeBelongs, rewardGuideVisitor } from './arrival';
import type { LobbyBottom } from './bottom/LobbyBottom';
import type { LobbyFreeChips } from './bottom/LobbyFreeChips';
import { bringTable } from './bringTable';
import { bringDealer, sendDealerAway } from './dealer';
import type { ExchangeGuide } from './ExchangeGuide';
import type { LobbyMid } from './entries/LobbyMid';
import { keepPictures } from './keepPictures';
import type { LobbyCover } from './LobbyCover';
import { helpBankruptOfTable, showDueNotices } from './notices';
import { guideWhenOutOfChips } from './outOfChips';
import { playHundred } from './playHundred';
import { redDotStates } from './redDots';
import type { TableList } from './rooms/TableList';
import type { LobbyTop } from './top/LobbyTop';
import { continueGuide, runningGuide, VindleNewGuideDef } from './vindleTour';
import { callWorldChat } from './worldChat';

export interface LobbyParts {
  lobbyNode: Node;
  top: LobbyTop;
  mid: LobbyMid;
  bottom: LobbyBottom;
  freeChips: LobbyFreeChips;
  cover: LobbyCover;
  tableList: TableList;
  /** Of the hundred-player Korrin game. */
  hundredTableList: { readonly node: Node; onReturnClick(): void };
  exchangeGuide: ExchangeGuide;
  vindleGuideNode: Node;
  debugLogButton: Node;
}

interface ShowParams {
  isFromTableList?: boolean;
}

const LIST_AFTER = 0.1;
const BARS_AFTER = 0.1;
const NOTICES_AFTER = 1;
const OPEN_AFTER_SHOW = 1;
const RESERVED_REST = 0.3;
/** What meets the player on arrival has been shown. */
const ARRIVED_AFTER = 2;

/**
 * The hub between sign-in and the tables. It brings its bars in and out in their order, decides what happens first when a
 * player arrives, and leads him to rooms and tables.
 */
export class Lobby extends Component {
  /** The bars are leaving for a room list. */
  private _isPlayingHideAnimate = false;
  private showParams: ShowParams = {};

  constructor(private readonly parts: LobbyParts) {
    super();
  }

  override onLoad(): void {
    const { debugLogButton, vindleGuideNode, freeChips, exchangeGuide } = this.parts;
    g.curScene = 'Lobby';
    g.ui.hideSceneLoading();
    debugLogButton.active = g.isTest;
    vindleGuideNode.active = false;
    freeChips.node.active = false;
    exchangeGuide.hide();
    showBackground('lobby');
    if (g.lastScene !== 'Login') sendDealerAway(0);
    callWorldChat();
    this.joinGuide();
  }

  override start(): void {
    playLobbyMusic();
    this.parts.freeChips.updateFreeChipsNode();
    this.addEvents();
    this.parts.freeChips.cover.on('start', (event) => {
      event.stop();
      this.playHideFreeChipsAnim();
    });
    rewardGuideVisitor();
    if (g.enterGameFrom === 'tablelist' || g.enterGameFrom === 'hundredTablelist') {
      this.returnToList(g.enterGameFrom);
    } else {
      guideWhenOutOfChips();
      this.showLobbyAnim();
    }
    this.scheduleOnce(showDueNotices, NOTICES_AFTER);
    helpBankruptOfTable();
    this.scheduleOnce(() => this.followWindow(), ARRIVED_AFTER);
    if (g.isTableToLobby) {
      g.isTableToLobby = false;
      g.dataBean.getProfitData(g.lastGameType ?? games.ludra.serverKey);
    }
  }

  override onDisable(): void {
    keepPictures(this.node);
  }

  override onDestroy(): void {
    // a bar may still have been on its way
    g.isBackEnabled = true;
    if (g.bgNode) g.bgNode.active = false;
    if (g.dealerNode) g.dealerNode.active = false;
    // built anew for another window it is the same place
    if (director.sceneName !== 'Lobby') stopLobbyMusic();
  }

  // ---- taps ----

  /** An entry of the middle bar: to the rooms of a game, or straight to a hundred-player table. */
  onTableListClick(game: GameKey): void {
    g.audio.playSound('SCENE_SWITCH');
    if (game === 'korrinHundred') this.onHundredPlayNowClick();
    else if (game === 'diceHundred') this.onDiceHundredPlayNowClick();
    else {
      this.leaveFor(this.parts.tableList.node, game);
      runningGuide()?.updateStep(VindleNewGuideDef.TABLE_LIST_ENTRY_CLICK);
    }
  }

  /** To the rooms of the hundred-player Korrin game. */
  onHundredTableListClick(): void {
    g.audio.playSound('SCENE_SWITCH');
    this.leaveFor(this.parts.hundredTableList.node, 'korrinHundred');
  }

  onHundredPlayNowClick(): void {
    playHundred('korrinHundred');
  }

  onDiceHundredPlayNowClick(): void {
    playHundred('hundredHilo');
  }

  onPlayNowClick(): void {
    this.parts.mid.onPlayNowClick();
  }

  onReservedClick(button: Button): void {
    g.tell('common.notDispark');
    button.interactable = false;
    this.scheduleOnce(() => {
      button.interactable = true;
    }, RESERVED_REST);
  }

  onFreeChipsClick(): void {
    if (this._isPlayingHideAnimate) return;
    this.arrangeFreeChips();
    const { bottom, freeChips, cover } = this.parts;
    if (!freeChips.replacesBar) {
      bottom.hideMorePanelAnim();
      freeChips.playShowAnim();
      return;
    }
    cover.show();
    g.isBackEnabled = false;
    const onShown = () => {
      g.isBackEnabled = true;
      this.hideCover();
    };
    bottom.playHideAnim(() => freeChips.playShowAnim(onShown));
  }

  onUserHeadClick(): void {
    g.ui.showWindow('LudraAppProfileView', { uid: g.user.uid });
  }

  onFreeChipsActcenterClick(): void {
    g.ui.showWindow('ActCenterView');
  }

  showErrLog(): void {
    g.ui.showDebugLog();
  }

  /** The guide is over. */
  setVindleGuideFinish(): void {
    this.hideCover();
  }

  // ---- arriving ----

  private addEvents(): void {
    const { bottom, freeChips } = this.parts;
    hear(this, {
      [LobbyBeanEvent.ENTER_BACKGROUND]: () => muteLobbyMusic(true),
      [LobbyBeanEvent.ENTER_FOREGROUND]: () => muteLobbyMusic(false),
      [LobbyBeanEvent.ON_TABLE_LIST_HIDE]: () => this.showLobbyAnim({ isFromTableList: true }),
      [LobbyBeanEvent.EVT_REDDOT_BROADCAST]: () => this.updateRedDot(),
      [LobbyBeanEvent.ON_KEY_BACK_PRESSED]: () => this.onKeyBackPressed(),
      [LobbyBeanEvent.EVT_QUIT_TO_LOGIN]: () => this.quitToLogin(),
      [LobbyBeanEvent.EVT_AUTO_LOGIN_SERVER]: returnToTable,
      [LobbyBeanEvent.ON_MID_BUTTON_MORE_CLICK]: () => this.node.on('start', () => bottom.hideMorePanelAnim(), bottom),
      [LobbyBeanEvent.OFF_MID_BUTTON_MORE_CLICK]: () => this.node.offTarget(bottom),
      [LobbyBeanEvent.EVT_START_VINDLE_NEW_GUIDE]: () => {
        if (!g.guideInfo.checkUserGuide()) return;
        this.parts.cover.show();
        continueGuide();
      },
      [LobbyBeanEvent.EVT_NOVICE_UPDATE]: () => this.arrangeFreeChips(),
      [LobbyBeanEvent.PLAY_HIDE_FREE_CHIPS_ANIM]: () => {
        if (!freeChips.replacesBar) this.playHideFreeChipsAnim();
      },
    });
  }

  /** From a table that was entered from a list the player comes back to that list. */
  private returnToList(from: 'tablelist' | 'hundredTablelist'): void {
    const { tableList, hundredTableList, mid, cover } = this.parts;
    this.scheduleOnce(() => {
      cover.hide();
      (from === 'tablelist' ? tableList : hundredTableList).node.active = true;
    }, LIST_AFTER);
    if (!followsIntoLobby()) mid.node.opacity = 0;
  }

  private showLobbyAnim(params: ShowParams = {}): void {
    const { mid, bottom, top, cover } = this.parts;
    this.showParams = params;
    g.enterGameFrom = 'lobby';
    cover.show();
    for (const bar of [mid, bottom, top]) bar.node.active = true;
    if (!followsIntoLobby()) mid.node.opacity = 0;
    this.scheduleOnce(() => {
      if (!followsIntoLobby()) {
        mid.node.opacity = 255;
        mid.initScale();
      }
      mid.playShowAnim();
      bottom.playShowAnim();
      top.playShowAnim(() => this.onShowAnimEnd());
      bringDealer();
      this.updateFreeChipsNodePos();
      cover.keepTaps();
    }, BARS_AFTER);
  }

  private onShowAnimEnd(): void {
    this.updateRedDot();
    catchUp();
    if (goWhereHeBelongs()) this.schedule(this.awaitReturn, 1);
    else this.welcome();
    this.scheduleOnce(() => runningGuide() || this.parts.cover.endEntrance(), OPEN_AFTER_SHOW);
    // once the line is gone it is too late to fetch what tells of it
    loader.load('prefab', 'prefabs/Dialog', () => {});
    this.schedule(this.lookAhead, 0.2);
  }

  /** The windows that greet him come first: on a slow line the table would hold them up for seconds. */
  private readonly lookAhead = (): void => {
    if (loader.isBusy) return;
    this.unschedule(this.lookAhead);
    bringTable();
  };

  /** The seat to which he is led may be gone: then he stays after all. */
  private readonly awaitReturn = (): void => {
    if (g.ui.sceneLoading) return;
    this.unschedule(this.awaitReturn);
    this.welcome();
  };

  private welcome(): void {
    const { isFromTableList } = this.showParams;
    // only the window has changed: he has put all this away already
    const wasHere = g.lastScene === 'Lobby' && !isFromTableList;
    const isMet = !wasHere && (g.autoPopupControl.check() > 0 || this.showExchangeGuide());
    if (!isMet) this.parts.cover.letThrough();
  }

  private showExchangeGuide(): boolean {
    if (followsIntoLobby() || g.enterGameFrom !== 'lobby') return false;
    const { exchange, exchangeGuide } = g.user.funcSta;
    if (!exchange || !exchangeGuide || !g.user.isPlaying) return false;
    this.parts.cover.show();
    this.parts.exchangeGuide.show();
    return true;
  }

  /** The same lobby, or list, in its new size. */
  private followWindow(): void {
    const renew = () => {
      g.lastScene = 'Lobby';
      director.loadScene('Lobby');
    };
    const isBusy = () => this._isPlayingHideAnimate || g.ui.window.hasPendingListWindow() || Boolean(runningGuide());
    followWindow(this, renew, isBusy);
  }

  // ---- leaving ----

  private leaveFor(list: Node, game: GameKey): void {
    g.curGame = game;
    g.isBackEnabled = false;
    this._isPlayingHideAnimate = true;
    this.parts.cover.show();
    this.hideLobbyAnim(() => {
      g.isBackEnabled = true;
      list.active = true;
      if (runningGuide()?.getCurStep() !== VindleNewGuideDef.TABLE_LIST_ENTRY_CLICK) this.hideCover();
      this._isPlayingHideAnimate = false;
    });
  }

  private hideLobbyAnim(onHidden?: () => void, isToLogin = false): void {
    const { top, mid, bottom, exchangeGuide } = this.parts;
    top.playHideAnim();
    mid.playHideAnim();
    bottom.playHideAnim(onHidden);
    sendDealerAway(0.4, isToLogin);
    exchangeGuide.hide();
  }

  private quitToLogin(): void {
    // his entrance may still be going on
    this.unscheduleAll();
    const { tableList, hundredTableList, freeChips } = this.parts;
    for (const { node } of [tableList, hundredTableList, freeChips]) node.active = false;
    this.hideLobbyAnim(undefined, true);
  }

  // ---- while he is here ----

  private onKeyBackPressed(): void {
    const { tableList, hundredTableList, freeChips, bottom } = this.parts;
    if (bottom.isMoreOpen) bottom.hideMorePanelAnim();
    else if (tableList.node.active) tableList.playHideAnim();
    else if (hundredTableList.node.active) hundredTableList.onReturnClick();
    else if (freeChips.node.active) this.playHideFreeChipsAnim();
    else g.ui.showWindow('GuideFada', { isFromLogOut: true });
  }

  private playHideFreeChipsAnim(): void {
    const { freeChips, bottom } = this.parts;
    if (!freeChips.node.active) return;
    freeChips.playHideAnim(() => {
      if (freeChips.replacesBar) bottom.playShowAnim();
    });
  }

  private arrangeFreeChips(): void {
    this.parts.freeChips.updateFreeChipsNode();
    this.updateFreeChipsNodePos();
  }

  private updateFreeChipsNodePos(): void {
    const { freeChips, bottom } = this.parts;
    if (!freeChips.replacesBar) freeChips.follow(bottom.freeChipsX);
  }

  private updateRedDot(): void {
    for (const [button, isLit] of redDotStates(g.user)) {
      const dot = this.parts.lobbyNode.search(button)?.getChild('red_dot');
      if (dot) dot.active = isLit;
    }
  }

  /** Stays while the guide leads: only what it points at may be touched. */
  private hideCover(): void {
    if (!runningGuide()) this.parts.cover.hide();
  }

  private joinGuide(): void {
    if (!g.guideInfo.checkUserGuide() || !g.vindleGuide) {
      g.vindleNewGuideControl = undefined;
      return;
    }
    const { mid, vindleGuideNode, tableList } = this.parts;
    g.vindleNewGuideControl ??= g.vindleGuide;
    g.vindleGuide.setLobby(this);
    g.vindleGuide.setLobbyMid(mid);
    g.vindleGuide.setVindleGuideNode(vindleGuideNode);
    g.vindleGuide.setVindleTableListNode(tableList.node);
  }
}

declare module '../core/context' {
  interface Context {
    isLogoutFromVindleRoomGuide?: boolean;
  }
}
