import { linkPanel } from '../../activities/center/LinkPanel';
import { g } from '../../core/context';
import type { Prefab } from '../../engine';

const prefab: Prefab = {
  create: () => linkPanel('CustomChristmas', 'Main', () => g.ui.showWindow('ChristmasPreView'), g.curScene === 'Lobby'),
};
export default prefab;
