import { ChristmasInfo } from '../activities/ChristmasInfo';
import { CustomActPlayDrawInfo } from '../activities/CustomActPlayDrawInfo';
import { ActCenterInfo } from '../activities/center/ActCenterInfo';
import { HajraInfo } from '../activities/HajraInfo';
import { LesserBairamInfo } from '../activities/LesserBairamInfo';
import { LotteryInfo } from '../activities/LotteryInfo';
import { RouletteInfo } from '../activities/roulette/RouletteInfo';
import { SlotInfo } from '../activities/SlotInfo';
import { SignInInfo } from '../activities/signIn/SignInInfo';
import { TaskInfo } from '../activities/tasks/TaskInfo';
import { type Context, g } from '../core/context';
import { DataBean } from '../core/DataBean';
import { Functions } from '../core/Functions';
import { LogManager } from '../core/files/LogManager';
import { LoaderManager } from '../core/LoaderManager';
import { LoginInfo } from '../core/login/LoginInfo';
import { ShareInfo } from '../core/ShareInfo';
import { VideoAdRewardInfo } from '../core/VideoAdRewardInfo';
import { GuideInfo } from '../games/vindle/GuideInfo';
import { VindleNewGuideControl } from '../games/vindle/guide/VindleNewGuideControl';
import { HundredInfo } from '../hundred/HundredInfo';
import { AutoPopupController } from '../lobby/AutoPopupController';
import { TableListInfo } from '../lobby/TableListInfo';
import { ExchangeShopInfo } from '../payments/ExchangeShopInfo';
import { FadaInfo } from '../payments/FadaInfo';
import { FadaLotteryInfo } from '../payments/FadaLotteryInfo';
import { FadaOppoPlay } from '../payments/FadaOppoPlay';
import { FirstFadaInfo } from '../payments/FirstFadaInfo';
import { FlashFadaInfo } from '../payments/FlashFadaInfo';
import { FlashSaleInfo } from '../payments/FlashSaleInfo';
import { LuckyFadaInfo } from '../payments/LuckyFadaInfo';
import { QuickFadaInfo } from '../payments/QuickFadaInfo';
import { RebateInfo } from '../payments/RebateInfo';
import { LevelInfo } from '../shell/prizes/LevelInfo';
import { CofferInfo } from '../social/CofferInfo';
import { FriendInfo } from '../social/FriendInfo';
import { FeedbackInfo } from '../social/feedback/FeedbackInfo';
import { InvitationInfo } from '../social/InvitationInfo';
import { MailInfo } from '../social/MailInfo';
import { RankInfo } from '../social/RankInfo';
import { SettingInfo } from '../social/settings/SettingInfo';
import { GiftInfo } from '../table/gifts/GiftInfo';
import { HelpInfo } from '../table/help/HelpInfo';
import { EmojiInfo } from '../table/talk/EmojiInfo';
import { MagicInfo } from '../table/talk/MagicInfo';

type Service = object & { init?(): void };
type Creator = () => Service;

/** The services that keep the app's data, in the order in which they come to life: each may use those before it. */
const services = {
  loader: () => new LoaderManager(),
  func: () => new Functions(),
  logMgr: () => new LogManager(),
  autoPopupControl: () => new AutoPopupController(),
  dataBean: () => new DataBean(),
  loginInfo: () => new LoginInfo(),
  actCenterInfo: () => new ActCenterInfo(),
  levelInfo: () => new LevelInfo(),
  settingInfo: () => new SettingInfo(),
  feedbackInfo: () => new FeedbackInfo(),
  friendInfo: () => new FriendInfo(),
  magicInfo: () => new MagicInfo(),
  emojiInfo: () => new EmojiInfo(),
  signInInfo: () => new SignInInfo(),
  tableListInfo: () => new TableListInfo(),
  lotteryInfo: () => new LotteryInfo(),
  mailInfo: () => new MailInfo(),
  videoAdRewardInfo: () => new VideoAdRewardInfo(),
  cofferInfo: () => new CofferInfo(),
  rankInfo: () => new RankInfo(),
  rouletteInfo: () => new RouletteInfo(),
  fadaInfo: () => new FadaInfo(),
  giftInfo: () => new GiftInfo(),
  taskInfo: () => new TaskInfo(),
  invitationInfo: () => new InvitationInfo(),
  slotInfo: () => new SlotInfo(),
  customActPlayDrawInfo: () => new CustomActPlayDrawInfo(),
  hajraInfo: () => new HajraInfo(),
  quickFadaInfo: () => new QuickFadaInfo(),
  exchangeShopInfo: () => new ExchangeShopInfo(),
  luckyFadaInfo: () => new LuckyFadaInfo(),
  christmasInfo: () => new ChristmasInfo(),
  shareInfo: () => new ShareInfo(),
  helpInfo: () => new HelpInfo(),
  firstFadaInfo: () => new FirstFadaInfo(),
  hundredInfo: () => new HundredInfo(),
  flashSaleInfo: () => new FlashSaleInfo(),
  guideInfo: () => new GuideInfo(),
  vindleGuide: () => new VindleNewGuideControl(),
  flashFadaInfo: () => new FlashFadaInfo(),
  fadaLotteryInfo: () => new FadaLotteryInfo(),
  fadaOppoPlayInfo: () => new FadaOppoPlay(),
  lesserBairamInfo: () => new LesserBairamInfo(),
  rebateInfo: () => new RebateInfo(),
} satisfies { [Member in keyof Context]?: () => Context[Member] };

export function createServices(): void {
  for (const [member, create] of Object.entries(services as Record<string, Creator>)) {
    const service = create();
    Object.assign(g, { [member]: service });
    service.init?.();
  }
}
