import type { Prefab } from '../../engine';
import { picture } from '../../kit';
import { MiniLoading } from '../../shell/loading/MiniLoading';

const prefab: Prefab = {
  create: () => picture('kit/spinner', { name: 'MiniLoading', components: [new MiniLoading()] }).node,
};
export default prefab;
