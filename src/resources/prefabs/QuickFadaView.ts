import { Label, Node, type Prefab } from '../../engine';
import { button, COLOR, picture, ribbon, text, title } from '../../kit';
import { buyingCover } from '../../payments/buyingCover';
import { QuickFadaView } from '../../payments/offers/QuickFadaView';
import { spinner } from '../../shell/loading/spinner';
import { windowPrefab } from '../../shell/windows/windowPrefab';

const MIDDLE = 110;

const prefab: Prefab = {
  create() {
    const bonus = ribbon('', { name: 'bonus', x: -226, y: 90, width: 84, size: 28 });
    bonus.rotation = -8;
    const pile = picture('', { name: 'pile', x: -172, y: -6, scale: 2.2 });
    const base = new Node({ name: 'base_chips', x: MIDDLE, y: 62 });
    const total = title('', { name: 'total_chips', x: MIDDLE, y: 18, size: 46, color: COLOR.amount, maxWidth: 310 });
    const price = title('', { name: 'price', x: MIDDLE, y: -38, size: 30, color: 0xd02636 });
    const badge = (name: string, words: string) =>
      text(words, { name, x: MIDDLE, y: 104, size: 20, color: COLOR.inkSoft });
    const first = badge('first', 'Bonus untuk top up pertama');
    const other = badge('other', 'Bonus khusus di meja ini');
    const buyButton = button({
      name: 'btn_buy',
      label: 'BUY NOW',
      tone: 'amber',
      size: 'hero',
      width: 260,
      x: MIDDLE,
      y: -122,
      click: () => view.testQuickFada(),
    });
    const offer = new Node({
      name: 'offer',
      children: [
        picture('light/glow', { x: -172, y: -10, width: 320, height: 300 }),
        pile,
        bonus,
        first,
        other,
        base,
        total,
        price,
        buyButton,
      ],
    });
    const miniLoading = spinner();
    const view = new QuickFadaView({
      offer,
      pile,
      bonus: bonus.get('label').component(Label),
      base,
      total,
      price,
      first: first.node,
      other: other.node,
      buyButton: buyButton.node,
      miniLoading,
    });
    const more = button({
      name: 'btn_more',
      label: 'Lainnya',
      tone: 'plum',
      size: 'small',
      width: 140,
      x: -172,
      y: -140,
      click: () => view.moreClick(),
    });
    return windowPrefab({
      component: view,
      title: 'Top Up Cepat',
      width: 640,
      height: 440,
      content: [offer, more, miniLoading, buyingCover()],
    });
  },
};
export default prefab;
