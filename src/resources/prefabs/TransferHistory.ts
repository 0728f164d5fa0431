import { g } from '../../core/context';
import type { Prefab } from '../../engine';
import { longList } from '../../shell/lists/LongList';
import { nothingHere } from '../../shell/lists/nothingHere';
import { windowPrefab } from '../../shell/windows/windowPrefab';
import { fadaLotteryHistoryItem, HISTORY_ROW, transferHistoryItem } from '../../social/coffer/historyItems';
import type { TransferRecord } from '../../social/coffer/safeBox';
import { type DrawRecord, TransferHistory } from '../../social/coffer/TransferHistory';

const LIST = { y: -29, width: HISTORY_ROW.width + 16, height: 404, pitch: HISTORY_ROW.height + 10 };

const prefab: Prefab = {
  create() {
    const nothing = (key: 'coffer.noHistoryLabel' | 'fadaLottery.nullHistory') =>
      nothingHere('icon/history', g.lang.getContent(key).trim());
    const transfers = longList<TransferRecord>({
      ...LIST,
      name: 'transfers',
      row: transferHistoryItem,
      nothing: nothing('coffer.noHistoryLabel'),
    });
    const draws = longList<DrawRecord>({
      ...LIST,
      name: 'draws',
      row: fadaLotteryHistoryItem,
      nothing: nothing('fadaLottery.nullHistory'),
    });
    return windowPrefab({
      component: new TransferHistory({ transfers, draws }),
      title: 'Catatan Transfer',
      width: 720,
      height: 524,
      content: [transfers, draws],
    });
  },
};
export default prefab;
