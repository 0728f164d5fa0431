import { g } from '../../core/context';
import type { BarItem } from './freeChipsItems';

/** What lies behind "Lainnya", from left to right. */
export const moreItems: readonly BarItem[] = [
  { node: 'btn_mail', icon: 'mail', label: 'Email', open: () => g.ui.showWindow('MailView', { type: mailToOpen() }) },
  { node: 'btn_feedback', icon: 'feedback', label: 'CS', open: () => g.ui.showWindow('NewFeedBackView') },
  { node: 'btn_setting', icon: 'setting', label: 'Pengaturan', open: () => g.ui.showWindow('LudraAppSettingView') },
];

/** Friends' mail when only they have written. */
function mailToOpen(): number {
  const { friend, system } = g.user.redDot.mail;
  return friend === 1 && system !== 1 ? 1 : 2;
}
