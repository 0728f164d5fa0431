import { g } from '../../core/context';
import { isFlashFadaOn } from '../../payments/offers/offerRequests';

/** An icon of the top bar: what it is called, how it moves, when it is there and what it opens. */
export interface TopIcon {
  node: string;
  /** The node of its animation. */
  anim: string;
  label: string;
  /** Room it takes in a row. */
  width: number;
  skeleton: string;
  /** What it plays while it is shown. */
  clip?: string;
  isShown(): boolean;
  open?(): void;
}

const isOn = (name: string): boolean => g.user.funcSta[name] === 1;
/** The edition of one phone store sells nothing that the store doesn't sell. */
const isFreeToSell = (): boolean => !g.packageConf.isLudraOppoApp();

/** In the order in which they are laid out. */
export const topIcons: readonly TopIcon[] = [
  {
    node: 'invite_node',
    anim: 'invite_anim',
    label: 'Undang',
    width: 90,
    skeleton: 'spine/InviteFriendBtn/LineInviteIcon',
    // the invitation goes through another app of the phone
    isShown: () => g.func.isNativePlatform() && !g.user.isInReview,
    open: () => g.shareInfo.lineShare(),
  },
  {
    node: 'timed_box_node',
    anim: 'timed_anim',
    label: 'Bonus',
    width: 90,
    skeleton: 'spine/TimedBox/TimedBox',
    isShown: () => true,
  },
  {
    node: 'lobby_actcenter_node',
    anim: 'actcenter_anim',
    label: 'Kegiatan',
    width: 100,
    skeleton: 'spine/ActCenterBtn/ActCenterIcon',
    clip: 'play2',
    isShown: () => true,
  },
  {
    node: 'firsr_fada_node',
    anim: 'first_fada_anim',
    label: 'Paket',
    width: 100,
    skeleton: 'spine/FirstRechargePack/FirstRechargePack',
    clip: 'play2',
    isShown: () => !g.isReviewEnv && isFreeToSell() && Boolean(g.user.first_pay_gift),
    open: () => g.ui.showWindow('FirstFadaView'),
  },
  {
    node: 'hajra_node',
    anim: 'hajra_anim',
    label: 'Berkah',
    width: 100,
    skeleton: 'spine/HajraIcon/HajraIcon',
    clip: 'play2',
    isShown: () => isOn('newYearPray'),
    open: () => g.ui.showWindow('HajraView'),
  },
  {
    node: 'exchange_shop_node',
    anim: 'exchange_anim',
    label: 'Tukar',
    width: 100,
    skeleton: 'spine/ExchangeShopIcon/ExchangeShopIcon',
    clip: 'play',
    isShown: () => Boolean(g.user.funcSta['exchange']),
    open: () => g.ui.showWindow('ExchangeShopView'),
  },
  {
    node: 'lucky_fada_node',
    anim: 'lucky_fada_anim',
    label: 'Undian',
    width: 100,
    skeleton: 'spine/LuckyFada/LuckyFada',
    clip: 'play2',
    isShown: () => isOn('luckyOneSwitch') && isFreeToSell(),
    open: () => g.ui.showWindow('LuckyFada'),
  },
  {
    node: 'recharge_rebate',
    anim: 'recharge_rebate_anim',
    label: '3 Hari',
    width: 100,
    skeleton: 'spine/RebateIcon/RebateIcon',
    clip: 'play2',
    isShown: () => isOn('rebatePaySet') && isFreeToSell(),
  },
  {
    node: 'flash_sale_node',
    anim: 'flash_sale_anim',
    label: 'Promo',
    width: 100,
    skeleton: 'spine/FlashSaleAnim/FlashSaleAnim',
    clip: 'play',
    isShown: () => Boolean(g.user.funcSta['flashSaleSwitch']) && isFreeToSell(),
    open: () => g.ui.showWindow('FlashSaleView'),
  },
  {
    node: 'fada_lottery_node',
    anim: 'fada_lottery_anim',
    label: 'Putar',
    width: 100,
    skeleton: 'spine/fadalotteryIcon/fadalotteryIcon',
    clip: 'play1',
    isShown: () => isOn('rechargLott') && isFreeToSell(),
    open: () => g.ui.showWindow('FadaLottery'),
  },
  {
    node: 'lesser_bairam_node',
    anim: 'lesser_bairam_anim',
    label: 'Lebaran',
    width: 100,
    skeleton: 'spine/LesserBairamIcon/LesserBairamIcon',
    clip: 'play',
    isShown: () => isOn('lasserBairamSwitch'),
    open: () => g.ui.showWindow('LesserBairamView'),
  },
  {
    node: 'christmas_node',
    anim: 'christmas_anim',
    label: 'Salju',
    width: 100,
    skeleton: 'spine/SnowballIcon/SnowballIcon',
    clip: 'play',
    isShown: () => isOn('snowball') && g.packageConf.isSupportB2(),
    open: () => g.ui.showWindow('ChristmasPreView'),
  },
  {
    node: 'FlashFadaIcon',
    anim: 'flash_fada_node',
    label: 'Terbatas',
    width: 100,
    skeleton: 'spine/FlashFada/FlashFada',
    clip: 'play',
    isShown: isFlashFadaOn,
    open: () => g.ui.showWindow('FlashFadaView'),
  },
];
