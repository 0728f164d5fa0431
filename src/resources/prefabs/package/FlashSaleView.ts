import { Node, type Prefab } from '../../../engine';
import { COLOR, frame, text, title } from '../../../kit';
import { FlashSaleView } from '../../../payments/offers/FlashSaleView';
import { spinner } from '../../../shell/loading/spinner';
import { windowPrefab } from '../../../shell/windows/windowPrefab';

const TIME_Y = 150;
const UNITS = [
  { word: 'Hari', x: -70 },
  { word: 'Jam', x: 50 },
  { word: 'Menit', x: 166 },
];

const prefab: Prefab = {
  create() {
    const time = UNITS.map(({ word, x }) => title('00', { name: word, x, y: TIME_Y, size: 28, color: COLOR.pill }));
    const goods = new Node({ name: 'goods', y: -58 });
    const miniLoading = spinner({ y: -58 });
    return windowPrefab({
      component: new FlashSaleView({ time, goods, miniLoading }),
      title: 'Promo Kilat',
      width: 860,
      height: 520,
      content: [
        text('Berakhir dalam', { x: -186, y: TIME_Y, size: 21, color: COLOR.inkSoft }),
        ...UNITS.flatMap(({ word, x }) => [
          frame('pill', 52, 38, { x, y: TIME_Y }),
          text(word, { x: x + 34, y: TIME_Y, size: 19, color: COLOR.inkSoft, align: 'left' }),
        ]),
        ...time,
        goods,
        miniLoading,
      ],
    });
  },
};
export default prefab;
