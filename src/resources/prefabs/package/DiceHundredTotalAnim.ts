import type { Prefab } from '../../../engine';
import { DiceHundredTotalAnim } from '../../../hundred/windows/HundredTotalAnim';
import { totalAnimPrefab } from '../../../hundred/windows/totalAnimPrefab';

const prefab: Prefab = {
  create: () => totalAnimPrefab('spine/HiloTotalAnim/HiloTotalAnim', (parts) => new DiceHundredTotalAnim(parts)),
};
export default prefab;
