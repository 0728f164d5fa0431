import { g } from '../../../core/context';
import { Button, Node, type Prefab } from '../../../engine';
import { COLOR, text } from '../../../kit';
import { host } from '../../../platform/host';
import { windowPrefab } from '../../../shell/windows/windowPrefab';
import { AboutView } from '../../../social/settings/AboutView';

const prefab: Prefab = {
  create() {
    const { packageConf, user, launcher } = g;
    const version = launcher?.getCurrentFlistJson()?.descVersion ?? 1;
    const fanPage = text(packageConf.getFanpage(), { size: 22, color: COLOR.amount, maxWidth: 560 });
    const link = new Node({
      name: 'fanpage',
      y: -34,
      width: fanPage.node.width,
      height: 48,
      components: [new Button({ click: () => host.openUrl(packageConf.getFanpage()) })],
      children: [fanPage],
    });
    return windowPrefab({
      component: new AboutView(),
      title: 'Tentang',
      width: 640,
      height: 440,
      content: [
        text(`ID: ${user.uid}`, { name: 'label_id', y: 74, size: 26, color: COLOR.ink }),
        text(`Version: ${version}`, { name: 'label_version', y: 28, size: 24, color: COLOR.inkSoft }),
        link,
        text(packageConf.getCopyRight(), { name: 'label_rights', y: -130, size: 18, color: COLOR.hint, maxWidth: 570 }),
      ],
    });
  },
};
export default prefab;
