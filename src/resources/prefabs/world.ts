import { g } from '../../core/context';
import { display, Label, Layout, Mask, Node, type Prefab, ScrollView, Shape } from '../../engine';
import { button, COLOR, closeButton, frame, goldTitle, input, picture, redDot, roundButton, text } from '../../kit';
import { WorldChat } from '../../social/worldChat/WorldChat';
import { tickerWidth, WorldTicker } from '../../social/worldChat/WorldTicker';
import { exchangeButton } from '../../social/worldChat/worldMessageItem';

const TICKER_HEIGHT = 38;
const TICKER_PADDING = 15;
const HEAD = 76;
const FOOT = 84;
const SIDE = 40;
/** The operator says no more than this. */
const LONGEST_LINE = 120;

function worldTicker(pull: () => void): WorldTicker {
  const width = tickerWidth();
  const label = text('', { size: 21, color: COLOR.light, align: 'left' });
  const exchange = exchangeButton({});
  const line = new Node({ name: 'line', children: [label, exchange] });
  const mask = new Node({
    name: 'mask',
    x: TICKER_PADDING,
    width: width - 2 * TICKER_PADDING,
    height: TICKER_HEIGHT,
    components: [new Mask()],
    children: [line],
  });
  const ground = new Node({
    name: 'ground',
    components: [new Shape({ kind: 'rect', width, height: TICKER_HEIGHT, radius: TICKER_HEIGHT / 2, fill: 0x3a1448 })],
  });
  const ticker = new WorldTicker({ mask, line, label, exchange });
  const button = roundButton({ name: 'btn_pull', icon: 'table/speaker-on', x: -width / 2, click: pull });
  new Node({
    name: 'ticker',
    active: false,
    width,
    height: TICKER_HEIGHT,
    components: [ticker],
    // lights and boards behind it don't mix with the words
    children: [ground, frame('pill', width, TICKER_HEIGHT), mask, button],
  });
  return ticker;
}

const prefab: Prefab = {
  create() {
    const { width, height } = display;
    const ticker = worldTicker(() => chat.pullOnClick());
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
      components: [new Layout({ direction: 'down', gap: 8, padding: 8, fit: true })],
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
      maxLength: LONGEST_LINE,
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
    const title = goldTitle('Siaran Dunia', { name: 'label_title', size: 34, y: (height - HEAD) / 2 });
    const panel = new Node({ name: 'panel', width, height, children: [cover, title, view, foot, close] });
    const chat = new WorldChat({
      ticker,
      panel,
      cover,
      list,
      editBox,
      countLabel: count.get('label').component(Label),
    });
    return new Node({ name: 'world', width, height, components: [chat], children: [ticker, panel] });
  },
};
export default prefab;
