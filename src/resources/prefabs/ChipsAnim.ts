import type { Prefab } from '../../engine';
import { picture } from '../../kit';
import { ChipsAnim } from '../../shell/views/ChipsAnim';

const prefab: Prefab = {
  create: () => picture('kit/coin', { name: 'ChipsAnim', components: [new ChipsAnim()] }).node,
};
export default prefab;
