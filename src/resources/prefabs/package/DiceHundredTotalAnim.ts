import { Node, type Prefab } from '../../../engine';
import { DiceHundredTotalAnim } from '../../../hundred/windows/HundredTotalAnim';
import { totalAnimPrefab } from '../../../hundred/windows/totalAnimPrefab';
import { button, COLOR, frame, title } from '../../../kit';

const prefab: Prefab = {
  create() {
    const seconds = title('', { name: 'countdown', size: 26, color: COLOR.gold });
    const okButton = button({ name: 'btn_yes', label: 'Setuju', width: 150, x: -28, click: () => view.onYesClick() });
    const oval = frame('pill', 52, 40, { x: 82, y: 2, children: [seconds] });
    const wayOut = new Node({ name: 'way_out', y: -148, active: false, children: [okButton, oval] });
    let view!: DiceHundredTotalAnim;
    return totalAnimPrefab(
      'spine/HiloTotalAnim/HiloTotalAnim',
      (parts) => {
        view = new DiceHundredTotalAnim(parts, wayOut, seconds);
        return view;
      },
      [wayOut],
    );
  },
};
export default prefab;
