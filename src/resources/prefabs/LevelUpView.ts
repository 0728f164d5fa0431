import { Node, type Prefab } from '../../engine';
import { LevelUpView } from '../../shell/prizes/LevelUpView';
import prizeView from './PrizeView';

const prefab: Prefab = {
  create() {
    const anim = new Node({ name: 'level_up_anim' });
    return new Node({
      name: 'LevelUpView',
      components: [new LevelUpView({ prizePrefab: prizeView, levelUpAnimNode: anim })],
      children: [anim],
    });
  },
};
export default prefab;
