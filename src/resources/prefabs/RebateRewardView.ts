import type { Prefab } from '../../engine';
import { button, COLOR, picture, text, title } from '../../kit';
import { RebateRewardView } from '../../payments/rebate/RebateRewardView';
import { windowPrefab } from '../../shell/windows/windowPrefab';

const prefab: Prefab = {
  create() {
    const tip = text('', { name: 'tip', y: 114, size: 22, maxWidth: 560 });
    const day = title('', { name: 'rebate_reward_days', y: 80, size: 25, color: COLOR.tabOn });
    const pile = picture('', { name: 'pile', y: 8, scale: 1.25 });
    const chips = title('', { name: 'rebate_chips_label', y: -72, size: 36, color: COLOR.amount });
    const take = button({ name: 'btn_get', label: 'Ambil', y: -142, width: 220, click: () => view.onRewardBtnClick() });
    const view = new RebateRewardView({ tip, day, pile, chips, button: take });
    return windowPrefab({
      component: view,
      title: 'Bonus Hari Ini',
      width: 640,
      height: 440,
      content: [
        picture('light/glow', { y: 8, width: 280, height: 190, opacity: 190 }),
        ...[pile, tip, day, chips, take],
      ],
    });
  },
};
export default prefab;
