import { Layout, Mask, Node, type Prefab, ScrollView } from '../../engine';
import { leftList } from '../../shell/lists/LeftList';
import { spinner } from '../../shell/loading/spinner';
import { windowPrefab } from '../../shell/windows/windowPrefab';
import { HelpView } from '../../table/help/HelpView';
import { PAGE_WIDTH } from '../../table/help/helpPage';

const WIDTH = 860;
const PAPER = { x: 96, y: -29, height: 482 };

const prefab: Prefab = {
  create() {
    const content = new Node({ name: 'content', width: PAGE_WIDTH, anchorY: 1 });
    content.addComponent(new Layout({ padding: 8 }));
    const scrollView = new ScrollView({ content });
    const pages = new Node({
      name: 'right_list_view',
      x: PAPER.x,
      y: PAPER.y,
      width: PAGE_WIDTH + 12,
      height: PAPER.height - 14,
      components: [scrollView, new Mask()],
      children: [content],
    });
    const tabs = leftList({
      windowWidth: WIDTH,
      y: PAPER.y,
      height: PAPER.height,
      clicked: (index) => view.onLeftButtonClicked(index),
    });
    const miniLoading = spinner({ x: PAPER.x, y: PAPER.y });
    const view = new HelpView({ tabs, scrollView, miniLoading });
    return windowPrefab({
      component: view,
      title: 'Bantuan',
      width: WIDTH,
      hasSide: true,
      content: [pages, tabs, miniLoading],
    });
  },
};
export default prefab;
