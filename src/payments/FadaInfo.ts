import { g } from '../core/context';
import { DataBeanEvent, LobbyBeanEvent, type PurchaseAnswer } from '../core/events';
import { StorageKeys } from '../core/files/storageKeys';
import { ApiRequest, type RequestCallbacks } from '../core/http/ApiRequest';
import { KeptFile } from '../core/http/KeptFile';
import { listOf, num, str } from '../core/http/shape';
import { FadaChannel, isLocal, isStore, storeChannel } from './channels';
import { isOrdering, orderLocally } from './localOrders';
import { type Channel, type Product, parseProducts, readChannel, readProduct } from './products';
import type { Seller } from './seller';
import { AppStoreReceipts } from './stores/AppStoreReceipts';
import { FadaGooglePlay } from './stores/FadaGooglePlay';

const waysToPay = new ApiRequest({
  path: 'pay_order/info',
  fields: ['os', 'paymentMode', 'packageName'],
  reply: {
    ple: num,
    enableLocalPay: num,
    pay: listOf(readChannel),
    /** Products that take part in the lucky draw. */
    luckyOnePayment: listOf(str),
  },
});

const APP_STORE_CANCELLED = -3;

/** Top-ups: what there is to buy, and the road that each way to pay takes. Chips only ever come from the server. */
export class FadaInfo {
  /** On Android phones. */
  fadaGooglePlay?: FadaGooglePlay;
  /** Every product that was ever named, by its id. */
  readonly fadas = new Map<string, Product>();
  private readonly receipts = new AppStoreReceipts();
  private readonly catalogue = new KeptFile(
    { path: StorageKeys.fadaFilePath, text: StorageKeys.fadaDataJson },
    (text) => this.preprocess(parseProducts(text)),
  );
  private channels: Channel[] = [];

  init(): void {
    if (g.func.isDeviceAndroid()) this.fadaGooglePlay = new FadaGooglePlay();
    this.fadaGooglePlay?.init();
    this.fadas.clear();
    g.eventCenter.on(LobbyBeanEvent.EVT_LOGIN_SUCCESS, this.onLoginSuccess, this);
    g.eventCenter.on(LobbyBeanEvent.EVT_LOGOUT_CLEAR, this.clear, this);
    g.eventCenter.on(DataBeanEvent.EVT_NEWS_MISSED, this.checkUnDelivered, this);
    g.eventCenter.on(DataBeanEvent.ON_IOS_BUY_SUCESS, this.onIOSBuySucess, this);
    g.eventCenter.on(DataBeanEvent.ON_IOS_BUY_FAIL, this.onIOSBuyFail, this);
  }

  // ---- what there is to buy ----

  loadStaticFadaData(ready: () => void, failed?: () => void): void {
    this.catalogue.load(g.user.paymentJson, ready, failed);
  }

  getFadaInfoById(paymentId: string): Product | undefined {
    return this.fadas.get(paymentId);
  }

  getAvailableChannel(): readonly Channel[] {
    return this.channels;
  }

  getPaymentDataByChannel(id: string): Channel | undefined {
    return this.channels.find(({ channel }) => channel === id);
  }

  /** The ways to pay that are open to this player. */
  requestFadaInfo({
    done,
    failed,
  }: RequestCallbacks<{ channels: readonly Channel[]; lucky: readonly string[] }>): void {
    const fields = { os: g.func.getDeviceOS(), paymentMode: g.user.paymentMode, packageName: g.func.getPackage() };
    waysToPay.send(fields, {
      done: ({ pay, ple, enableLocalPay, luckyOnePayment }) => {
        this.merge(pay);
        this.channels = this.openChannels(pay, enableLocalPay, ple);
        // many write a list that begins with nothing for none
        done?.({ channels: this.channels, lucky: luckyOnePayment[0] ? luckyOnePayment : [] });
      },
      failed,
    });
  }

  // ---- buying ----

