import { g } from '../../core/context';
import { Node, type Prefab, RichText } from '../../engine';
import { button, COLOR, picture, TEXT_FONT } from '../../kit';
import { AcceptInviteReward } from '../../shell/invitations/AcceptInviteReward';
import { spinner } from '../../shell/loading/spinner';
import { windowPrefab } from '../../shell/windows/windowPrefab';

const prefab: Prefab = {
  create() {
    const text = new RichText({ font: TEXT_FONT, weight: '800', size: 22, color: COLOR.ink, maxWidth: 480 });
    const miniLoading = spinner();
    const view = new AcceptInviteReward({ text, miniLoading });
    return windowPrefab({
      component: view,
      title: 'Teman Sudah Datang',
      width: 600,
      height: 380,
      head: 66,
      content: [
        picture('prize/gift', { y: 74, scale: 0.8 }),
        new Node({ name: 'text', y: -29, components: [text] }),
        button({
          ...{ name: 'btn_get', label: g.lang.getContent('activityCenter.getReward'), width: 220, y: -122 },
          click: () => view.onGetClick(),
        }),
        miniLoading,
      ],
    });
  },
};
export default prefab;
