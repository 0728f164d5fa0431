import { FeaturedPage } from '../../../activities/tasks/FeaturedPage';
import { NewTaskView } from '../../../activities/tasks/NewTaskView';
import { BAR_LENGTH, type BoxSpot, TaskBoxes } from '../../../activities/tasks/TaskBoxes';
import { taskRows } from '../../../activities/tasks/TaskRows';
import { g } from '../../../core/context';
import { Mask, Node, type Prefab, ScrollView } from '../../../engine';
import { COLOR, frame, picture, progressBar, text, title } from '../../../kit';
import { leftList } from '../../../shell/lists/LeftList';
import { spinner } from '../../../shell/loading/spinner';
import { windowPrefab } from '../../../shell/windows/windowPrefab';

const WIDTH = 860;
const PAPER = { x: 96, y: -29, width: 620, height: 466 };
/** The boxes and their bar, above the cards. */
const HEAD = 118;
const ROW_WIDTH = 604;
const BOXES = ['silver', 'gold', 'gem'];
const BOX = { width: 74, height: 66 };

function cardList(): ScrollView {
  const content = new Node({ name: 'content', width: PAPER.width, anchorY: 1 });
  const scrollView = new ScrollView({ content });
  new Node({
    name: 'featured_list',
    y: -HEAD / 2,
    width: PAPER.width,
    height: PAPER.height - HEAD,
    components: [scrollView, new Mask(14)],
    children: [content],
  });
  return scrollView;
}

function boxSpot(kind: string): BoxSpot {
  const closed = `activity/box-${kind}`;
  const box = picture(closed, { name: 'box', ...BOX });
  const label = title('', { y: -46, size: 19, color: COLOR.inkSoft });
  const holder = new Node({ name: `box_${kind}`, y: 12, children: [box, label] });
  return { holder, box, label, closed, open: `${closed}-open` };
}

function taskBoxes(): TaskBoxes {
  const spots = BOXES.map(boxSpot);
  const bar = progressBar({ name: 'box_progress', width: BAR_LENGTH, height: 20 });
  const rewardIcon = picture('kit/coin', { name: 'reward_icon', x: -34, width: 34, height: 34 });
  const rewardLabel = title('', { name: 'reward_label', x: -12, size: 26, color: COLOR.gold, align: 'left' });
  const reward = [rewardIcon, rewardLabel];
  const bubble = frame('plate', 128, 54, { name: 'reward_bubble', y: -62, z: 1, children: reward }).node;
  const boxes = new TaskBoxes({ spots, bar, bubble, rewardIcon, rewardLabel });
  const children = [bar, ...spots.map(({ holder }) => holder), bubble];
  new Node({ name: 'boxes', y: PAPER.height / 2 - 56, z: 1, components: [boxes], children });
  return boxes;
}

const prefab: Prefab = {
  create() {
    const boxes = taskBoxes();
    const cards = cardList();
    const loadingCards = spinner();
    const hint = text(g.lang.getContent('task.noTask'), { name: 'hint', size: 24, color: COLOR.inkSoft });
    const featured = new FeaturedPage({ boxes, scrollView: cards, miniLoading: loadingCards, hint: hint.node }, () =>
      view.showRedDots(),
    );
    new Node({ name: 'featured', components: [featured], children: [cards, boxes, hint, loadingCards] });
    const miniLoading = spinner({ x: PAPER.x, y: PAPER.y });
    const tabs = leftList({
      windowWidth: WIDTH,
      y: PAPER.y,
      height: PAPER.height + 16,
      clicked: (index) => view.onLeftButtonClicked(index),
    });
    const lists = new Node({ name: 'right', x: PAPER.x, y: PAPER.y, children: [featured] });
    const view = new NewTaskView({
      tabs,
      featured,
      createList: () => taskRows({ name: 'task_list', width: PAPER.width, height: PAPER.height, rowWidth: ROW_WIDTH }),
      lists,
      miniLoading,
    });
    return windowPrefab({
      component: view,
      title: 'Tugas',
      width: WIDTH,
      hasSide: true,
      content: [lists, tabs, miniLoading],
    });
  },
};
export default prefab;
