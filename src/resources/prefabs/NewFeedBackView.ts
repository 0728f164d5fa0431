import { display, Layout, Mask, Node, type Prefab, ScrollView } from '../../engine';
import { button, frame } from '../../kit';
import { BAR, shopWindow } from '../../payments/shop/shopWindow';
import { leftList } from '../../shell/lists/LeftList';
import { NewFeedBackView } from '../../social/feedback/NewFeedBackView';

const MARGIN = 16;
/** The tabs have as much room as in a window of the usual kind. */
const COLUMN = 208 + MARGIN;
const FOOT = 84;

const prefab: Prefab = {
  create() {
    const width = display.width - COLUMN - MARGIN;
    const height = display.height - BAR - 2 * MARGIN;
    const [x, y] = [(COLUMN - MARGIN) / 2, -BAR / 2];
    const content = new Node({ name: 'content', width: width - 32, anchorY: 1 });
    content.addComponent(new Layout({ gap: 8, padding: 12 }));
    const questions = new ScrollView({ content });
    const list = new Node({
      name: 'questions',
      x,
      y: y + FOOT / 2,
      width: width - 12,
      height: height - FOOT - 6,
      components: [questions, new Mask(14)],
      children: [content],
    });
    const tabs = leftList({
      windowWidth: display.width - 2 * MARGIN,
      y,
      height,
      clicked: (index) => view.onTabClick(index),
    });
    const contact = button({
      name: 'btn_contact',
      label: 'Hubungi CS',
      width: 240,
      x,
      y: y - height / 2 + FOOT / 2,
      click: () => view.onContactClick(),
    });
    const view = new NewFeedBackView({ tabs, questions });
    return shopWindow({
      component: view,
      title: 'Layanan Pelanggan',
      content: [frame('paper', width, height, { x, y }), list, tabs, contact],
    });
  },
};
export default prefab;
