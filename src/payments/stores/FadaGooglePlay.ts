import { g } from '../../core/context';
import { ApiRequest } from '../../core/http/ApiRequest';
import { fill } from '../../core/lang/fill';
import type { TextKey } from '../../core/lang/textKeys';
import { callNative } from '../../core/native/callNative';
import type { Operation } from '../../core/native/nativeNames';
import { host } from '../../platform/host';
import { decodeBase64 } from '../../shared/CrytoUtil';
import { clock, type TimerId } from '../../shared/clock';
import { jsonParse } from '../../shared/jsonText';
import { FadaChannel } from '../channels';
import type { Product } from '../products';
import { type Seller, whenWanted } from '../seller';
import { Deliveries } from './Deliveries';
import { buyerOf, isBoughtBy, strayPurchases } from './strayPurchases';

/** What the store's layer tells of a purchase, as JSON text. */
interface PurchaseRecord {
  /** The store's id of the product. */
  sku: string;
  /** What the store says of the purchase, in Base64. */
  originalJson: string;
  signature: string;
}

/** Every product that was bought on this phone, by the store's ids. */
const GOODS_FILE = 'google.goodsId.dat';
const PATIENCE = 10_000;
const CALLBACKS = {
  setInitializeCallback: 'onInitializedFromNative',
  setQueryIventoryCallback: 'onQueryIventoryFromNative',
  setPurchaseCallback: 'onPurchaseFromNative',
  setDeliverCallback: 'onDeliverFromNative',
  setConsumeCallback: 'onConsumeFromNative',
} as const satisfies Record<string, keyof FadaGooglePlay>;

/**
 * Buys in the store of Android phones. A purchase passes these stations, each answered by the phone's own layer, which
 * calls the functions named "...FromNative":
 *
 *   buy -> initialize -> queryIventory -> purchase -> delivery to the server -> consume
 *
 * Until it is consumed the store keeps it and reports it with every inventory: what a lost line or a dead phone
 * interrupts goes on from there.
 */
export class FadaGooglePlay {
  private isReady = false;
  private knowsInventory = false;
  /** What the phone's layer was asked and hasn't answered. */
  private asked?: { operation: Operation; patience: TimerId };
  /** Somebody wants to know what the store still has to deliver. */
  private isCheckDue = false;
  /** On its way to the store's own window. The buyer is who began. */
  private pending?: { product: Product; uid: number; seller: Seller; opened: () => void };
  /** The user record of who has been told of somebody else's purchase. */
  private told?: object;
  private readonly deliveries = new Deliveries(
    new ApiRequest({
      path: 'pay_callback/deliverGooglePlay',
      fields: ['receipt', 'signature', 'packageName'],
    }),
  );

  init(): void {
    this.clear();
    for (const [register, answer] of Object.entries(CALLBACKS))
      callNative(register as keyof typeof CALLBACKS, `g.fadaInfo.fadaGooglePlay.${answer}`);
  }

  initIabBean(): void {
    callNative('initIabBean', g.packageConf.getGooglePayKey());
  }

  // ---- buying ----

  /** Until the store has answered, or kept still for long. */
  get isBuying(): boolean {
    return this.pending?.seller.isValid === true || this.asked?.operation === 'purchase';
  }

  buy(product: Product, seller: Seller, opened: () => void): void {
    this.pending = { product, uid: g.user.uid, seller, opened };
    this.isReady = callNative('isInitialized') === 'true';
    this.goOn();
  }

  /** Takes whatever is due one station further. Each answer of the phone's layer comes back here. */
  private goOn(): void {
    const { pending } = this;
    if (this.asked || !(pending || this.isCheckDue)) return;
    if (!this.isReady) this.ask('initialize');
    else if (!isSupported()) this.giveUp('fada.notSupportPay');
    else if (pending && this.knowsInventory && !this.isCheckDue) this.googlePlayBuy(pending);
    else this.googlePlayLoadInventory();
  }

  /** Some questions are never answered: whoever waits is told after a while, and the next tap asks again. */
  private ask(operation: Operation, ...args: string[]): void {
    this.noteAnswer();
    const patience = clock.after(PATIENCE, () => {
      this.asked = undefined;
      if (operation === 'purchase') this.goOn();
      else this.giveUp();
    });
    this.asked = { operation, patience };
    callNative(operation, ...args);
  }

  private noteAnswer(): void {
    clock.clear(this.asked?.patience);
    this.asked = undefined;
  }

  onInitializedFromNative(result: string): void {
    this.noteAnswer();
    this.isReady = result === 'true';
    if (this.isReady) this.goOn();
    else this.giveUp('fada.notSupportPay');
  }

