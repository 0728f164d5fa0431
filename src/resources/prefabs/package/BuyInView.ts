import { g } from '../../../core/context';
import type { Prefab } from '../../../engine';
import { button, COLOR, frame, picture, roundButton, slider, text, title } from '../../../kit';
import { windowPrefab } from '../../../shell/windows/windowPrefab';
import { BuyInView } from '../../../table/betting/BuyInView';

const RAIL = { y: -32, width: 360 };
const STEP_X = 236;

const prefab: Prefab = {
  create() {
    const ownChips = title('', {
      name: 'label_my_chip_value',
      x: 2,
      y: 104,
      size: 25,
      align: 'left',
      color: COLOR.amount,
    });
    const buyIn = title('', { name: 'label_buy_in_chips', size: 40, color: COLOR.gold, maxWidth: 330 });
    const amount = slider({
      name: 'buyInSlider',
      ...RAIL,
      slid: (position) => view.onbuyInProgressBarChange(position),
    });
    const view = new BuyInView({ slider: amount, ownChips, buyIn });
    return windowPrefab({
      component: view,
      title: 'Duduk',
      width: 640,
      height: 440,
      content: [
        text(g.lang.getContent('plimsy.buyinAccoutLabel'), {
          name: 'label_my_chip',
          x: -42,
          y: 104,
          size: 22,
          align: 'right',
        }),
        ownChips,
        picture('kit/coin', { x: -20, y: 105, width: 32, height: 32 }),
        frame('plate', 360, 66, { name: 'pz_buyin_chipsbg', y: 42, children: [buyIn] }),
        roundButton({
          name: 'btn_minus',
          icon: 'icon/minus',
          tone: 'green',
          iconSize: 62,
          x: -STEP_X,
          y: RAIL.y,
          click: () => view.onMinusClick(),
        }),
        roundButton({
          name: 'btn_plus',
          icon: 'icon/plus',
          tone: 'green',
          iconSize: 62,
          x: STEP_X,
          y: RAIL.y,
          click: () => view.onPlusClick(),
        }),
        amount,
        button({
          name: 'btn_confirm',
          label: g.lang.getContent('plimsy.buyinButton'),
          width: 260,
          y: -122,
          click: () => view.onBuyInClick(),
        }),
      ],
    });
  },
};
export default prefab;
