import type { Prefab } from '../../../engine';
import { KorrinHundredTotalAnim } from '../../../hundred/windows/HundredTotalAnim';
import { totalAnimPrefab } from '../../../hundred/windows/totalAnimPrefab';

const SKELETON = 'spine/KorrinHundred/KorrinHunderdTotalAnim/KorrinHunderdTotalAnim';

const prefab: Prefab = {
  create: () => totalAnimPrefab(SKELETON, (parts) => new KorrinHundredTotalAnim(parts)),
};
export default prefab;
