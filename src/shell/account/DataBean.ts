import { g } from '../../core/context';
import { BroadcastBeanEvent, DataBeanEvent, LobbyBeanEvent, SocketBeanEvent } from '../../core/events';
import { gameOfScene, loginResponseOf, type ServerKey, serverKeys, type TableLoginResponse } from '../../core/games';
import { ApiRequest } from '../../core/http/ApiRequest';
import type { FailedReply } from '../../core/http/reply';
import { mapOf, maybe, num, recordOf, some, str } from '../../core/http/shape';
import type { InvitePush, LevelUpPush, OnlineRecord } from '../../core/records';
import { serverShape, serversShape } from '../../core/user/UserRecord';
import { ErrorCode } from '../../protocol/errorCode';
import { myProps } from '../gifts/GiftInfo';
import { mailReward } from '../prizes/mailReward';
import { invitationNews } from './invitationNews';

declare module '../../core/context' {
  interface Context {
    dataBean: DataBean;
  }
}

const chips = new ApiRequest({
  path: 'users/chips',
  reply: { chips: num },
  owned: ({ chips }) => ({ chips }),
  again: () => g.dataBean.syncChips(),
});

/** The profile's request also tells his experience. */
const standing = new ApiRequest({
  path: 'users/info',
  fields: ['otherUid'],
  reply: { chips: maybe(num), exp: maybe(num) },
  owned: ({ chips, exp }: { chips?: number; exp?: number }) => ({ chips, exp }),
  again: () => g.dataBean.readStanding(),
});

const profit = new ApiRequest({
  path: 'table/winNotice',
  fields: ['gameType'],
  reply: { winChips: num, playCount: num, playTime: num, time: num },
});

const seatElsewhere = new ApiRequest({
  path: 'users/onlineInfo',
  reply: { online: some(recordOf({ svrType: str, ip: str, port: num, tid: num, classId: num, isSitDown: num })) },
});

const servers = new ApiRequest({
  path: 'users/serverInfo',
  fields: ['gameType', 'isOnlyEnable'],
  reply: { gameSvr: mapOf(serversShape), broadcast: some(serverShape) },
});

/** Keeps the player's chips and server lists fresh, and tells him what happened to his account. */
export class DataBean {
  init(): void {
    const { eventCenter } = g;
    eventCenter.on(DataBeanEvent.EVT_USER_LEVELUP, this.onLevelUp, this);
    eventCenter.on(DataBeanEvent.ENTER_FADA_SUCESS, this.onShipments, this);
    eventCenter.on(DataBeanEvent.EVT_NEWS_MISSED, this.readStanding, this);
    eventCenter.on(BroadcastBeanEvent.EVT_SVR_LOGOUT_SUCCESS, this.onLogoutBroadcastSuccess, this);
    eventCenter.on(LobbyBeanEvent.EVT_MESSENGER_INVITE_SUCESS, this.onMessengerInviteSuccess, this);
  }

  syncChips(onDone?: () => void, onFailed?: (reply?: FailedReply) => void): void {
    const asker = { done: () => onDone?.(), failed: onFailed, isHere: () => g.user.uid > 0 };
    // when news have overtaken the answer either may be older; asked once more, not for as long as he goes on betting
    const done = (told: { chips: number }) => (told.chips === g.user.chips ? onDone?.() : chips.send({}, asker));
    chips.send({}, { ...asker, done });
  }

  /** What he owns and has reached, as pushes would have told it. */
  readStanding(): void {
    const done = ({ chips }: { chips?: number }) => {
      // the answer names no purse, or an older one
      if (chips !== g.user.chips) this.syncChips();
    };
    standing.send({ otherUid: g.user.uid }, { done });
  }

  /** Shows in the lobby what the table just left has won. */
  getProfitData(gameType: string): void {
    profit.send(
      { gameType },
      {
        done: (reply) => {
          if (g.curScene !== 'Lobby' || reply.winChips <= 0) return;
          g.ui.showWindowLater('LudraAppProfitView', { ...reply });
        },
      },
    );
  }

  /** The snapshot of the table on screen. */
  getLoginResponse(): TableLoginResponse | undefined {
    const game = gameOfScene(g.curScene);
    return game && loginResponseOf(game);
  }

  /** Offers the way back to a table where the player still has a seat. */
  getUserOnlineInfo(onNowhere?: () => void): void {
    seatElsewhere.send(
      {},
      {
        done: ({ online }) => (online ? offerReturn(online) : onNowhere?.()),
        failed: (reply) => reply && onNowhere?.(),
      },
    );
  }

  onGetInviteReward(invitation?: InvitePush, onDone?: () => void, onFailed?: (reply?: FailedReply) => void): void {
    if (!invitation) return;
    mailReward.send({ id: invitation.mailId, type: 1 }, { done: () => onDone?.(), failed: onFailed });
  }

  /** Servers move; whoever couldn't reach one asks for the lists again. */
  getServerInfo(gameType: ServerKey = 'zq', refreshBroadcast = false): void {
    servers.send(
      { gameType, isOnlyEnable: 1 },
      {
        done: ({ gameSvr, broadcast }) => {
          if (!g.user.uid) return;
          for (const key of serverKeys) {
            if (gameSvr[key]) g.user.gameSvr[key] = gameSvr[key];
          }
          if (!refreshBroadcast) return;
          if (broadcast) g.user.broadcast = broadcast;
          g.eventCenter.emit(LobbyBeanEvent.EVT_BROADCAST_INFO_UPDATE);
        },
      },
    );
  }

  private onLevelUp({ lv, gift }: LevelUpPush): void {
    if (Number(lv) >= 2) g.ui.showLevelUpView(gift ?? {}, undefined, Number(lv));
  }

  private onShipments(): void {
    g.tell('fada.deliverSuccess');
    this.syncChips();
    myProps.send({});
  }

  private onLogoutBroadcastSuccess({ errorCode }: { errorCode: number }): void {
    if (errorCode !== ErrorCode.LOGOUT_DUPLICATED) return;
    // his place at a table is kept for him there
    g.eventCenter.emit(SocketBeanEvent.EVT_CLOSE_GAME);
    // whatever else is open, and even during his own turn, he has to learn that nobody listens any more
    g.ui.window.moveBackWindow();
    g.ui.showDialog({
      type: g.ui.DialogType.ALERT,
      content: g.lang.getContent('common.loginDublicated'),
      mustBeRead: true,
      cannotTouchClose: true,
      cannotClose: true,
      target: this,
      callback: () => {
        if (g.func.isInstantPlatform()) g.fbSdk.quit();
        else g.eventCenter.emit(LobbyBeanEvent.EVT_LOGOUT);
      },
    });
  }

  private onMessengerInviteSuccess(invitation: InvitePush): void {
    const news = invitationNews(invitation);
    if (!news) return;
    if (news.hasReward) {
      g.ui.showTopTip(news.text, g.lang.getContent('common.get'), () => this.onGetInviteReward(invitation));
    } else {
      g.ui.showTopTip(news.text);
    }
  }
}

function offerReturn(online: OnlineRecord): void {
  g.ui.showDialog({
    type: g.ui.DialogType.NORMAL,
    content: g.lang.getContent('common.existInOtherServer'),
    target: g,
    callback: (result) => {
      if (result !== g.ui.DialogConst.CONFIRM_BUTTON_CLICK) return;
      g.eventCenter.emit(LobbyBeanEvent.EVT_AUTO_LOGIN_SERVER, online);
    },
  });
}
