import type { Routes } from '../web/route';
import { activityCenter } from './activities/activityCenter';
import { chest } from './chest';
import { dailySignIn } from './dailySignIn';
import { exchangeShop } from './exchangeShop';
import { exchangeTasks } from './exchangeTasks';
import type { Feature, Services } from './Feature';
import { feedback } from './feedback';
import { flashSale } from './flashSale';
import { friends } from './friends';
import { gifts } from './gifts';
import { guide } from './guide';
import { hundred } from './hundred';
import { invitationCodes } from './invitationCodes';
import { limitedOffer } from './limitedOffer';
import { luckyDraw } from './luckyDraw';
import { luckyWheel } from './luckyWheel';
import { mail } from './mail';
import { novicePack } from './novicePack';
import { people } from './people';
import { phoneStores } from './phoneStores';
import { props } from './props';
import { ranks } from './ranks';
import { rebate } from './rebate';
import { redDots } from './redDots';
import { redeem } from './redeem';
import { relief } from './relief';
import { reports } from './reports';
import { results } from './results';
import { rooms } from './rooms';
import { safeBox } from './safeBox';
import { settings } from './settings';
import { sharing } from './sharing';
import { signIn } from './signIn';
import { slotMachine } from './slotMachine';
import { switches } from './switches';
import { tasks } from './tasks';
import { topUpDraw } from './topUpDraw';
import { topUps } from './topUps';
import { uploadedPictures } from './uploadedPictures';
import { wallet } from './wallet';

/** Every feature of the web API; a new one is added here. */
const FEATURES: ((services: Services) => Feature)[] = [
  wallet,
  activityCenter,
  chest,
  dailySignIn,
  exchangeShop,
  exchangeTasks,
  feedback,
  flashSale,
  friends,
  gifts,
  guide,
  hundred,
  invitationCodes,
  limitedOffer,
  luckyDraw,
  luckyWheel,
  mail,
  novicePack,
  people,
  phoneStores,
  props,
  ranks,
  rebate,
  redeem,
  relief,
  reports,
  results,
  safeBox,
  rooms,
  settings,
  sharing,
  slotMachine,
  switches,
  tasks,
  topUpDraw,
  topUps,
  uploadedPictures,
];

export function createRoutes(services: Services): Routes {
  const features = FEATURES.map((create) => create(services));
  const all = [...features, redDots(services, features)];
  return Object.assign({}, ...[...all, signIn(services, all)].map(({ routes }) => routes));
}
