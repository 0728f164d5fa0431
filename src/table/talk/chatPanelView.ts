import { g } from '../../core/context';
import type { ListKey } from '../../core/lang/textKeys';
import { Button, Component, EditBox, Label, Layout, Mask, Node, type Point, ScrollView } from '../../engine';
import { button, frame, picture, redDot, roundButton, text } from '../../kit';
import { ChatPanel } from './ChatPanel';
import { chatRecord } from './ChatRecord';
import { sayToTable, showEmojiToTable } from './speak';

const PAPER = { x: 43, y: 36, width: 414, height: 496 };
const PAGE = { width: 406, height: 488 };
const FOOT_Y = -262;
const LONGEST_LINE = 30;
const BOX = { width: 322, height: 54 };

const EMOJI_X = [-158.5, -53.5, 51.5, 156.5];
const EMOJI_Y = [-67.5, -183.5, -300.5, -412.5];

const QUICK_REPLIES: Record<string, ListKey & `table.${string}`> = {
  LudraGame: 'table.ludraChatQuickReplyItems',
  KorrinGame: 'table.korrinChatQuickReplyItems',
  OrvelGame: 'table.orvelChatQuickReplyItems',
};

/** The chat of a table scene; it waits beyond the left edge. */
export function chatPanel(): ChatPanel {
  const record = chatRecord(PAGE.width, PAGE.height);
  const pages = [emojiPage(), quickPage(), record.node];
  const tabs = ['icon/smile', 'icon/quick', 'icon/log'].map((icon, i) => tabNode(i, icon, () => panel.onTabClick(i)));
  const background = picture('table/chat', { name: 'bg' }).node;
  const editBox = lineToWrite({ x: -7, y: FOOT_Y });
  const count = redDot({ x: 20, y: 22, count: 0 });
  const speakerBtn = roundButton({ name: 'speaker', icon: 'table/speaker-on', x: -216, y: FOOT_Y });
  speakerBtn.node.addChild(count);
  const sendBtn = button({
    name: 'sendBtn',
    label: g.lang.getContent('common.chatSend'),
    width: 92,
    fontSize: 24,
    x: 204,
    y: FOOT_Y,
  });
  const speakerNumLabel = count.get('label').component(Label);
  const panel = new ChatPanel({ background, tabs, pages, record, editBox, speakerBtn, speakerNumLabel });
  speakerBtn.onClick(() => panel.onSpeakerClick());
  sendBtn.onClick(() => panel.onSendBtnClick());
  editBox.listen({ submitted: () => panel.onSendBtnClick() });
  const paper = frame('paper', PAPER.width, PAPER.height, { x: PAPER.x, y: PAPER.y });
  const sheet = new Node({ name: 'pages', ...PAPER, ...PAGE, components: [new Mask(14)], children: pages });
  new Node({
    name: 'ChatPanel',
    ...panel.hidden,
    active: false,
    components: [panel],
    children: [background, paper, ...tabs, sheet, speakerBtn, editBox, sendBtn],
  });
  return panel;
}

function tabNode(index: number, icon: string, click: () => void): Node {
  return picture('table/chat-tab', {
    name: `tab${index}`,
    x: -208.5,
    y: 232 - index * 106,
    components: [new Button({ click, pressScale: 1 })],
    children: [picture(icon, { name: 'icon', x: -2 })],
  }).node;
}

function emojiPage(): Node {
  const emoji = g.emojiInfo.getShowEmojiIds().map((id, i) =>
    picture('table/chat-emoji', {
      name: `emoji${id}`,
      scale: 0.86,
      x: EMOJI_X[i % EMOJI_X.length],
      y: EMOJI_Y[Math.floor(i / EMOJI_X.length)],
      components: [new Button(() => showEmojiToTable(id))],
      children: [picture(`emoji/chatEmojiBubble_${id}`)],
    }),
  );
  return new Node({ name: 'emojiNode', y: PAGE.height / 2, ...PAGE, anchorY: 1, children: emoji });
}

/** Each game has phrases of its own; which one it is shows when the chat opens. */
class QuickReplies extends Component {
  override onLoad(): void {
    const lines = g.lang.getContent(QUICK_REPLIES[g.curScene] ?? 'table.chatQuickReplyItems');
    for (const line of lines) this.node.addChild(quickReply(line));
  }
}

function quickPage(): Node {
  const layout = new Layout({ gap: 10, padding: 10 });
  const content = new Node({
    name: 'content',
    width: PAGE.width,
    anchorY: 1,
    components: [new QuickReplies(), layout],
  });
  return new Node({ name: 'quickReplyNode', ...PAGE, components: [new ScrollView({ content })], children: [content] });
}

function quickReply(line: string): Node {
  const words = text(line, { x: -176, size: 21, align: 'left', maxWidth: 352 });
  return new Node({
    name: 'quickReply',
    width: 394,
    height: 56,
    components: [new Button({ click: () => sayToTable(line), pressScale: 0.97 })],
    children: [frame('row', 394, 56), words],
  });
}

function lineToWrite(place: Point): EditBox {
  const label = text('', { x: -BOX.width / 2 + 18, size: 20, align: 'left', maxWidth: BOX.width - 36 });
  const placeholder = g.lang.getContent('common.inputPlaceHolder');
  const editBox = new EditBox({ label, placeholder, maxLength: LONGEST_LINE });
  new Node({
    name: 'editBox',
    ...place,
    ...BOX,
    components: [editBox],
    children: [frame('well', BOX.width, BOX.height), label],
  });
  return editBox;
}
