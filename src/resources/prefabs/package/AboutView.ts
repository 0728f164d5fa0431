import { g } from '../../../core/context';
import type { Prefab } from '../../../engine';
import { COLOR, link, text } from '../../../kit';
import { host } from '../../../platform/host';
import { windowPrefab } from '../../../shell/windows/windowPrefab';
import { AboutView } from '../../../social/settings/AboutView';

const prefab: Prefab = {
  create() {
    const { packageConf, user, launcher } = g;
    const version = launcher?.getCurrentFlistJson()?.descVersion ?? 1;
    const fanPage = link(packageConf.getFanpage(), {
      ...{ name: 'fanpage', y: -34, color: COLOR.amount, maxWidth: 560 },
      click: () => host.openUrl(packageConf.getFanpage()),
    });
    return windowPrefab({
      component: new AboutView(),
      title: 'Tentang',
      width: 640,
      height: 440,
      content: [
        text(`ID: ${user.uid}`, { name: 'label_id', y: 74, size: 26, color: COLOR.ink }),
        text(`Version: ${version}`, { name: 'label_version', y: 28, size: 24, color: COLOR.inkSoft }),
        fanPage,
        text(packageConf.getCopyRight(), {
          name: 'label_rights',
          y: -130,
          size: 18,
          color: COLOR.inkSoft,
          maxWidth: 570,
        }),
      ],
    });
  },
};
export default prefab;
