import { host } from '../../platform/host';
import { clock, type TimerId } from '../../shared/clock';
import { jsonParse } from '../../shared/jsonText';
import { g } from '../context';
import { DataBeanEvent, type PurchaseAnswer } from '../events';
import { callNative } from './callNative';
import { forgetGuestKey, isKey, sealDeviceText } from './guestKey';
import { PhoneBridge } from './PhoneBridge';

const OLD_DEVICE_ID = 'OPEN_UDID_WITH_KEY_CHAIN';
const GUEST_KEY = 'GUEST_KEY';
const KEY_CHAIN_SERVICE = 'com.varnow';
const FAILED = -1;
/** The player may be typing his password, or waiting for his parents' word. */
const PATIENCE = 3 * 60_000;

/** The bridge to an iPhone. */
export class NativeIphone extends PhoneBridge {
  private patience?: TimerId;

  override getMacFromSDBegin(): void {
    this.answerDeviceKey(fromKeyChain(GUEST_KEY), oldKey);
  }

  override restartApplication(): void {
    host.restart();
  }

  /** For as long as an iPhone does. */
  override vibrate(): void {
    callNative('vibrate');
  }

  override gotoMarket(): void {
    host.openUrl(g.packageConf.getStoreUrl());
  }

  override copyText(text: string, done?: (isCopied: boolean) => void): void {
    host.copyText(text, done);
  }

  /** One purchase at a time. A store that keeps still for long is asked anew. */
  override buyProduct(goodsId: string): void {
    if (g.isBuyingProduct) return;
    g.isBuyingProduct = true;
    clock.clear(this.patience);
    this.patience = clock.after(PATIENCE, () => {
      g.isBuyingProduct = false;
    });
    callNative('buyProduct', goodsId);
  }

  /** Without a receipt nothing was bought. */
  onBuyProductCallback(answer?: string): void {
    g.isBuyingProduct = false;
    const reply = jsonParse<PurchaseAnswer>(answer || '{}') ?? {};
    const { resultCode = FAILED, info } = reply;
    if (Number(resultCode) === 0 && info) g.eventCenter.emit(DataBeanEvent.ON_IOS_BUY_SUCESS, info);
    else g.eventCenter.emit(DataBeanEvent.ON_IOS_BUY_FAIL, reply);
  }

  /** The display fits itself to its place. */
  notiOrientationChange(): void {}

  protected override forgetGuest(): void {
    forgetGuestKey();
    for (const entry of [GUEST_KEY, OLD_DEVICE_ID]) toKeyChain(entry, '');
  }

  protected override keepForGood(key: string): void {
    toKeyChain(GUEST_KEY, key);
  }
}

/** Older versions of the app made the key from an id in the key chain; who has one stays the same guest. */
function oldKey(): string {
  const id = fromKeyChain(OLD_DEVICE_ID);
  return id && sealDeviceText(id);
}

function fromKeyChain(entry: string): string {
  const text = callNative('getFromKeyChain', entry, KEY_CHAIN_SERVICE);
  return isKey(text) ? text : '';
}

function toKeyChain(entry: string, text: string): void {
  callNative('saveToKeyChain', entry, text, KEY_CHAIN_SERVICE);
}
