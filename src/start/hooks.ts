import { g } from '../core/context';
import { DataBeanEvent, LobbyBeanEvent } from '../core/events';
import { formatDate } from '../core/helpers/formatDate';
import { EditBox, sounds } from '../engine';
import { type HostError, host } from '../platform/host';
import { clock } from '../shared/clock';
import { Keypad } from '../social/KeyBoardButton';

/** Stands for the back key on keyboards, which have none. */
const BACK_DIGIT = '1';

/** Ties the app to the device: background and foreground, the back key, errors nobody caught. */
export function installHooks(): void {
  g.errList = [];
  g.isBackGround = false;
  host.onHide(enterBackground);
  host.onShow(enterForeground);
  const goBack = () => g.eventCenter.emit(DataBeanEvent.ON_KEY_BACK_PRESSED);
  host.onBack(goBack);
  host.onKey((key) => {
    const { top } = g.ui.window;
    // who sees an empty field begins to type
    const isTyped =
      EditBox.isEditing || top?.componentInTree(EditBox)?.node.isLive || top?.componentInTree(Keypad)?.type(key);
    if (key === BACK_DIGIT && !isTyped) goBack();
  });
  host.onError(noteError);
}

/** Hide and show may be reported twice; only changes count. */
function enterBackground(): void {
  if (g.isBackGround) return;
  g.enterForegroundFlag = false;
  g.isBackGround = true;
  g.enterBackTime = clock.now();
  sounds.rest(true);
  g.eventCenter.emit(LobbyBeanEvent.ENTER_BACKGROUND);
}

function enterForeground(): void {
  if (!g.isBackGround) return;
  g.enterForegroundFlag = true;
  g.isBackGround = false;
  g.enterForeTime = clock.now();
  sounds.rest(false);
  g.eventCenter.emit(LobbyBeanEvent.ENTER_FOREGROUND);
}

function noteError(error: HostError): void {
  const block = errorBlock(error);
  if (g.func.isNativePlatform()) {
    if (g.packageConf.isSupportGetFileModified()) g.logMgr.errWriteFile(block);
    if (g.isTest) g.logMgr.writeInnerLog(block);
  } else g.errList.unshift(block);
  if (g.isTest) g.ui.showDebugLog();
}

function errorBlock({ message, file, line, stack }: HostError): string {
  const lines = [
    '',
    '-'.repeat(24),
    `date: ${formatDate('MM-dd hh:mm:ss', clock.now())}`,
    `file: ${file}`,
    `line: ${line}`,
    `error: ${message}`,
    ...(g.func.isNativePlatform() ? [`stack: ${stack ?? ''}`] : []),
    '-'.repeat(16),
    '',
  ];
  return lines.join('\n');
}
