import type { Prefab } from '../../../engine';
import { ExchangeShopHistoryView } from '../../../payments/exchange/ExchangeShopHistoryView';
import { exchangeShopHistoryItem, HISTORY_ROW, historyHead } from '../../../payments/exchange/exchangeShopHistoryItem';
import { longList } from '../../../shell/lists/LongList';
import { nothingHere } from '../../../shell/lists/nothingHere';
import { spinner } from '../../../shell/loading/spinner';
import { windowPrefab } from '../../../shell/windows/windowPrefab';

const prefab: Prefab = {
  create() {
    const head = historyHead(156);
    const records = longList({
      ...{ name: 'records', y: -52, width: HISTORY_ROW.width + 16, height: 370, pitch: HISTORY_ROW.height + 6 },
      row: exchangeShopHistoryItem,
      nothing: nothingHere('icon/history', 'Belum ada catatan penukaran'),
    });
    const miniLoading = spinner();
    return windowPrefab({
      component: new ExchangeShopHistoryView({ head, records, miniLoading }),
      title: 'Catatan Tukar',
      width: 720,
      height: 524,
      content: [head, records, miniLoading],
    });
  },
};
export default prefab;
