import { g } from '../core/context';
import { DataBeanEvent, LobbyBeanEvent, TableBeanEvent } from '../core/events';
import { num } from '../core/http/shape';
import type { PushTable } from '../core/net/BroadcastService';
import { pingTest } from '../core/net/PingTest';
import type { InvitePush, LevelUpPush, PrizeRecord, PushMessage } from '../core/records';
import { nowOwns } from '../core/user/holdings';
import { laterForHim } from '../core/user/laterForHim';
import { announceRedDots, lightRedDot, type RedDotPath } from '../core/user/redDots';
import { helpBankrupt } from '../lobby/notices';
import { endFlashOffer, noteFirstTopUp, noteFlashTime } from '../payments/offers/offerRequests';
import { clock } from '../shared/clock';
import { randomInt } from '../shared/random';

/** The wheel stops before anybody hears of the level it won. */
const WHEEL_TIME = 9000;
const OFFER_AFTER = 1000;
const SERVER_LIST_SPREAD = 30_000;
const LESSER_BAIRAM = 34;

/** Messages to this player. */
export const multicasts: PushTable = {
  0: chipsChanged,
  2: taskClaimable,
  3: levelReached,
  4: experienceChanged,
  5: () => showRedDot('feedback'),
  6: mailArrived,
  7: () => showRedDot('luckRoulette'),
  9: topUpDelivered,
  10: propTotalChanged,
  14: ({ id }) => showRedDot('activityCenter', ...(num(id) === LESSER_BAIRAM ? (['lesserBairam'] as const) : [])),
  15: wentBroke,
  17: () => g.lotteryInfo.getUserRedDotData(),
  35: () => lightRedDot('newYearPray'),
  36: () => lightRedDot('snowball'),
  40: (push) => g.eventCenter.emit(LobbyBeanEvent.EVT_MESSENGER_INVITE_SUCESS, push as PushMessage & InvitePush),
  41: () => showRedDot('payHistory'),
  45: firstTopUpUsed,
  49: () => showRedDot('selectedTask'),
  50: ({ msg }) => g.ui.showTopTip(String(msg ?? '')),
  51: flashTopUpStarted,
  52: flashTopUpEnded,
  60: errorLogsWanted,
};

/** Messages to everybody. */
export const broadcasts: PushTable = {
  1: operatorNotice,
  2: ({ notice }) => g.ui.showTopTip(String(notice ?? '')),
  4: ({ ip, port }) => pingTest.start(String(ip ?? ''), num(port)),
  5: (push) => g.eventCenter.emit(TableBeanEvent.EVT_WORLD_CHAT_MESSAGE, push),
  // Everybody hears this at once; the web server shouldn't.
  12: () => void clock.after(randomInt(1, SERVER_LIST_SPREAD), () => g.dataBean.getServerInfo(undefined, true)),
  18: (push) => g.eventCenter.emit(LobbyBeanEvent.UPDATE_EXCHANGE_SURPLUS_COUNT, push),
};

const MAIL_DOTS: Record<number, RedDotPath[]> = { 1: ['mail.system'], 2: ['mail.friend'] };

const TASK_DOTS: Record<string, RedDotPath> = {
  all: 'taskDaily.all',
  zq: 'taskDaily.zq',
  orvel: 'taskDaily.orvel',
  korrin: 'taskDaily.korrin',
  vindle: 'taskDaily.vindle',
  selectedTask: 'selectedTask',
  exchangeTask: 'exchangeTask',
};

function showRedDot(...dots: RedDotPath[]): void {
  lightRedDot(...dots);
  announceRedDots();
}

function chipsChanged(push: PushMessage): void {
  const chips = Number.parseFloat(String(push['chips']));
  if (Number.isNaN(chips)) g.eventCenter.emit(DataBeanEvent.EVT_USER_CHIPS_CHANGE);
  else nowOwns({ chips });
  g.eventCenter.emit(LobbyBeanEvent.EVT_REBATE_CHIPS_DELIVER, { ...push, deltaChips: num(push['deltaChips']) });
}

function mailArrived({ mailType }: PushMessage): void {
  showRedDot(...(MAIL_DOTS[num(mailType)] ?? []));
  g.eventCenter.emit(LobbyBeanEvent.EVT_MAIL_ARRIVED);
}

function taskClaimable({ task_type }: PushMessage): void {
  const dot = TASK_DOTS[String(task_type)];
  showRedDot(...(dot ? [dot] : []));
}

function levelReached(push: PushMessage): void {
  const levelUp: LevelUpPush = { ...push, lv: num(push['lv']), gift: push['gift'] as PrizeRecord | undefined };
  if (levelUp.lv) nowOwns({ level: levelUp.lv });
  if (g.isRoulette) {
    laterForHim(WHEEL_TIME, () => g.eventCenter.emit(DataBeanEvent.EVT_USER_LEVELUP, levelUp));
  } else if (g.isPraying || g.isPraying1) {
    g.eventCenter.emit(DataBeanEvent.UPLOAD_HAJRA_EXP, levelUp);
  } else {
    g.eventCenter.emit(DataBeanEvent.EVT_USER_LEVELUP, levelUp);
  }
}

function experienceChanged({ exp }: PushMessage): void {
  if (num(exp)) nowOwns({ exp: num(exp) });
}

function topUpDelivered(): void {
  g.eventCenter.emit(DataBeanEvent.ENTER_FADA_SUCESS);
  if (g.user.funcSta['rechargLott'] === 1) g.eventCenter.emit(LobbyBeanEvent.EVT_FADA_GET_LOTTERY_TIME);
}

function propTotalChanged({ propId, total }: PushMessage): void {
  if (propId === 'magic' || propId === 'speaker' || propId === 'ticket') nowOwns({ [propId]: num(total) });
}

/** The Vindle table keeps it for the lobby. */
function wentBroke(push: PushMessage): void {
  if (g.curScene === 'VindleGame') g.eventCenter.emit(DataBeanEvent.EVT_BANKRUPT_BROADCAST, push);
  else helpBankrupt(push, OFFER_AFTER);
}

function firstTopUpUsed({ prize }: PushMessage): void {
  noteFirstTopUp();
  if (prize) laterForHim(700, () => g.ui.showPrizeView(prize as PrizeRecord));
}

function flashTopUpStarted({ leftTime }: PushMessage): void {
  noteFlashTime(num(leftTime));
  g.user.flashFada = 1;
  g.user.fadaOut = 1;
}

function flashTopUpEnded(): void {
  endFlashOffer();
  g.eventCenter.emit(LobbyBeanEvent.EVT_CHANGE_ICON);
}

function errorLogsWanted({ debugLogUploadTime }: PushMessage): void {
  if (!g.packageConf.isSupportGetFileModified()) return;
  g.user.debugLogUploadTime = num(debugLogUploadTime);
  g.logMgr.uploadErrLog();
}

/** In the lobby the player has to read it, and leaves; a table isn't torn from his hands. */
function operatorNotice({ notice }: PushMessage): void {
  const content = String(notice ?? '');
  if (g.curScene !== 'Lobby') {
    g.ui.showTopTip(content);
    return;
  }
  g.ui.showDialog({
    type: g.ui.DialogType.ALERT,
    content,
    mustBeRead: true,
    cannotTouchClose: true,
    cannotClose: true,
    target: g,
    callback: (result) => {
      if (result === g.ui.DialogConst.CONFIRM_BUTTON_CLICK) g.eventCenter.emit(LobbyBeanEvent.EVT_LOGOUT);
    },
  });
}
