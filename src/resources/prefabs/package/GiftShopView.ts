import { Label, type Prefab } from '../../../engine';
import { pill, tabs } from '../../../kit';
import { leftList } from '../../../shell/lists/LeftList';
import { spinner } from '../../../shell/loading/spinner';
import { windowPrefab } from '../../../shell/windows/windowPrefab';
import { GiftShopView } from '../../../table/gifts/GiftShopView';
import { goodsGrid } from '../../../table/gifts/GoodsGrid';
import giftItem from '../GiftItem';

const WIDTH = 860;
const PAPER = { x: 96, y: -51, width: 636, height: 438 };
const GRID = { columns: 3, pitchX: 180, pitchY: 185, rowHeight: 190, firstX: -180 };

const prefab: Prefab = {
  create() {
    const kinds = tabs({
      labels: ['Hadiah', 'Alat'],
      x: -190,
      y: 160,
      width: 400,
      changed: (index) => view.onTopTabClick(index),
    });
    const shelves = leftList({
      windowWidth: WIDTH,
      y: PAPER.y + 30,
      height: PAPER.height - 60,
      clicked: (index) => view.onLeftButtonClicked(index),
    });
    const grid = goodsGrid(giftItem, GRID, { ...PAPER, width: PAPER.width - 10, height: PAPER.height - 10 });
    const purse = pill({ name: 'purse', icon: 'kit/coin', width: 164, height: 34, x: -WIDTH / 2 + 112, y: -246 });
    const miniLoading = spinner({ x: PAPER.x, y: PAPER.y });
    const ownChips = purse.get('label').component(Label);
    const view = new GiftShopView({ tabs: kinds, shelves, grid, miniLoading, ownChips });
    return windowPrefab({
      component: view,
      title: 'Toko Hadiah',
      width: WIDTH,
      hasTabs: true,
      hasSide: true,
      content: [grid, shelves, kinds, purse, miniLoading],
    });
  },
};
export default prefab;
