import { g } from '../../../core/context';
import { display, Mask, Node, type Prefab, ScrollView, Shape, WIDEST } from '../../../engine';
import { COLOR, frame, goldTitle, redDot, text } from '../../../kit';
import { buyingCover } from '../../../payments/buyingCover';
import { fadaChannels } from '../../../payments/shop/FadaChannels';
import { FadaHistoryView, HISTORY_WIDTH } from '../../../payments/shop/FadaHistoryView';
import { COLUMN, FadaView } from '../../../payments/shop/FadaView';
import { purse } from '../../../payments/shop/purse';
import { BAR, shopBarButton, shopWindow } from '../../../payments/shop/shopWindow';
import { spinner } from '../../../shell/loading/spinner';
import { atEdge } from '../../../shell/windows/atEdge';

const prefab: Prefab = {
  create() {
    const below = { y: -BAR / 2, height: display.height - BAR };

    const historyDot = redDot({ x: 22, y: 20 });
    const historyButton = shopBarButton('history_button', 'icon/history', 2, () => view.onHistoryClick());
    historyButton.node.addChild(historyDot);
    const helpButton = shopBarButton('fada_help_btn', 'icon/help', 1, () => view.onHelpClick());
    const channels = fadaChannels({ ...below, width: COLUMN }, (channel) => view.onTabClick(channel));
    const history = historyPanel();
    const products = productList(below);
    const empty = text('Toko belum bisa dibuka, silakan coba lagi nanti', { size: 22, color: COLOR.light });
    empty.node.active = false;
    const miniLoading = spinner({ x: COLUMN / 2 });
    const view = new FadaView({
      helpButton: helpButton.node,
      historyDot,
      history,
      channels,
      products,
      empty,
      miniLoading,
    });
    return shopWindow({
      component: view,
      title: 'Toko',
      content: [products, atEdge(channels, { left: 0 }), buyingCover({ x: COLUMN / 2 })],
      left: [purse('chips', 156, { x: 108 })],
      right: [historyButton, helpButton],
      above: [empty, miniLoading, history],
    });
  },
};
export default prefab;

function productList(place: { y: number; height: number }): ScrollView {
  const content = new Node({ name: 'content', anchorY: 1 });
  const list = new ScrollView({ content });
  new Node({
    name: 'products',
    ...place,
    components: [list, new Mask()],
    children: [content],
  });
  return list;
}

function historyPanel(): FadaHistoryView {
  const { height } = display;
  const content = new Node({ name: 'content', anchorY: 1, width: HISTORY_WIDTH });
  const list = new ScrollView({ content });
  const listNode = new Node({
    name: 'list',
    y: -24,
    width: HISTORY_WIDTH,
    height: height - 90,
    components: [list, new Mask()],
    children: [content],
  });
  const empty = text(g.lang.getContent('fada.noFadaHistoryTips'), { size: 20, color: COLOR.lost });
  const miniLoading = spinner();
  const panel = frame('panel', HISTORY_WIDTH, height + 30, {
    name: 'history_panel',
    children: [goldTitle('Riwayat', { y: height / 2 - 34, size: 30 }), listNode, empty, miniLoading],
  }).node;
  const everything = { width: 2 * Math.max(WIDEST, display.width), height: 2 * height };
  const dimming = new Shape({ kind: 'rect', ...everything, fill: { color: COLOR.night, alpha: 0.55 } });
  const cover = new Node({ name: 'history_cover', ...everything, components: [dimming] });
  const view = new FadaHistoryView({ cover, panel, list, empty, miniLoading });
  atEdge(new Node({ name: 'FadaHistoryView', active: false, components: [view], children: [cover, panel] }), {
    right: 0,
  });
  return view;
}