  /** The store has to know the products that are asked for. Without a list from the server, those bought before will do. */
  private googlePlayLoadInventory(mayAsk = true): void {
    const goods = goodsOnSale() || readGoods();
    if (goods) {
      this.isCheckDue = false;
      this.ask('queryIventory', goods);
    } else if (mayAsk) {
      const callbacks = { done: () => this.googlePlayLoadInventory(false), failed: () => this.giveUp() };
      g.fadaInfo.requestFadaInfo(callbacks);
    } else this.giveUp();
  }

  onQueryIventoryFromNative(result: string): void {
    this.noteAnswer();
    this.knowsInventory = result !== 'fail';
    if (this.knowsInventory) this.goOn();
    else this.giveUp();
  }

  private googlePlayBuy({ product, uid, seller, opened }: NonNullable<typeof this.pending>): void {
    const { paymentId, goodsId, channel } = product;
    this.pending = undefined;
    whenWanted(seller, () => {
      keepGoods(goodsId);
      this.ask('purchase', '', paymentId, goodsId, String(uid || ''), channel);
      opened();
    });
  }

  onPurchaseFromNative(result: string): void {
    this.noteAnswer();
    g.analyser.upload();
    if (result === 'fail') g.tell('fada.payFail');
    else if (result === 'canceled') g.tell('fada.payCancel');
    else if (isOwn(result)) {
      g.tell('fada.fadaSuccess');
      this.googlePlayDeliver(result, { showTips: true });
    } else this.keepForOwner(result, { force: true });
    this.goOn();
  }

  /** Ends what was begun before the store has opened its window. */
  private giveUp(reason: TextKey = 'fada.fadaFailError600'): void {
    if (this.pending) g.tell(reason);
    this.pending = undefined;
    this.isCheckDue = false;
  }

  // ---- delivering ----

  /** The store still has a purchase that nobody has consumed. */
  onDeliverFromNative(record: string): void {
    if (isOwn(record)) this.googlePlayDeliver(record, { showTips: false });
    else this.keepForOwner(record);
  }

  private googlePlayDeliver(record: string, { showTips }: { showTips: boolean }): void {
    const { sku, originalJson = '', signature = '' } = jsonParse<PurchaseRecord>(record);
    if (!sku) return;
    this.deliveries.add({
      proof: originalJson,
      uid: g.user.uid,
      fields: { receipt: decodeBase64(originalJson), signature, packageName: g.func.getPackage() },
      showTips,
      answered: () => {
        callNative('consume', sku);
        strayPurchases.forget(record);
        g.analyser.upload();
      },
    });
  }

  onConsumeFromNative(): void {}

  // ---- what was left undone ----

  /** The edition for OPPO phones buys elsewhere. */
  checkGooglePlayNotFinishOrders(): void {
    if (g.packageConf.isLudraOppoApp()) return;
    this.isCheckDue = true;
    this.goOn();
  }

  /** Whether the phone keeps a purchase that the signed-in player made and somebody else was told of. */
  checkCurrentPlayerNotFinishGPOrders(): boolean {
    return strayPurchases.of(g.user.uid).length > 0;
  }

  processNotFinishGPOrders(): void {
    for (const record of strayPurchases.of(g.user.uid)) this.onDeliverFromNative(record);
  }

  private keepForOwner(record: string, { force = false } = {}): void {
    strayPurchases.keep(record);
    const owner = buyerOf(record);
    if (!owner || !g.user.uid || (this.told === g.user && !force)) return;
    this.told = g.user;
    g.ui.showDialog({
      type: g.ui.DialogType.ALERT,
      content: fill(g.lang.getContent('fada.otherUidHaveNotFinishOrders'), { uid: owner }),
      cannotTouchClose: true,
      cannotClose: true,
    });
  }

  // ---- leaving ----

  /** The shop closes: whatever the store hasn't answered by then doesn't keep the next purchase waiting. */
  resetPayCallback(): void {
    this.noteAnswer();
    this.pending = undefined;
    this.knowsInventory = false;
  }

  /** At sign-out. */
  clear(): void {
    this.resetPayCallback();
    this.isReady = false;
  }
}

function isSupported(): boolean {
  return callNative('isSupport') === 'true';
}

function isOwn(record: string): boolean {
  return g.user.uid > 0 && isBoughtBy(g.user.uid, record);
}

function goodsOnSale(): string {
  const { chips = [], gem = [] } = g.fadaInfo.getPaymentDataByChannel(FadaChannel.GOOGLE_PLAY) ?? {};
  return [...chips, ...gem]
    .map(({ goodsId }) => goodsId)
    .filter(Boolean)
    .join(',');
}

function readGoods(): string {
  return host.files?.read(GOODS_FILE) ?? '';
}

function keepGoods(goodsId: string): void {
  const known = readGoods().split(',').filter(Boolean);
  if (goodsId && !known.includes(goodsId)) host.files?.write(GOODS_FILE, [...known, goodsId].join(','));
}
