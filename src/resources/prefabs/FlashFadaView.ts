import { type Button, Node, type Prefab } from '../../engine';
import { button, COLOR, frame, picture, title } from '../../kit';
import { FlashFadaView } from '../../payments/offers/FlashFadaView';
import { OPERATORS, OperatorBox } from '../../payments/offers/OperatorBox';
import { spinner } from '../../shell/loading/spinner';
import { windowPrefab } from '../../shell/windows/windowPrefab';

const ROW_Y = -150;
const DIGITS = [-84, -36, 36, 84];
const OPERATOR = { width: 164, height: 50 };

function clock() {
  const digits = DIGITS.map((x) => title('0', { name: 'digit', x, y: 1, size: 38, color: COLOR.pill }));
  const children = [
    ...DIGITS.map((x) => frame('pill', 44, 50, { x })),
    title(':', { size: 38, color: COLOR.tabOn }),
    ...digits,
  ];
  return { digits, node: new Node({ name: 'clock', y: 112, children }) };
}

/** The list opens upwards over the goods. */
function operatorBox(): OperatorBox {
  const entry = (i: number): Button =>
    button({
      name: `operator${i}`,
      label: '',
      tone: 'blue',
      size: 'small',
      width: OPERATOR.width,
      y: OPERATOR.height * i,
      fontSize: 20,
    });
  const [chosen, ...others] = OPERATORS.map((_, i) => entry(i));
  const triangle = picture('shop/arrow', { name: 'triangle', x: 63, scaleX: 0.7, scaleY: -0.7 }).node;
  chosen!.node.addChild(triangle);
  const list = new Node({ name: 'operator_list', children: others });
  const box = new OperatorBox({ buttons: [chosen!, ...others], list, triangle });
  new Node({ name: 'operator_box', x: -8, y: ROW_Y, z: 1, components: [box], children: [chosen!, list] });
  return box;
}

const prefab: Prefab = {
  create() {
    const { digits, node: clockNode } = clock();
    const goods = new Node({ name: 'goods', y: -12 });
    const price = title('', { name: 'price', x: -200, y: ROW_Y, size: 36, color: 0xd02636 });
    const operators = operatorBox();
    const miniLoading = spinner({ y: -12 });
    const buyButton = button({
      name: 'btn_buy',
      label: 'Beli',
      tone: 'amber',
      width: 200,
      x: 190,
      y: ROW_Y,
      click: () => view.buyOnClick(),
    });
    const view = new FlashFadaView({ digits, goods, price, buyButton, operators, miniLoading });
    return windowPrefab({
      component: view,
      title: 'Penawaran Terbatas',
      width: 640,
      height: 440,
      content: [clockNode, goods, price, buyButton, operators, miniLoading],
    });
  },
};
export default prefab;
