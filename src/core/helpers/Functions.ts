import { cutToWidth, type Label, measureText } from '../../engine';
import { host } from '../../platform/host';
import { ErrorCode } from '../../protocol/errorCode';
import { formatAmount, formatBigInt, formatThousands, toPercent } from '../../shared/amounts';
import { clock } from '../../shared/clock';
import { jsonParse } from '../../shared/jsonText';
import { randomInt, shuffled } from '../../shared/random';
import { urlDecode, urlEncode } from '../../shared/urlText';
import { g } from '../context';
import { getDominoBValue, getDominoTValue, getPokerSuit, getPokerValue } from './cardByte';
import { compareVersion } from './compareVersion';
import { formatDate } from './formatDate';
import { hasEmojiCharacter } from './hasEmojiCharacter';
import { isInArray, uniqueObjArray } from './lists';
import { nodeShoot } from './nodeShoot';
import { realUrl } from './realUrl';

declare module '../context' {
  interface Context {
    func: Functions;
  }
}

/**
 * The helpers that every feature shares: one place to find them, each a function of its own behind it. Some have no
 * caller here: the game's other ends know them by the same names.
 */
export class Functions {
  readonly formatBigInt = formatBigInt;
  readonly formatThousands = formatThousands;
  readonly formatAmount = formatAmount;
  readonly toPercent = toPercent;
  readonly formatDate = formatDate;
  readonly compareVersion = compareVersion;
  readonly urlEncode = urlEncode;
  readonly urlDecode = urlDecode;
  readonly hasEmojiCharacter = hasEmojiCharacter;
  readonly isInArray = isInArray;
  readonly uniqueObjArray = uniqueObjArray;
  readonly nodeShoot = nodeShoot;
  readonly getPokerValue = getPokerValue;
  readonly getPokerSuit = getPokerSuit;
  readonly getDominoTValue = getDominoTValue;
  readonly getDominoBValue = getDominoBValue;

  private packageName = '';

  /** Asks the device once; until then no edition is known. */
  setPackageName(): void {
    this.packageName = g.native.getAppPackageName();
  }

  getPackage(): string {
    return this.packageName;
  }

  /** The system's name as the servers know it. */
  getDeviceOS(): string {
    if (this.isNativePlatform()) return host.system;
    return g.isTest ? 'android' : 'message';
  }

  /** The Android app; a browser on an Android phone is none. */
  isDeviceAndroid(): boolean {
    return host.system === 'android';
  }

  isDeviceIOS(): boolean {
    return host.system === 'ios';
  }

  isNativePlatform(): boolean {
    return host.system !== 'web';
  }

  isInstantPlatform(): boolean {
    return host.instantGames !== undefined;
  }

  openURL(url: string): void {
    host.openUrl(url);
  }

  /** A phone app asks its own settings; in a browser the player's setting decides. */
  vibrate(ms: number): void {
    if (this.isNativePlatform()) g.native.vibrate(ms);
    else if (g.user.settingInfo?.vibrate) host.vibrate(ms);
  }

  restartApp(): void {
    if (g.packageConf.isSupportRestartApp()) g.native.restartApplication();
    else host.restart();
  }

  getRandomNum(min: number, max: number): number {
    return randomInt(min, max);
  }

  getTime(): number {
    return clock.now();
  }

  jsonParse<T = Record<string, unknown>>(value: unknown): Partial<T> {
    return jsonParse<T>(value, (text) => g.warn('not JSON:', text));
  }

  cloneObj<T>(value: T): T {
    return JSON.parse(JSON.stringify(value)) as T;
  }

  /** Puts the list itself in random order. */
  shuffleArray<T>(list: T[]): T[] {
    return Object.assign(list, shuffled(list));
  }

  /** Measured in the bold text face, in which names stand nearly everywhere. */
  cutLabel(text: string, fontSize: number, maxWidth: number, font?: string): string {
    const look = { font, size: fontSize, weight: '800' } as const;
    return cutToWidth(text, maxWidth, (shown) => measureText(shown, look).width);
  }

  limitLabelWidth(label: Label, text: string, maxWidth: number, fontSize: number, font?: string): void {
    label.text = text;
    if (label.node.width > maxWidth) label.text = this.cutLabel(text, fontSize, maxWidth, font);
  }

  /** The full address of a file that a server named by its path on the content server. */
  getRealUrl(path = ''): string {
    return realUrl(path, g.user.cdn);
  }

  /** Sends a note to the operator; failing does no harm. */
  uploadLog(log: { fileName?: string; content: string; key?: string }, onDone?: () => void): void {
    const fields = {
      fileName: log.fileName || 'client',
      content: `${formatDate('MM-dd hh:mm:ss', clock.now())}   ${log.content}`,
      key: log.key ?? '',
    };
    g.http.post('client/logMsg', fields, (reply) => {
      if (Number(this.jsonParse<{ ret: number }>(reply).ret) === ErrorCode.SUCC) onDone?.();
    });
  }
}
