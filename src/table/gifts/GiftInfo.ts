import { g } from '../../core/context';
import { gameOfScene } from '../../core/games';
import { ApiRequest, type ReplyOf } from '../../core/http/ApiRequest';
import { KeptFile } from '../../core/http/KeptFile';
import { listOf, num, recordOf, type Shaped, str } from '../../core/http/shape';
import { UnansweredWishes } from '../../core/http/UnansweredWishes';
import { StorageKeys } from '../../core/storageKeys';
import { ErrorCode } from '../../protocol/errorCode';
import { createGift, createProp, type Gift, type Prop, parseCatalogue } from './catalogue';

const shelf = { name: str, redDot: num };
const ownGift = recordOf({ giftId: num, days: num });
const ownProp = recordOf({ propId: str, count: num });
const ownProps = recordOf({ prop: listOf(ownProp) });

export type OwnProp = ReturnType<typeof ownProp>;
export interface GiftReceiver {
  /** The own seat; absent outside a table. */
  seatId?: number;
  dstUid?: number[];
  dstSeatId?: number;
}

const giftListReply = { info: listOf(recordOf({ ...shelf, gift: listOf(recordOf({ giftId: num })) })) };
const propListReply = { info: listOf(recordOf({ ...shelf, prop: listOf(recordOf({ propId: str })) })) };
const myGiftsReply = { gift: listOf(ownGift), usedGiftId: num };
const myPropsReply = { info: ownProps };
const giftReply = { giftId: num };

const giftList = new ApiRequest({ path: 'gift_shop/list', reply: giftListReply });
const propList = new ApiRequest({ path: 'prop_shop/list', reply: propListReply });
const myGifts = new ApiRequest({ path: 'gift_shop/myList', reply: myGiftsReply });
const myProps = new ApiRequest({ path: 'prop_shop/myList', reply: myPropsReply });
const useGift = new ApiRequest({ path: 'gift_shop/use', fields: ['giftId'], reply: giftReply });
const buyGift = new ApiRequest({
  path: 'gift_shop/buy',
  fields: ['giftId', 'seatId', 'dstInfo', 'gameType', 'wishId'],
  reply: giftReply,
  codes: { [ErrorCode.ERR_CHIPS_NEEDED]: 'shop.buyFailedForChips' },
});
const buyProp = new ApiRequest({
  path: 'prop_shop/buy',
  fields: ['propId', 'gameType', 'wishId'],
  reply: { prop: ownProps },
  codes: { [ErrorCode.ERR_NOT_ENOUGH]: 'shop.buyFailedForChips' },
});
const speaker = new ApiRequest({
  path: 'prop_shop/useSpeaker',
  fields: ['msg'],
  codes: { [ErrorCode.ERR_NOT_ENOUGH]: offerPropShop },
  otherwise: 'shop.sendSpeakerError',
});

type Done<Reply> = (reply: Reply) => void;
type Reply<Table extends Parameters<typeof recordOf>[0]> = Shaped<Table>;

/** The catalogue of gifts and props, and everything players ask of the shop that sells them. */
export class GiftInfo {
  GIFT: Record<number, Gift> = {};
  PROP: Record<string, Prop> = {};
  private catalogue = this.openCatalogue();
  private readonly unanswered = new UnansweredWishes();

  init(): void {
    this.GIFT = {};
    this.PROP = {};
    this.catalogue = this.openCatalogue();
  }

  /** Makes the catalogue available. */
  getGiftJson(path: string, ready: () => void, failed?: () => void): void {
    this.catalogue.load(path, ready, failed);
  }

  /** Answers with the entry, or with nothing when even a fresh catalogue has none. */
  findGift(giftId: number, found: (gift: Gift | undefined) => void): void {
    this.find(() => this.GIFT[giftId], found);
  }

  findProp(propId: string, found: (prop: Prop | undefined) => void): void {
    this.find(() => this.PROP[propId], found);
  }

  getGiftShopListData(done: Done<Reply<typeof giftListReply>>, failed?: () => void): void {
    giftList.send({}, { done, failed: () => failed?.() });
  }

  getPropListData(done: Done<Reply<typeof propListReply>>, failed?: () => void): void {
    propList.send({}, { done, failed: () => failed?.() });
  }

  getGiftShopMyListData(done: Done<Reply<typeof myGiftsReply>>, failed?: () => void): void {
    myGifts.send({}, { done: this.withTruth(done), failed: () => failed?.() });
  }

