import { g } from '../../../core/context';
import type { TextKey } from '../../../core/lang/textKeys';
import { Node, type Prefab } from '../../../engine';
import { button, COLOR, frame, text, title } from '../../../kit';
import { FadaBluepayView } from '../../../payments/shop/FadaBluepayView';
import { windowPrefab } from '../../../shell/windows/windowPrefab';

const LEFT = -300;
const ROW = 40;

const prefab: Prefab = {
  create() {
    const row = (key: TextKey, i: number) => {
      const value = title('', { x: -LEFT, y: 116 - i * ROW, size: 23, align: 'right', maxWidth: 330 });
      const name = text(g.lang.getContent(key), {
        x: LEFT,
        y: 116 - i * ROW,
        size: 20,
        color: COLOR.inkSoft,
        align: 'left',
      });
      return { name, value };
    };
    const item = row('fada.bluePayItemTitle', 0);
    const price = row('fada.bluePayPrice', 1);
    const fee = row('fada.bluePayServiceCost', 2);
    const sum = row('fada.bluePayCuntCost', 3);
    const code = title('', { size: 36, color: COLOR.amount });
    const heading = title('', { y: 160, size: 28, color: COLOR.tabOn });
    const guidance = text('', { y: -112, size: 18, wrapWidth: 600, color: COLOR.inkSoft });
    const tip = text('', { y: -142, size: 18, wrapWidth: 600, color: COLOR.inkSoft });
    const view = new FadaBluepayView({
      title: heading,
      values: [item.value, price.value, fee.value, sum.value],
      code,
      guidance,
      tip,
    });
    const codeNode = new Node({
      name: 'payment_code',
      y: -58,
      children: [
        frame('well', 612, 56),
        text(g.lang.getContent('fada.paymentCode'), { x: LEFT + 16, size: 19, color: COLOR.inkSoft, align: 'left' }),
        code,
      ],
    });
    code.node.x = 70;
    return windowPrefab({
      component: view,
      title: 'Pembayaran',
      width: 720,
      height: 524,
      content: [
        heading,
        ...[item, price, fee, sum].flatMap(({ name, value }) => [name, value]),
        codeNode,
        guidance,
        tip,
        button({ name: 'btn_confirm', label: 'Konfirmasi', y: -198, width: 220, click: () => view.close() }),
      ],
    });
  },
};
export default prefab;
