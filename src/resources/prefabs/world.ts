import { g } from '../../core/context';
import { Button, display, Label, Layout, Mask, Node, type Prefab, ScrollView, Shape } from '../../engine';
import { button, COLOR, closeButton, frame, goldTitle, input, picture, redDot, roundButton, text } from '../../kit';
import { WorldChat, type WorldChatParts } from '../../social/worldChat/WorldChat';
import { TICKER_HEIGHT, WorldTicker } from '../../social/worldChat/WorldTicker';
import { exchangeButton } from '../../social/worldChat/worldMessageItem';

const HORN = 0.62;
const HEAD = 76;
const FOOT = 84;
const SIDE = 40;

function worldTicker(pull: () => void): WorldTicker {
  const label = text('', { size: 20, color: COLOR.light, align: 'left' });
  const exchange = exchangeButton({});
  const line = new Node({ name: 'line', children: [label, exchange] });
  const mask = new Node({ name: 'mask', height: TICKER_HEIGHT, components: [new Mask()], children: [line] });
  const ground = new Shape();
  const rim = frame('pill', 0, TICKER_HEIGHT).node;
  const horn = roundButton({ name: 'btn_pull', icon: 'table/speaker-on', click: pull }).node;
  horn.scale = HORN;
  const ticker = new WorldTicker({ ground, rim, horn, mask, line, label, exchange });
  new Node({
    name: 'ticker',
    active: false,
    height: TICKER_HEIGHT,
    // a finger needs no more than the words
    components: [ticker, new Button({ click: pull, pressScale: 1 })],
    children: [new Node({ name: 'ground', components: [ground] }), rim, mask, horn],
  });
  return ticker;
}

/** As wide and high as the display is. */
function chatParts(chat: WorldChat): WorldChatParts {
  const { width, height } = display;
  const cover = new Node({
    name: 'cover',
    width: width + 2,
    height,
    components: [new Shape({ kind: 'rect', width: width + 2, height, fill: COLOR.night })],
  });
  const content = new Node({
    name: 'content',
    width: width - 2 * SIDE,
    anchorY: 1,
    components: [new Layout({ gap: 8, padding: 8 })],
  });
  const list = new ScrollView({ content });
  const view = new Node({
    name: 'messages',
    y: (FOOT - HEAD) / 2,
    width,
    height: height - HEAD - FOOT,
    components: [list, new Mask()],
    children: [content],
  });
  const editBox = input({
    name: 'world_input',
    x: -10,
    width: width - 290,
    height: 54,
    placeholder: 'Gunakan broadcast penuh',
    submitted: () => chat.onSendBtnClick(),
  });
  const count = redDot({ x: 22, y: 18, count: 0 });
  const speaker = picture('table/speaker-on', { name: 'speakers', x: 60 - width / 2, width: 52, height: 52 }).node;
  speaker.addChild(count);
  const send = button({
    name: 'btn_send',
    label: g.lang.getContent('common.submit'),
    width: 108,
    fontSize: 25,
    x: width / 2 - 72,
    click: () => chat.onSendBtnClick(),
  });
  const foot = new Node({
    name: 'foot',
    y: (FOOT - height) / 2,
    children: [frame('bar', width + 40, FOOT + 16, { y: -12 }), speaker, editBox.node, send],
  });
  const close = closeButton(() => chat.onCloseClick(), { x: width / 2 - 35, y: height / 2 - 38 });
  const title = goldTitle('Chat Umum', { name: 'label_title', size: 34, y: (height - HEAD) / 2 });
  const panel = new Node({ name: 'panel', width, height, children: [cover, title, view, foot, close] });
  return { panel, cover, list, editBox, countLabel: count.get('label').component(Label) };
}

const prefab: Prefab = {
  create() {
    const ticker = worldTicker(() => chat.pullOnClick());
    const chat = new WorldChat(ticker, chatParts);
    return new Node({ name: 'world', components: [chat], children: [ticker.node] });
  },
};
export default prefab;
