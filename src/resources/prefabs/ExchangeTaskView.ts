import { exchangeTaskList } from '../../activities/tasks/ExchangeTaskList';
import { ExchangeTaskView } from '../../activities/tasks/ExchangeTaskView';
import type { Prefab } from '../../engine';
import { windowPrefab } from '../../shell/windows/windowPrefab';

const prefab: Prefab = {
  create: () =>
    windowPrefab({
      component: new ExchangeTaskView(),
      title: 'Tugas Voucher',
      width: 720,
      height: 524,
      content: [exchangeTaskList({ y: -29, width: 656, height: 410 })],
    }),
};
export default prefab;
