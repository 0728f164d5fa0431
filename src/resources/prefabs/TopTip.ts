import { Button, Mask, Node, type Prefab, RichText } from '../../engine';
import { button, COLOR, frame, picture } from '../../kit';
import { TopTip } from '../../shell/tips/TopTip';

const HEIGHT = 50;

const prefab: Prefab = {
  create() {
    const richText = new RichText({ size: 22, weight: '800', color: COLOR.light });
    const maskNode = new Node({
      name: 'mask',
      height: HEIGHT - 8,
      components: [new Mask()],
      children: [new Node({ name: 'rich_text', components: [richText] })],
    });
    const answer = button({ name: 'operate_btn', size: 'small', label: '', width: 104, fontSize: 19 });
    answer.node.scale = 0.82;
    const operateNode = new Node({ name: 'operate_node', active: false, children: [answer] });
    const close = picture('kit/cross', {
      name: 'close_btn',
      components: [new Button({ click: () => tip.onCloseButtonClicked() })],
    });
    const touchContentNode = new Node({ name: 'touch_content', height: HEIGHT + 12 });
    const bar = frame('panel-flat', 0, HEIGHT, { name: 'bar' });
    const icon = picture('kit/news');
    const contentNode = new Node({
      name: 'content',
      children: [touchContentNode, bar, icon, maskNode, operateNode, close],
    });
    const tip = new TopTip({
      contentNode,
      touchContentNode,
      barNode: bar.node,
      iconNode: icon.node,
      closeNode: close.node,
      maskNode,
      richText,
      operateNode,
      operateBtnLabel: answer.label,
    });
    answer.onClick(() => tip.onButtonClicked());
    return new Node({ name: 'TopTip', components: [tip], children: [contentNode] });
  },
};
export default prefab;
