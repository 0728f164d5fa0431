import { LAMPS } from '../../../activities/timedAward/lamps';
import { PITCH, Reel } from '../../../activities/timedAward/Reel';
import { TimedAwardView } from '../../../activities/timedAward/TimedAwardView';
import { Mask, Node, type Prefab } from '../../../engine';
import { button, picture } from '../../../kit';
import { spinner } from '../../../shell/loading/spinner';
import { TransparentCover } from '../../../shell/windows/TransparentCover';
import { windowPrefab } from '../../../shell/windows/windowPrefab';
import { REELS } from '../../art/lib/timedAward';

const MACHINE_Y = 40;
const CLAIM_Y = -126;
const SIGNS = ['$', ...'0123456789'];

function reelNode(x: number): Reel {
  const strip = new Node({
    name: 'num_node',
    children: SIGNS.map((sign, i) => picture(`texture/package/time_award_font/${sign}`, { y: PITCH * i })),
  });
  const reel = new Reel(strip);
  new Node({
    name: 'reel',
    x,
    components: [reel],
    children: [
      new Node({ name: 'mask_node', width: 68, height: 77, components: [new Mask(9)], children: [strip] }),
      picture('bonus/reel-shade'),
    ],
  });
  return reel;
}

const prefab: Prefab = {
  create() {
    const reels = REELS.map(reelNode);
    const lamps = LAMPS.map(({ x, y }) => picture('bonus/lamp-off', { name: 'lamp', x, y }));
    const claim = button({ name: 'btn_award', label: '', width: 236, y: CLAIM_Y, click: () => view.onBtnClick() });
    const miniLoading = spinner({ y: CLAIM_Y });
    const windowCover = new Node({ name: 'windowCover', z: 20, components: [new TransparentCover()] });
    const view = new TimedAwardView({ claim, reels, lamps, miniLoading, windowCover });
    return windowPrefab({
      component: view,
      title: 'Bonus',
      width: 640,
      height: 440,
      content: [
        picture('light/glow', { y: MACHINE_Y, width: 600, height: 320 }),
        picture('bonus/machine', { y: MACHINE_Y, scale: 1.2, children: [...reels, ...lamps] }),
        picture('texture/package/payment/payment_chips_05', { x: -214, y: CLAIM_Y + 6 }),
        picture('icon/chest', { x: 214, y: CLAIM_Y, scale: 1.7 }),
        claim,
        miniLoading,
        windowCover,
      ],
    });
  },
};
export default prefab;
