import { PointPlayView } from '../../activities/pointPlay/PointPlayView';
import { COLUMNS, pointPlayViewItem, ROW } from '../../activities/pointPlay/PointPlayViewItem';
import { g } from '../../core/context';
import type { Label, Prefab } from '../../engine';
import { COLOR, frame, helpButton, text, title } from '../../kit';
import { longList } from '../../shell/lists/LongList';
import { spinner } from '../../shell/loading/spinner';
import { timeLeft } from '../../shell/TimeLeft';
import { windowPrefab } from '../../shell/windows/windowPrefab';

const LEFT = -400;
const HEADS_Y = 122;
const LIST = { y: -31, height: 280 };
const OWN = { y: -226, height: 66 };

/** What a number of the own line means, and the number. */
function figure(name: string, words: string, x: number): { caption: Label; value: Label } {
  return {
    caption: text(words, { x, y: 15, size: 16, color: COLOR.inkSoft }),
    value: title('-', { name, x, y: -11, size: 27, color: COLOR.amount }),
  };
}

const prefab: Prefab = {
  create() {
    const words = (key: 'rankLabel' | 'nameLabel' | 'pointLabel' | 'awardLabel' | 'descLabel') =>
      g.lang.getContent(`pointPlay.${key}`);
    const columnTitle = (content: string, x: number, align?: 'left') =>
      title(content, { x, y: HEADS_Y, size: 20, color: COLOR.tabOn, align });
    const nothing = text('Belum ada peringkat saat ini', { name: 'no_rank_desc', size: 22, color: COLOR.inkSoft });
    const ranking = longList({
      name: 'ranking',
      ...LIST,
      width: ROW.width + 16,
      pitch: 56,
      row: pointPlayViewItem,
      nothing: nothing.node,
    });
    const period = text('', { name: 'period', x: LEFT, y: 164, size: 18, color: COLOR.inkSoft, align: 'left' });
    const left = timeLeft({ units: 'days', size: 21, x: 326, y: 184 });
    const figures = {
      rank: figure('own_rank', words('rankLabel'), -300),
      point: figure('own_point', words('pointLabel'), -100),
      playCount: figure('own_play_count', 'Set', 100),
      prize: figure('own_prize', words('awardLabel'), 300),
    };
    const own = frame('row-on', ROW.width, OWN.height, { name: 'own', y: OWN.y }).node;
    for (const { caption, value } of Object.values(figures)) {
      own.addChild(caption.node);
      own.addChild(value.node);
    }
    const miniLoading = spinner({ y: LIST.y });
    const view = new PointPlayView({
      ranking,
      period,
      timeLeft: left,
      own: {
        rank: figures.rank.value,
        point: figures.point.value,
        playCount: figures.playCount.value,
        prize: figures.prize.value,
      },
      miniLoading,
    });
    return windowPrefab({
      component: view,
      title: 'Raja Poin',
      content: [
        text(words('descLabel'), { x: LEFT, y: 190, size: 19, align: 'left' }),
        period,
        text('Sisa waktu', { x: 248, y: 184, size: 18, color: COLOR.inkSoft, align: 'right' }),
        left,
        columnTitle(words('rankLabel'), COLUMNS.place),
        columnTitle(words('nameLabel'), COLUMNS.name, 'left'),
        columnTitle(words('pointLabel'), COLUMNS.point),
        columnTitle(words('awardLabel'), COLUMNS.prize),
        ranking,
        own,
        helpButton({
          name: 'help_btn',
          x: LEFT + 14,
          y: 250,
          click: () => view.onHelpClick(),
        }),
        miniLoading,
      ],
    });
  },
};
export default prefab;
