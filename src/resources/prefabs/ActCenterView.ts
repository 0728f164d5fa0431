import { ActCenterView } from '../../activities/center/ActCenterView';
import { PANEL } from '../../activities/center/ActivityPanel';
import { g } from '../../core/context';
import { Mask, Node, type Prefab, RichText, ScrollView } from '../../engine';
import { COLOR, text, title } from '../../kit';
import { leftList } from '../../shell/lists/LeftList';
import { spinner } from '../../shell/loading/spinner';
import { windowPrefab } from '../../shell/windows/windowPrefab';

const WIDTH = 860;
const PAPER = { x: 96, y: -29 };
const TEXT_WIDTH = 540;
const TEXT_HEIGHT = 380;

const prefab: Prefab = {
  create() {
    const textTitle = title('', { name: 'text_title', y: 190, size: 30, color: COLOR.tabOn, maxWidth: TEXT_WIDTH });
    const richText = new RichText({
      size: 21,
      lineHeight: 30,
      weight: '700',
      align: 'left',
      color: COLOR.ink,
      maxWidth: TEXT_WIDTH,
    });
    const body = new Node({ name: 'text', anchorY: 1, components: [richText] });
    const scrollView = new ScrollView({ content: body });
    const textPage = new Node({
      name: 'text_page',
      y: -30,
      width: TEXT_WIDTH,
      height: TEXT_HEIGHT,
      components: [scrollView, new Mask()],
      children: [body],
    });
    const hint = text(g.lang.getContent('activityCenter.notActHint'), { size: 24, color: COLOR.inkSoft });
    const miniLoading = spinner();
    const pageLoading = spinner();
    const panels = new Node({ name: 'panels', ...PANEL, children: [pageLoading] });
    const tabs = leftList({
      windowWidth: WIDTH,
      y: PAPER.y,
      height: PANEL.height + 16,
      clicked: (index) => view.onLeftButtonClicked(index),
    });
    const view = new ActCenterView({
      ...{ tabs, panels, textTitle, richText, notActHint: hint.node },
      ...{ miniLoading, pageLoading },
    });
    const right = new Node({ name: 'right', ...PAPER, children: [textTitle, textPage, panels, hint, miniLoading] });
    return windowPrefab({
      component: view,
      title: 'Pusat Kegiatan',
      width: WIDTH,
      hasSide: true,
      content: [right, tabs],
    });
  },
};
export default prefab;
