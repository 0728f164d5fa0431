import { g } from '../../core/context';
import type { Prefab } from '../../engine';
import { button, roundButton, tabs } from '../../kit';
import { longList } from '../../shell/lists/LongList';
import { nothingHere } from '../../shell/lists/nothingHere';
import { spinner } from '../../shell/loading/spinner';
import { windowPrefab } from '../../shell/windows/windowPrefab';
import { MAIL_ROW, mailItem } from '../../social/mail/MailItem';
import { MailView } from '../../social/mail/MailView';
import { type Mail, MailType } from '../../social/mail/mailRequests';

const PAPER_Y = -51;
const TOOLS_Y = 194;

const prefab: Prefab = {
  create() {
    const kinds = tabs({
      labels: ['Email sistem', 'Email teman'],
      x: -380,
      y: 160,
      width: 460,
      changed: (index) => view.onSelectTopTab(index),
    });
    const list = (type: MailType, words: string) =>
      longList<Mail>({
        y: PAPER_Y,
        width: MAIL_ROW.width + 16,
        height: 426,
        pitch: MAIL_ROW.height + 6,
        row: (mail) => view.prepareRow(mailItem(mail, type)),
        nothing: nothingHere('icon/mail', words),
      });
    const lists = [
      list(MailType.SYSTEM, g.lang.getContent('mail.noSystemMailLabel')),
      list(MailType.FRIEND, g.lang.getContent('mail.noFriendMailLabel')),
    ];
    const deleteButton = roundButton({
      name: 'btn_delete',
      icon: 'mail/bin',
      iconSize: 32,
      x: 362,
      y: TOOLS_Y,
      click: () => view.onDeleteBtnClick(),
    });
    const confirm = button({
      name: 'btn_confirm',
      label: 'Hapus',
      tone: 'red',
      size: 'small',
      x: 262,
      y: TOOLS_Y,
      click: () => view.onDeleteConfirmClick(),
    });
    const loading = spinner({ y: PAPER_Y });
    const view = new MailView({ tabs: kinds, lists, deleteButton, confirmButton: confirm.node, loading });
    return windowPrefab({
      component: view,
      title: 'Email',
      hasTabs: true,
      content: [...lists, kinds, deleteButton, confirm, loading],
    });
  },
};
export default prefab;