  getPropMyListData(done: Done<Reply<typeof myPropsReply>>, failed?: () => void): void {
    myProps.send({}, { done: this.withTruth(done), failed: () => failed?.() });
  }

  getGiftShopUseData({ giftId }: { giftId: number }, done: Done<Reply<typeof giftReply>>, failed?: () => void): void {
    useGift.send({ giftId }, { done, failed: () => failed?.() });
  }

  /** For oneself, or for the players named. */
  getGiftShopBuyData(
    { giftId, seatId, dstUid = [], dstSeatId }: { giftId: number } & GiftReceiver,
    done: Done<Reply<typeof giftReply>>,
    failed?: () => void,
  ): void {
    const dstInfo = dstUid.length ? JSON.stringify(dstUid.map((uid) => ({ seatId: dstSeatId, uid }))) : '';
    const gameType = gameOfScene(g.curScene)?.serverKey;
    const { wishId, ...callbacks } = this.unanswered.ask(`gift ${giftId} for ${dstUid.join()}`, {
      done: (reply: ReplyOf<typeof buyGift>) => {
        done(reply);
        if (dstInfo) g.ui.showTopTip(g.lang.getContent('shop.sendGiftSucc'));
      },
      failed: (reply) => purchaseFailed(reply, failed),
    });
    buyGift.send({ giftId, seatId, dstInfo, gameType, wishId }, callbacks);
  }

  getPropBuyData({ propId }: { propId: string }, done: (owned: OwnProp[]) => void, failed?: () => void): void {
    const gameType = gameOfScene(g.curScene)?.serverKey ?? 'zq';
    const { wishId, ...callbacks } = this.unanswered.ask(`prop ${propId}`, {
      done: ({ prop }: ReplyOf<typeof buyProp>) => done(prop.prop),
      failed: (reply) => purchaseFailed(reply, failed),
    });
    buyProp.send({ propId, gameType, wishId }, callbacks);
  }

  /** A line for everybody in the game. */
  useSpeaker(msg: string, done: () => void, failed?: () => void): void {
    speaker.send({ msg }, { done, failed: () => failed?.() });
  }

  cancelGetGiftShopListDataRequest(): void {
    giftList.cancel();
  }

  cancelPropListDataRequest(): void {
    propList.cancel();
  }

  cancelGetGiftShopBuyDataRequest(): void {
    buyGift.cancel();
  }

  cancelGetPropBuyDataRequest(): void {
    buyProp.cancel();
  }

  cancelGetGiftShopMyListDataRequest(): void {
    myGifts.cancel();
  }

  /** Who sees what he owns knows which purchases went through; from there on each wish is a new one. */
  private withTruth<Reply>(show: Done<Reply>): Done<Reply> {
    return (reply) => {
      this.unanswered.clear();
      show(reply);
    };
  }

  private find<Entry>(look: () => Entry | undefined, found: (entry: Entry | undefined) => void): void {
    const entry = look();
    if (entry) found(entry);
    else
      this.getGiftJson(
        g.user.giftFile,
        () => found(look()),
        () => found(undefined),
      );
  }

  private openCatalogue(): KeptFile {
    const keys = { path: StorageKeys.giftFilePath, text: StorageKeys.giftJson };
    return new KeptFile(keys, (text) => this.fill(text));
  }

  /** A text that holds no catalogue changes nothing. */
  private fill(text: string | null): boolean {
    const file = parseCatalogue(text);
    if (!file) return false;
    for (const gift of file.gift.map(createGift)) this.GIFT[gift.giftId] = gift;
    for (const prop of file.prop.map(createProp)) this.PROP[prop.propId] = prop;
    return true;
  }
}

/** Refusals have said why already. */
function purchaseFailed(reply: object | undefined, failed?: () => void): void {
  if (!reply) g.ui.showTopTip(g.lang.getContent('shop.buyGiftFailTip'));
  failed?.();
}

function offerPropShop(): void {
  g.ui.showDialog({
    type: g.ui.DialogType.NORMAL,
    content: g.lang.getContent('shop.noSpeaker'),
    target: g,
    callback: (result) => {
      if (result !== g.ui.DialogConst.CONFIRM_BUTTON_CLICK) return;
      g.ui.showWindow('GiftShopView', { type: 'prop' });
    },
  });
}

declare module '../../core/context' {
  interface Context {
    giftInfo: GiftInfo;
  }
}
