import { linkPanel } from '../../activities/center/LinkPanel';
import { g } from '../../core/context';
import type { Prefab } from '../../engine';

const prefab: Prefab = {
  create: () => linkPanel('CustomLuckyFada', 'TOP UP', () => g.ui.showWindow('LuckyFada')),
};
export default prefab;
