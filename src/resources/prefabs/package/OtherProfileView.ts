import type { Prefab } from '../../../engine';
import { spinner } from '../../../shell/loading/spinner';
import { windowPrefab } from '../../../shell/windows/windowPrefab';
import { OtherProfileView } from '../../../social/friends/OtherProfileView';
import { personCard } from '../../../social/friends/PersonCard';

const MIDDLE = -29;

const prefab: Prefab = {
  create() {
    const loading = spinner({ x: 134, y: MIDDLE - 96 });
    const card = personCard({ y: MIDDLE, openHead: () => view.onHeadClick(), loading });
    const view = new OtherProfileView({ card, loading });
    return windowPrefab({ component: view, title: 'Profil', width: 640, height: 440, content: [card, loading] });
  },
};
export default prefab;
