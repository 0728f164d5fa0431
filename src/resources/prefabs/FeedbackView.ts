import { g } from '../../core/context';
import { Button, Layout, Mask, Node, type Prefab, ScrollView } from '../../engine';
import { button, closeButton, frame, input, picture } from '../../kit';
import { spinner } from '../../shell/loading/spinner';
import { windowPrefab } from '../../shell/windows/windowPrefab';
import { ITEM_WIDTH } from '../../social/feedback/FeedbackItem';
import { FeedbackView } from '../../social/feedback/FeedbackView';
import { PictureSlot } from '../../social/feedback/PictureSlot';

const LIST = { y: 14, height: 380 };
const FOOT = -226;
const LEFT = -404;
const SLOT = { width: 92, height: 70 };
const SEND = 150;

function slot(): PictureSlot {
  const chosen = picture('kit/well', { name: 'chosen', width: SLOT.width - 8, height: SLOT.height - 8 });
  const remove = closeButton(() => control.clear(), {
    name: 'btn_remove',
    x: SLOT.width / 2 - 4,
    y: SLOT.height / 2 - 4,
  });
  remove.node.scale = 0.6;
  const control = new PictureSlot(chosen, remove.node);
  new Node({
    name: 'picture_slot',
    x: LEFT + SLOT.width / 2,
    y: FOOT,
    ...SLOT,
    components: [control, new Button({ click: () => control.onClick() })],
    children: [
      frame('well', SLOT.width, SLOT.height),
      picture('icon/camera', { width: 46, height: 46 }),
      chosen,
      remove,
    ],
  });
  return control;
}

const prefab: Prefab = {
  create() {
    const layout = new Layout({ gap: 6, padding: 10 });
    const content = new Node({ name: 'content', width: ITEM_WIDTH, anchorY: 1, components: [layout] });
    const messages = new ScrollView({ content });
    const list = new Node({
      name: 'messages',
      ...LIST,
      width: 816,
      components: [messages, new Mask(14)],
      children: [content],
    });
    const pictureSlot = g.func.isNativePlatform() ? slot() : undefined;
    const left = LEFT + (pictureSlot ? SLOT.width + 14 : 0);
    const right = -LEFT - SEND - 12;
    const editBox = input({
      name: 'feedback_input',
      x: (left + right) / 2,
      y: FOOT,
      width: right - left,
      height: 66,
      size: 20,
      isMultiline: true,
      placeholder: g.lang.getContent('feedback.inputTips'),
    });
    const send = button({
      name: 'btn_send',
      label: g.lang.getContent('common.chatSend'),
      width: SEND,
      x: -LEFT - SEND / 2,
      y: FOOT,
      click: () => view.onSendClick(),
    });
    const miniLoading = spinner({ y: LIST.y });
    const view = new FeedbackView({ messages, layout, editBox, pictureSlot, miniLoading });
    return windowPrefab({
      component: view,
      title: 'Layanan Pelanggan',
      content: [list, ...(pictureSlot ? [pictureSlot] : []), editBox, send, miniLoading],
    });
  },
};
export default prefab;
