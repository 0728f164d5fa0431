import { encodeBase64 } from '../../shared/CrytoUtil';
import { jsonParse } from '../../shared/jsonText';
import type { Shelf } from './StoredFiles';

/** What somebody does in the store's window. "die": he pays, and the phone goes out before the game hears of it. */
export type StoreAnswer = 'pay' | 'cancel' | 'fail' | 'silence' | 'die';

/** What a pretended store needs from the place where it is pretended. */
export interface StoreSurroundings {
  /** Opens the store's window. */
  askBuyer(product: string): Promise<StoreAnswer>;
  /** Takes the money. The local operator plays the store's servers; its answer proves the purchase. */
  sell(goodsId: string, uid?: string): Promise<{ receipt: string; signature: string }>;
  /** Tells the operator that an order was paid. */
  reportPaid(callbackUrl: string): Promise<void>;
  restart(): void;
}

type Answers = Record<string, (...args: string[]) => unknown>;
/** `heard` follows once the game has taken it in. */
type CallBack = (name: string, text: string, heard?: () => void) => void;

const UNCONSUMED = 'store:unconsumed';
const UNFINISHED = 'store:unfinished';
const BUY_CALLBACK = 'g.native.onBuyProductCallback';
const CANCELLED = -3;
const FAILED = 2;

/** The store of Android phones. It keeps what was bought until the game consumes it, and sells nothing twice before. */
export function googlePlay(shelf: Shelf, surroundings: StoreSurroundings, callBack: CallBack): Answers {
  const names = new Map<string, string>();
  const tell = (register: string, text: string) => callBack(names.get(register)!, text);
  const kept = (): Record<string, string> => jsonParse<Record<string, string>>(shelf.get(UNCONSUMED) ?? '{}') as never;
  const keep = (records: Record<string, string>) => shelf.set(UNCONSUMED, JSON.stringify(records));
  let isReady = false;

  const buy = async (sku: string, uid: string) => {
    const answer = kept()[sku] ? 'fail' : await surroundings.askBuyer(sku);
    if (answer === 'silence') return;
    if (answer === 'cancel' || answer === 'fail') {
      tell('setPurchaseCallback', answer === 'cancel' ? 'canceled' : 'fail');
      return;
    }
    const { receipt, signature } = await surroundings.sell(sku, uid);
    const record = JSON.stringify({ sku, originalJson: encodeBase64(receipt), signature, payload: `uid=${uid}` });
    keep({ ...kept(), [sku]: record });
    if (answer === 'die') surroundings.restart();
    else tell('setPurchaseCallback', record);
  };

  const registrations = ['Initialize', 'QueryIventory', 'Purchase', 'Deliver', 'Consume'].map((event) => {
    const register = `set${event}Callback`;
    return [register, (name: string) => void names.set(register, name)];
  });
  return {
    ...Object.fromEntries(registrations),
    initIabBean: () => {},
    isSupport: () => true,
    isInitialized: () => isReady,
    initialize: () => {
      isReady = true;
      tell('setInitializeCallback', 'true');
    },
    queryIventory: () => {
      for (const record of Object.values(kept())) tell('setDeliverCallback', record);
      tell('setQueryIventoryCallback', 'success');
    },
    purchase: (_order, _item, sku, uid) => void buy(sku!, uid!).catch(() => tell('setPurchaseCallback', 'fail')),
    consume: (sku) => {
      const { [sku!]: _, ...others } = kept();
      keep(others);
      tell('setConsumeCallback', sku!);
    },
  };
}

/** The store of iPhones. What the game didn't hear of in time is told once it has started again. */
export function appStore(shelf: Shelf, surroundings: StoreSurroundings, callBack: CallBack) {
  const tell = (resultCode: number, info = '', heard?: () => void) =>
    callBack(BUY_CALLBACK, JSON.stringify({ resultCode, info }), heard);

  const buy = async (goodsId: string) => {
    const answer = await surroundings.askBuyer(goodsId);
    if (answer === 'silence') return;
    if (answer === 'cancel' || answer === 'fail') {
      tell(answer === 'cancel' ? CANCELLED : FAILED);
      return;
    }
    const { receipt } = await surroundings.sell(goodsId);
    shelf.set(UNFINISHED, receipt);
    if (answer === 'pay') tell(0, receipt, () => shelf.delete(UNFINISHED));
    else surroundings.restart();
  };

  return {
    answers: { 'buyProduct:': (goodsId) => void buy(goodsId!).catch(() => tell(FAILED)) } as Answers,
    finishOldPurchase(): void {
      const receipt = shelf.get(UNFINISHED);
      shelf.delete(UNFINISHED);
      if (receipt) tell(0, receipt);
    },
  };
}

/** The store of OPPO phones answers to the operator alone. */
export function oppoStore(surroundings: StoreSurroundings): Answers {
  return {
    'OppoSDKBean.purchase': (_transaction, _attach, _amount, product, _description, callbackUrl) =>
      void surroundings.askBuyer(product!).then((answer) => {
        if (answer === 'pay' || answer === 'die') return surroundings.reportPaid(callbackUrl!);
      }),
  };
}
