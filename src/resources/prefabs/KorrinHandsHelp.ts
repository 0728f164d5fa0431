import type { Prefab } from '../../engine';
import { exampleHands } from '../../games/korrin/exampleHands';
import { helpPage } from '../../table/help/helpPage';

const prefab: Prefab = {
  create: () => helpPage('KorrinHandsHelp', ...exampleHands()),
};
export default prefab;
