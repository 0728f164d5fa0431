import { ActCenterInfo } from '../activities/center/ActCenterInfo';
import { RouletteInfo } from '../activities/roulette/RouletteInfo';
import { ChristmasInfo } from '../activities/snowFair/ChristmasInfo';
import { TaskInfo } from '../activities/tasks/TaskInfo';
import { LotteryInfo } from '../activities/timedAward/LotteryInfo';
import { type Context, g } from '../core/context';
import { LoaderManager } from '../core/files/LoaderManager';
import { LogManager } from '../core/files/LogManager';
import { Functions } from '../core/helpers/Functions';
import { VindleNewGuideControl } from '../games/vindle/guide/VindleNewGuideControl';
import { HundredInfo } from '../hundred/HundredInfo';
import { AutoPopupController } from '../lobby/AutoPopupController';
import { GuideInfo } from '../lobby/GuideInfo';
import { TableListInfo } from '../lobby/rooms/TableListInfo';
import { FadaInfo } from '../payments/FadaInfo';
import { FadaOppoPlay } from '../payments/stores/FadaOppoPlay';
import { DataBean } from '../shell/account/DataBean';
import { GiftInfo } from '../shell/gifts/GiftInfo';
import { LoginInfo } from '../shell/login/LoginInfo';
import { ShareInfo } from '../shell/sharing/ShareInfo';
import { FeedbackInfo } from '../social/feedback/FeedbackInfo';
import { RankInfo } from '../social/rank/RankInfo';
import { SettingInfo } from '../social/settings/SettingInfo';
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
  settingInfo: () => new SettingInfo(),
  feedbackInfo: () => new FeedbackInfo(),
  magicInfo: () => new MagicInfo(),
  emojiInfo: () => new EmojiInfo(),
  tableListInfo: () => new TableListInfo(),
  lotteryInfo: () => new LotteryInfo(),
  rankInfo: () => new RankInfo(),
  rouletteInfo: () => new RouletteInfo(),
  fadaInfo: () => new FadaInfo(),
  giftInfo: () => new GiftInfo(),
  taskInfo: () => new TaskInfo(),
  christmasInfo: () => new ChristmasInfo(),
  shareInfo: () => new ShareInfo(),
  helpInfo: () => new HelpInfo(),
  hundredInfo: () => new HundredInfo(),
  guideInfo: () => new GuideInfo(),
  vindleGuide: () => new VindleNewGuideControl(),
  fadaOppoPlayInfo: () => new FadaOppoPlay(),
} satisfies { [Member in keyof Context]?: () => Context[Member] };

export function createServices(): void {
  for (const [member, create] of Object.entries(services as Record<string, Creator>)) {
    const service = create();
    Object.assign(g, { [member]: service });
    service.init?.();
  }
}
