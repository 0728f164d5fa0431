import { g } from '../../core/context';
import type { Prefab } from '../../engine';
import { VindleNewGuideRewardView } from '../../games/vindle/guide/VindleNewGuideRewardView';
import { button, COLOR, picture, text, title } from '../../kit';
import { windowPrefab } from '../../shell/windows/windowPrefab';

const WIDTH = 640;

const prefab: Prefab = {
  create() {
    const view = new VindleNewGuideRewardView();
    const chips = g.user.newPlayerGuide?.vindle.reward.chips ?? 0;
    const words = { wrapWidth: WIDTH - 100, align: 'center' } as const;
    return windowPrefab({
      component: view,
      title: 'Hadiah Pemula',
      width: WIDTH,
      height: 470,
      content: [
        text(g.lang.getContent('noviceGuide.getRewardDescText'), { ...words, y: 126, size: 23 }),
        picture('light/glow', { y: 34, width: 300, height: 190, opacity: 170 }),
        picture('icon/gift', { y: 50, scale: 1.5 }),
        title(g.func.formatThousands(chips), { name: 'reward', y: -40, size: 42, color: COLOR.amount }),
        button({
          name: 'btn_get_reward',
          label: g.lang.getContent('common.getAward'),
          y: -112,
          width: 230,
          click: () => view.onGetRewardClick(),
        }),
        text(g.lang.getContent('noviceGuide.entranceDescText'), { ...words, y: -178, size: 18, color: COLOR.inkSoft }),
      ],
    });
  },
};
export default prefab;
