import { Layout, Mask, Node, type Prefab, ScrollView } from '../../engine';
import { button } from '../../kit';
import { leftList } from '../../shell/lists/LeftList';
import { windowPrefab } from '../../shell/windows/windowPrefab';
import { NewFeedBackView } from '../../social/feedback/NewFeedBackView';

const WIDTH = 860;
const PAPER = { x: 96, y: -29, width: 636, height: 482 };
const FOOT = 84;

const prefab: Prefab = {
  create() {
    const content = new Node({ name: 'content', width: PAPER.width - 32, anchorY: 1 });
    content.addComponent(new Layout({ direction: 'down', gap: 8, padding: 12, fit: true }));
    const questions = new ScrollView({ content });
    const list = new Node({
      name: 'questions',
      x: PAPER.x,
      y: PAPER.y + FOOT / 2,
      width: PAPER.width - 12,
      height: PAPER.height - FOOT - 6,
      components: [questions, new Mask(14)],
      children: [content],
    });
    const tabs = leftList({
      windowWidth: WIDTH,
      y: PAPER.y,
      height: PAPER.height,
      clicked: (index) => view.onTabClick(index),
    });
    const contact = button({
      name: 'btn_contact',
      label: 'Hubungi CS',
      width: 240,
      x: PAPER.x,
      y: PAPER.y - PAPER.height / 2 + FOOT / 2,
      click: () => view.onContactClick(),
    });
    const view = new NewFeedBackView({ tabs, questions });
    return windowPrefab({
      component: view,
      title: 'Bantuan & Saran',
      width: WIDTH,
      hasSide: true,
      content: [list, tabs, contact],
    });
  },
};
export default prefab;
