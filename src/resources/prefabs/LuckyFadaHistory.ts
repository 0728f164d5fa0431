import type { Prefab } from '../../engine';
import { LuckyFadaHistory } from '../../payments/luckyDraw/LuckyFadaHistory';
import { luckyFadaHistoryItem, WINNER_ROW } from '../../payments/luckyDraw/luckyFadaHistoryItem';
import { longList } from '../../shell/lists/LongList';
import { nothingHere } from '../../shell/lists/nothingHere';
import { spinner } from '../../shell/loading/spinner';
import { windowPrefab } from '../../shell/windows/windowPrefab';

const prefab: Prefab = {
  create() {
    const winners = longList({
      ...{ name: 'winners', y: -29, width: WINNER_ROW.width + 16, height: 404, pitch: WINNER_ROW.height + 10 },
      row: luckyFadaHistoryItem,
      nothing: nothingHere('icon/history', 'Belum ada catatan'),
    });
    const miniLoading = spinner();
    return windowPrefab({
      component: new LuckyFadaHistory({ winners, miniLoading }),
      ...{ title: 'Pemenang', width: 720, height: 524 },
      content: [winners, miniLoading],
    });
  },
};
export default prefab;
