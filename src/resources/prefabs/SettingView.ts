import type { Prefab } from '../../engine';
import { windowPrefab } from '../../shell/windows/windowPrefab';
import { SettingView } from '../../social/settings/SettingView';
import { settingRows } from '../../social/settings/settingRows';

const prefab: Prefab = {
  create() {
    const place = { x: 0, y: 122, width: 542, step: 76 };
    const rows = settingRows(['music', 'volume', 'vibrate', 'autoSeat', 'autoBuy'], place);
    return windowPrefab({
      component: new SettingView(rows),
      title: 'Pengaturan',
      width: 614,
      height: 512,
      content: rows.nodes,
    });
  },
};
export default prefab;
