import type { Prefab } from '../../engine';
import { text } from '../../kit';
import { RebateHelpView } from '../../payments/rebate/RebateHelpView';
import { windowPrefab } from '../../shell/windows/windowPrefab';

const LINES = [
  '1.Setelah membeli paket akan mendapatkan bonus heri-1 segalanya.',
  '2.Bonus rebate harus mebuka halama paket baru bisa mengambil.',
  '3.Jika hari ini tidak login permainan maka akan tidak bisa ambil bonus hari ini lagi.',
];

const prefab: Prefab = {
  create: () =>
    windowPrefab({
      component: new RebateHelpView(),
      title: 'Bantuan',
      width: 600,
      height: 380,
      head: 66,
      content: LINES.map((line, i) =>
        text(line, { x: -260, y: 64 - i * 74, size: 21, align: 'left', wrapWidth: 520, lineHeight: 27 }),
      ),
    }),
};
export default prefab;
