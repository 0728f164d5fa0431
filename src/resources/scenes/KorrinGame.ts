import type { Prefab } from '../../engine';
import { korrinScene } from '../../games/korrin/korrinScene';

const scene: Prefab = { create: () => korrinScene('korrin') };
export default scene;
