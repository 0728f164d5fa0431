import { g } from '../../../core/context';
import { display, Node, type Prefab } from '../../../engine';
import { button, COLOR, goldTitle, picture, text, title } from '../../../kit';
import { buyingCover } from '../../../payments/buyingCover';
import { FirstFadaView } from '../../../payments/offers/FirstFadaView';
import { spinner } from '../../../shell/loading/spinner';
import { EYES, welcomingDealer } from '../../../shell/login/welcomingDealer';
import { windowPrefab } from '../../../shell/windows/windowPrefab';

/** The window makes room for the dealer at its left. */
const SHIFT = { x: 58, y: -20 };
const MIDDLE = 78;
const DEALER = 0.85;
const BEHIND = -1;

const prefab: Prefab = {
  create() {
    const goods = new Node({ name: 'goods', x: MIDDLE, y: 20 });
    const oldPrice = new Node({ name: 'old_price', x: -14, y: -112 });
    const newPrice = title('', { name: 'new_price', x: -14, y: -150, size: 44, color: 0xd02636, maxWidth: 200 });
    const discount = picture('offer/discount', {
      x: -172,
      y: -146,
      scale: 0.88,
      rotation: -10,
      active: false,
      children: [title('', { size: 33, color: 0xfff3c2, outline: 0x570a28, outlineWidth: 5 })],
    }).node;
    const miniLoading = spinner({ x: MIDDLE });
    const view = new FirstFadaView({ goods, oldPrice, newPrice, discount, miniLoading });
    const root = windowPrefab({
      component: view,
      width: 790,
      height: 476,
      head: 62,
      content: [
        text('Hanya untuk top up pertama Anda', { x: MIDDLE, y: 134, size: 22, color: COLOR.inkSoft }),
        new Node({
          name: 'dealer',
          x: -352,
          // on the display's lower edge
          y: EYES * DEALER - display.height / 2 - SHIFT.y,
          scale: DEALER,
          components: [welcomingDealer()],
        }),
        goods,
        oldPrice,
        newPrice,
        discount,
        button({
          name: 'btn_confirm',
          label: g.lang.getContent('task.goToPay'),
          tone: 'amber',
          size: 'hero',
          width: 220,
          x: 209,
          y: -137,
          fontSize: 38,
          click: () => view.onConfirmClick(),
        }),
        picture('prize/ribbon', { x: 94, y: 216 }),
        goldTitle('Paket Top Up pertama:', { name: 'label_title', x: 94, y: 222, size: 33 }),
        miniLoading,
        buyingCover({ x: MIDDLE }),
      ],
    });
    const content = root.get('BaseWindow/content_node');
    content.get('window_bg').setPosition(SHIFT.x, SHIFT.y);
    content.addChild(picture('light/rays', { y: 30, opacity: 150 }).node, BEHIND);
    content.addChild(picture('light/glow', { scale: 2.4, y: 10 }).node, BEHIND);
    return root;
  },
};
export default prefab;
