import { PANEL } from '../../activities/center/ActivityPanel';
import { activityPicture } from '../../activities/center/ActivityPicture';
import { CustomPointPlay } from '../../activities/pointPlay/CustomPointPlay';
import { customPointPlayItem, PANEL_ROW } from '../../activities/pointPlay/CustomPointPlayItem';
import { Node, type Prefab } from '../../engine';
import { button, COLOR, text, title } from '../../kit';
import { longList } from '../../shell/lists/LongList';
import { spinner } from '../../shell/loading/spinner';
import { timeLeft } from '../../shell/TimeLeft';

const BUTTONS_Y = -184;
const ON_PICTURE = { color: COLOR.light, outline: COLOR.outline };

const prefab: Prefab = {
  create() {
    const picture = activityPicture();
    const nothing = text('Belum ada peringkat saat ini', { name: 'no_rank_desc', size: 21, ...ON_PICTURE });
    const ranking = longList({
      name: 'ranking',
      y: 4,
      width: PANEL_ROW.width + 16,
      height: 168,
      pitch: 56,
      row: customPointPlayItem,
      nothing: nothing.node,
    });
    const own = new Node({ name: 'own', y: -124 });
    const tip = title('', { name: 'tip', y: 144, size: 23, ...ON_PICTURE, color: COLOR.gold });
    const period = text('', { name: 'period', y: 114, size: 17, ...ON_PICTURE });
    const left = timeLeft({ units: 'days', size: 21, words: ON_PICTURE, x: -224, y: BUTTONS_Y + 10 });
    const goButton = button({
      name: 'go_play_btn',
      label: '',
      size: 'small',
      width: 200,
      x: -12,
      y: BUTTONS_Y,
      click: () => panel.onGoPlayClick(),
    });
    const details = button({
      name: 'details_btn',
      label: 'Rincian',
      tone: 'blue',
      size: 'small',
      width: 160,
      x: 196,
      y: BUTTONS_Y,
      click: () => panel.onDetailClick(),
    });
    const content = new Node({
      name: 'content',
      ...PANEL,
      children: [ranking, own, tip, period, left, goButton, details],
    });
    const miniLoading = spinner();
    const panel = new CustomPointPlay({
      picture,
      content,
      ranking,
      own,
      tip,
      period,
      timeLeft: left,
      goButton,
      miniLoading,
    });
    return new Node({
      name: 'CustomPointPlay',
      ...PANEL,
      components: [panel],
      children: [picture, content, miniLoading],
    });
  },
};
export default prefab;
