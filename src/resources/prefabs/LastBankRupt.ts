import { Mask, Node, type Prefab, ScrollView } from '../../engine';
import { button, text } from '../../kit';
import { LastBankRupt } from '../../payments/gifts/LastBankRupt';
import { spinner } from '../../shell/loading/spinner';
import { windowPrefab } from '../../shell/windows/windowPrefab';

const LIST = { width: 734, height: 276 };

const prefab: Prefab = {
  create() {
    const content = new Node({ name: 'content', width: LIST.width, anchorY: 1 });
    const friends = new ScrollView({ content });
    const list = new Node({ name: 'friends', y: 0, ...LIST, components: [friends, new Mask()], children: [content] });
    const miniLoading = spinner();
    const view = new LastBankRupt({ friends, miniLoading });
    return windowPrefab({
      component: view,
      title: 'Bantuan Teman',
      width: 804,
      height: 524,
      content: [
        text('Ayo minta bantu sama teman anda', { y: 160, size: 22 }),
        list,
        miniLoading,
        button({
          name: 'btn_invite_all',
          label: 'Undang',
          width: 220,
          y: -188,
          click: () => view.onInviteButtonClicked(),
        }),
      ],
    });
  },
};
export default prefab;
