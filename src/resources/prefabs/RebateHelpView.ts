import type { Prefab } from '../../engine';
import { RebateHelpView } from '../../payments/rebate/RebateHelpView';
import { numberedRules } from '../../shell/lists/numberedRules';
import { windowPrefab } from '../../shell/windows/windowPrefab';

const RULES = [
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
      content: [numberedRules(RULES, 520, { y: -25 })],
    }),
};
export default prefab;
