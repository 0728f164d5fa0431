import { linkPanel } from '../../activities/center/LinkPanel';
import { g } from '../../core/context';
import type { Prefab } from '../../engine';

const prefab: Prefab = {
  create: () => linkPanel('CustomAct', 'Main', () => g.ui.showWindow('LesserBairamView')),
};
export default prefab;
