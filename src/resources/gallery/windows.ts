import { g } from '../../core/context';
import { LobbyBeanEvent } from '../../core/events';
import { LOGIN_TYPE } from '../../shell/login/LoginInfo';
import type { WindowName } from '../../shell/windows/Windows';

/** Something to open over the gallery. */
export interface Opening {
  name: string;
  open(): void;
}

const MESSAGE =
  'Apakah Anda yakin? Jendela ini menutup dengan tombol, dengan sentuhan di sampingnya, atau tombol kembali.';

const messages: readonly Opening[] = [
  { name: 'Dialog', open: () => g.ui.showDialog({ type: g.ui.DialogType.NORMAL, content: MESSAGE }) },
  { name: 'Alert', open: () => g.ui.showDialog({ type: g.ui.DialogType.ALERT, content: MESSAGE }) },
  { name: 'Top tip', open: () => g.ui.showTopTip('Chip Anda sudah masuk.') },
  { name: 'Prize', open: () => g.ui.showPrizeView({ chips: 1_500_000, magic: 20 }) },
  { name: 'Level up', open: () => g.ui.showLevelUpView({ chips: 60_000 }) },
];

const WINDOWS: readonly WindowName[] = [
  'SignInView',
  'ActCenterView',
  'QuickFadaView',
  'HelpView',
  'SettingView',
  'SearchRoomView',
  'NewFeedBackView',
  'LuckyFada',
  'FadaLottery',
  'HajraView',
  'LesserBairamView',
  'InvitationView',
  'NewTaskView',
  'RouletteView',
  'TimedAwardView',
  'FadaView',
  'RankView',
  'LudraAppFriendView',
  'LudraAppSettingView',
  'AboutView',
  'GiftShopView',
  'BackpackView',
  'Coffer',
  'RedeemView',
  'ExchangeShopView',
];

export const openings: readonly Opening[] = [
  ...messages,
  ...WINDOWS.map((name) => ({ name, open: () => signedIn(() => g.ui.window.addWindow(name)) })),
];

/** Most windows show something of the player: the first one brings a guest. */
function signedIn(open: () => void): void {
  if (g.user.uid > 0) {
    open();
    return;
  }
  const { eventCenter } = g;
  const listener = {};
  eventCenter.on(
    LobbyBeanEvent.EVT_LOGIN_SUCCESS,
    () => {
      eventCenter.off(LobbyBeanEvent.EVT_LOGIN_SUCCESS, listener);
      open();
    },
    listener,
  );
  g.loginInfo.login({ loginType: LOGIN_TYPE.DEVICE });
}
