import { SlotHelpView } from '../../activities/slot/SlotHelpView';
import { Node, type Prefab } from '../../engine';
import { windowPrefab } from '../../shell/windows/windowPrefab';

const prefab: Prefab = {
  create() {
    const list = new Node({ name: 'list', y: 122 });
    return windowPrefab({
      component: new SlotHelpView(list),
      title: 'Tabel Hadiah',
      width: 860,
      height: 520,
      content: [list],
    });
  },
};
export default prefab;
