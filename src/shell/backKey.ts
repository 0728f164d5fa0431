import { g } from '../core/context';
import { LobbyBeanEvent, TableBeanEvent } from '../core/events';
import { gameOfScene } from '../core/games';

declare module '../core/context' {
  interface Context {
    /** Cleared while a screen moves and mustn't be left. */
    isBackEnabled?: boolean;
    /** Present while the Vindle tutorial leads through the lobby. */
    vindleNewGuideControl?: object;
    isVindleRoomGuide?: boolean;
  }
}

/** The phone's back key: the top window hears it first, then the scene. */
export function backKey(): void {
  if (g.isRoulette || !g.isBackEnabled || g.vindleNewGuideControl || g.isVindleRoomGuide) return;
  if (g.isPraying || g.isPraying1) {
    g.tell('IslamNewYear.IslamNewYearParying');
  } else if (g.ui.sceneLoading || g.ui.window.getLoadingResCount() > 0) {
    return;
  } else if (g.ui.window.getWindowsCount() > 0) {
    g.ui.window.onCoverTouch();
  } else if (g.curScene === 'Lobby') {
    g.eventCenter.emit(LobbyBeanEvent.ON_KEY_BACK_PRESSED);
  } else if (g.curScene === 'Login') {
    showExitDialog();
  } else if (gameOfScene(g.curScene)) {
    g.eventCenter.emit(TableBeanEvent.ON_KEY_BACK_PRESSED);
  }
}

function showExitDialog(): void {
  g.ui.showDialog({
    type: g.ui.DialogType.NORMAL,
    content: g.lang.getContent('common.exitGameTips'),
    target: g,
    callback: (result) => {
      if (result === g.ui.DialogConst.CONFIRM_BUTTON_CLICK) g.native.exitApplication();
    },
  });
}
