import { Node, type Prefab } from '../../engine';
import { COLOR, frame, text, title } from '../../kit';
import { type LuckyCode, LuckyFadaMyCode } from '../../payments/luckyDraw/LuckyFadaMyCode';
import { longList } from '../../shell/lists/LongList';
import { windowPrefab } from '../../shell/windows/windowPrefab';

const ROW = { width: 480, height: 54 };

const codeRow = ({ code }: LuckyCode, index: number): Node =>
  new Node({
    ...{ name: 'lucky_code', ...ROW },
    children: [
      frame('row', ROW.width, ROW.height),
      text(`${index + 1}.`, { x: -200, size: 22, color: COLOR.inkSoft, align: 'left' }),
      title(code, { size: 29, color: COLOR.amount }),
    ],
  });

const prefab: Prefab = {
  create() {
    const codes = longList({ y: -29, width: ROW.width + 16, height: 326, pitch: ROW.height + 8, row: codeRow });
    return windowPrefab({
      ...{ component: new LuckyFadaMyCode(codes), title: 'Kode Saya', width: 640, height: 440 },
      content: [codes],
    });
  },
};
export default prefab;
