import { PANEL } from '../../activities/center/ActivityPanel';
import { activityPicture } from '../../activities/center/ActivityPicture';
import { CustomTask } from '../../activities/center/CustomTask';
import { g } from '../../core/context';
import { Mask, Node, type Prefab, RichText, ScrollView, Shape } from '../../engine';
import { COLOR, text, title } from '../../kit';
import { spinner } from '../../shell/loading/spinner';

const BANNER = { width: PANEL.width, height: 118 };
const LIST = { width: PANEL.width, height: 262 };
const LEFT = -PANEL.width / 2 + 14;
const RULES = { y: -206, width: PANEL.width - 28, height: 48 };

const prefab: Prefab = {
  create() {
    const banner = activityPicture(BANNER);
    banner.node.y = (PANEL.height - BANNER.height) / 2;
    const rows = new Node({ name: 'rows', y: -46 });
    const list = new Node({ name: 'content', width: LIST.width, anchorY: 1, children: [rows] });
    const scrollView = new ScrollView({ content: list });
    const tasks = new Node({
      name: 'task_list',
      y: -18,
      ...LIST,
      components: [scrollView, new Mask()],
      children: [list],
    });
    const time = text('', { name: 'time', x: -LEFT, y: -166, size: 17, color: COLOR.inkSoft, align: 'right' });
    const ruleTitle = title(g.lang.getContent('activityCenter.rule'), {
      x: LEFT,
      y: -166,
      size: 22,
      color: COLOR.tabOn,
      align: 'left',
    });
    const rules = new RichText({
      size: 17,
      lineHeight: 21,
      weight: '700',
      align: 'left',
      color: COLOR.ink,
      maxWidth: RULES.width,
    });
    const lines = new Node({ name: 'rules', x: -RULES.width / 2, anchorX: 0, anchorY: 1, components: [rules] });
    const page = new Node({
      ...RULES,
      components: [new ScrollView({ content: lines }), new Mask()],
      children: [lines],
    });
    const line = new Shape({ kind: 'rect', width: PANEL.width - 28, height: 2, fill: 0xe9c98f });
    const foot = new Node({ name: 'foot', y: -150, components: [line] });
    const content = new Node({ name: 'content', children: [banner, foot, ruleTitle, time, page] });
    const miniLoading = spinner();
    const view = new CustomTask({ picture: banner, scrollView, time, rules, content, miniLoading });
    return new Node({ name: 'CustomTask', ...PANEL, components: [view], children: [content, tasks, miniLoading] });
  },
};
export default prefab;
