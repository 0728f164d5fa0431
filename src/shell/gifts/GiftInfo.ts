import { g } from '../../core/context';
import { StorageKeys } from '../../core/files/storageKeys';
import { gameOfScene } from '../../core/games';
import { ApiRequest } from '../../core/http/ApiRequest';
import { KeptFile } from '../../core/http/KeptFile';
import { listOf, num, recordOf, str } from '../../core/http/shape';
import type { Holdings } from '../../core/user/holdings';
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

const giftReply = { giftId: num };

export const giftList = new ApiRequest({
  path: 'gift_shop/list',
  reply: { info: listOf(recordOf({ ...shelf, gift: listOf(recordOf({ giftId: num })) })) },
});
export const propList = new ApiRequest({
  path: 'prop_shop/list',
  reply: { info: listOf(recordOf({ ...shelf, prop: listOf(recordOf({ propId: str })) })) },
});
export const useGift = new ApiRequest({ path: 'gift_shop/use', fields: ['giftId'], isWish: true, reply: giftReply });
const buyGift = new ApiRequest({
  path: 'gift_shop/buy',
  fields: ['giftId', 'seatId', 'dstInfo', 'gameType'],
  isWish: true,
  reply: giftReply,
  codes: {
    [ErrorCode.ERR_CHIPS_NEEDED]: 'shop.buyFailedForChips',
    // the receiver has gone meanwhile
    [ErrorCode.ERR_NOT_FOUND]: 'table.notPlayerSeat',
    // or the giver has lost his seat
    [ErrorCode.ERR_NOT_SIT]: 'room.notSitSendGift',
  },
  otherwise: 'shop.buyGiftFailTip',
});
const buyProp = new ApiRequest({
  path: 'prop_shop/buy',
  fields: ['propId', 'gameType'],
  isWish: true,
  reply: { prop: ownProps },
  owned: ({ prop }) => countsOf(prop.prop),
  codes: { [ErrorCode.ERR_NOT_ENOUGH]: 'shop.buyFailedForChips' },
  otherwise: 'shop.buyGiftFailTip',
});
export const myGifts = new ApiRequest({ path: 'gift_shop/myList', reply: { gift: listOf(ownGift), usedGiftId: num } });
export const myProps = new ApiRequest({
  path: 'prop_shop/myList',
  reply: { info: ownProps },
  owned: ({ info }) => countsOf(info.prop),
});
/** Says a line to everybody in the game; that takes a loudspeaker. */
export const useSpeaker = new ApiRequest(
  {
    path: 'prop_shop/useSpeaker',
    fields: ['msg'],
    isWish: true,
    owned: () => ({ speaker: Math.max(0, g.user.speaker - 1) }),
    codes: { [ErrorCode.ERR_NOT_ENOUGH]: offerPropShop },
    otherwise: 'shop.sendSpeakerError',
  },
  () => g.tell('shop.trumpetSendSucc'),
);

/** The catalogue of gifts and props, and everything players ask of the shop that sells them. */
export class GiftInfo {
  GIFT: Record<number, Gift> = {};
  PROP: Record<string, Prop> = {};
  private catalogue = this.openCatalogue();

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

  /** For oneself, or for the players named. */
  getGiftShopBuyData(
    { giftId, seatId, dstUid = [], dstSeatId }: { giftId: number } & GiftReceiver,
    done: (reply: { giftId: number }) => void,
    failed?: () => void,
  ): void {
    const dstInfo = dstUid.length ? JSON.stringify(dstUid.map((uid) => ({ seatId: dstSeatId, uid }))) : '';
    const gameType = gameOfScene(g.curScene)?.serverKey;
    buyGift.send(
      { giftId, seatId, dstInfo, gameType },
      {
        done: (reply) => {
          done(reply);
          if (dstInfo) g.tell('shop.sendGiftSucc');
        },
        failed: () => failed?.(),
      },
    );
  }

  getPropBuyData({ propId }: { propId: string }, done: (owned: OwnProp[]) => void, failed?: () => void): void {
    const gameType = gameOfScene(g.curScene)?.serverKey ?? 'zq';
    buyProp.send({ propId, gameType }, { done: ({ prop }) => done(prop.prop), failed: () => failed?.() });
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

/** How many magic emoji and loudspeakers the player has. */
function countsOf(owned: readonly OwnProp[]): Holdings {
  const counts = owned.map(({ propId, count }) => [propId, count]);
  return Object.fromEntries(counts.filter(([propId]) => propId === 'magic' || propId === 'speaker'));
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