  /** From the tap on a price until the money is taken elsewhere: on a page, with a code or in the store's own window. */
  get isBuying(): boolean {
    const isInStore = this.fadaGooglePlay?.isBuying || g.fadaOppoPlayInfo.isBuying || g.isBuyingProduct;
    return isInStore || isOrdering();
  }

  /**
   * Begins a purchase. While one is on its way further taps mean the same, whatever window they fall on. `opened` hears
   * when the page, the code or the store's window comes.
   */
  buy(product: Product, seller: Seller, opened: () => void = () => {}): void {
    if (this.isBuying) return;
    if (!isLocal(product) && !(g.func.isNativePlatform() && product.channel === storeChannel())) {
      g.tell('fada.notSupportPay');
      return;
    }
    if (isStore(product)) g.analyser.upload();
    if (product.channel === FadaChannel.GOOGLE_PLAY) this.fadaGooglePlay?.buy(product, seller, opened);
    else if (product.channel === FadaChannel.APP_STORE) this.buyInAppStore(product, opened);
    else if (product.channel === FadaChannel.OPPO_PAY) g.fadaOppoPlayInfo.buy(product, seller, opened);
    else orderLocally(product, seller, opened);
  }

  /** The shop closes: what a store hasn't answered by then doesn't keep the next purchase waiting. */
  resetPayCallback(): void {
    this.fadaGooglePlay?.resetPayCallback();
    g.isBuyingProduct = false;
  }

  // ---- the player comes and goes ----

  private onLoginSuccess(): void {
    this.paySetting();
    this.checkAppStoreUnDeliver();
  }

  paySetting(): void {
    if (g.func.isDeviceAndroid() && !g.packageConf.isLudraOppoApp()) this.fadaGooglePlay?.initIabBean();
  }

  /** What was paid in a phone's store and not delivered is handed in whenever there may be a line again. */
  checkUnDelivered(): void {
    this.checkAppStoreUnDeliver();
    this.fadaGooglePlay?.checkGooglePlayNotFinishOrders();
  }

  private checkAppStoreUnDeliver(): void {
    this.receipts.deliver();
  }

  /** At sign-out. */
  clear(): void {
    this.fadaGooglePlay?.clear();
  }

  private buyInAppStore({ goodsId }: Product, opened: () => void): void {
    this.receipts.beginPurchase();
    g.native.buyProduct(goodsId);
    opened();
  }

  private preprocess(products: readonly Product[] | undefined): boolean {
    for (const product of products ?? []) this.fadas.set(product.paymentId, product);
    return products !== undefined;
  }

  /** What a channel says of a product counts more than the catalogue. */
  private merge(channels: readonly Channel[]): void {
    for (const entry of channels.flatMap(({ chips }) => chips)) {
      const known = this.fadas.get(entry.paymentId);
      if (known) this.fadas.set(entry.paymentId, readProduct({ ...known, ...entry }));
    }
  }

  /** On phones the stores want to be the only way to pay, unless the operator says otherwise. */
  private openChannels(channels: Channel[], enableLocalPay: number, ple: number): Channel[] {
    if (!g.func.isNativePlatform()) {
      g.user.enableLocalPay ||= enableLocalPay;
      return channels;
    }
    g.user.enableLocalPay = ple && !g.isReviewEnv ? enableLocalPay : 0;
    return g.user.enableLocalPay ? channels : channels.filter(isStore);
  }

  private onIOSBuySucess(receipt: string): void {
    g.tell('fada.fadaSuccess');
    this.receipts.add(receipt);
    g.analyser.upload();
  }

  private onIOSBuyFail({ resultCode }: Partial<PurchaseAnswer>): void {
    g.analyser.upload();
    const isCancelled = Number(resultCode) === APP_STORE_CANCELLED;
    g.tell(isCancelled ? 'fada.payCancel' : 'fada.payFail');
  }
}

declare module '../core/context' {
  interface Context {
    fadaInfo: FadaInfo;
  }
}
