import { Button, Node, type Prefab } from '../../engine';
import { button, COLOR, frame, picture, ribbon, text, title } from '../../kit';
import { GuideFada, type Way } from '../../payments/offers/GuideFada';
import { windowPrefab } from '../../shell/windows/windowPrefab';

const SLOT = { width: 216, height: 150, x: 122 };

const prefab: Prefab = {
  create() {
    const way = (name: Way, side: -1 | 1, icon: string, label: string, children: Node[] = []) =>
      new Node({
        name: `way_${name}`,
        x: side * SLOT.x,
        y: 10,
        width: SLOT.width,
        height: SLOT.height,
        components: [new Button({ click: () => view.go(name), pressScale: 0.96 })],
        children: [
          frame('row', SLOT.width, SLOT.height),
          picture('light/glow', { y: 20, width: 190, height: 140, opacity: 150 }),
          picture(icon, { y: 20, scale: 1.15 }),
          title(label, { y: -52, size: 23, color: COLOR.tabOn }),
          ...children,
        ],
      });
    const ways = {
      timedAward: way('timedAward', -1, 'icon/chest', 'Bonus'),
      task: way('task', -1, 'icon/task', 'Tugas'),
      first: way('first', 1, 'icon/gift', 'Top Up Pertama'),
      flash: way('flash', 1, 'icon/flash', 'Promo'),
      shop: way('shop', 1, 'icon/shop', 'Toko', [ribbon('+30%', { tone: 'green', x: 74, y: 56, width: 58, size: 18 })]),
    };
    const words = text('', { name: 'words', y: 118, size: 21, wrapWidth: 560 });
    const view = new GuideFada({ words, ways });
    return windowPrefab({
      component: view,
      title: 'Tambah Chip',
      width: 640,
      height: 440,
      content: [
        words,
        ...Object.values(ways),
        button({ name: 'btn_red', label: 'Cancel', tone: 'red', x: -122, y: -138, click: () => view.redBtnClick() }),
        button({ name: 'btn_green', label: 'Setuju', x: 122, y: -138, click: () => view.greenBtnClick() }),
      ],
    });
  },
};
export default prefab;
