import { Node, type Prefab } from '../../../engine';
import { tabs } from '../../../kit';
import { longList } from '../../../shell/lists/LongList';
import { spinner } from '../../../shell/loading/spinner';
import { windowPrefab } from '../../../shell/windows/windowPrefab';
import { podium } from '../../../social/rank/Podium';
import { RANKINGS, RankView, rankRow } from '../../../social/rank/RankView';
import { RANK_ROW } from '../../../social/rank/rankItem';

const RIGHT = 158;
const PITCH = 74;

const prefab: Prefab = {
  create() {
    const kinds = tabs({
      labels: RANKINGS.map(({ tab }) => tab),
      x: -380,
      y: 160,
      width: 460,
      changed: (index) => view.onSelectTopTab(index),
    });
    const winners = podium((place) => view.openPodiumPlace(place), { x: -246, y: -51 });
    const list = () =>
      longList({ x: RIGHT, y: -12, width: RANK_ROW.width + 16, height: 336, pitch: PITCH, row: rankRow });
    const lists = { wealth: list(), uptrend: list() };
    const own = new Node({ name: 'own', x: RIGHT, y: -224 });
    const loading = spinner({ x: RIGHT });
    const view = new RankView({ podium: winners, lists, own, loading });
    return windowPrefab({
      component: view,
      title: 'Peringkat',
      hasTabs: true,
      content: [winners, lists.wealth, lists.uptrend, own, kinds, loading],
    });
  },
};
export default prefab;
