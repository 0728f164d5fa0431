import { g } from '../../../core/context';
import { type Children, Node, type Prefab, Sprite } from '../../../engine';
import { button, COLOR, closeButton, frame, picture, text, title } from '../../../kit';
import { ExchangeShopHintView } from '../../../payments/exchange/ExchangeShopHintView';
import { exchange } from '../../../payments/exchange/exchangeRequests';
import { guideBubble, guideFinger } from '../../../payments/exchange/guide/guideHints';
import { phoneForm } from '../../../payments/phone/PhoneForm';
import { busyCover } from '../../../shell/loading/busyCover';
import { RemotePicture } from '../../../shell/pictures/RemotePicture';
import { windowPrefab } from '../../../shell/windows/windowPrefab';

const SHORTEST_NUMBER = 8;
const SIZE = { width: 640, height: 440 };
/** The goods stand at the left, what they cost beside them. */
const WORDS = -82;

/** Some words with buttons under them. */
const page = (name: string, words: string, children: Children): Node =>
  new Node({
    ...{ name, active: false },
    children: [text(words, { size: 24, wrapWidth: 500, y: 40 }), ...(children ?? [])],
  });

const hintsForNewcomer = (): Node[] => [
  guideFinger({ x: 46, y: -124 }),
  guideBubble(g.lang.getContent('exchangeShop.confirmeExchangeNoviceAwardGuideLabel'), { y: -254 }),
];

const prefab: Prefab = {
  create() {
    const close = () => view.onCancelBtn();
    const line = (name: string, y: number, x = WORDS) =>
      text('', { name, x, y, size: 22, align: 'left', maxWidth: SIZE.width / 2 - 36 - x });
    const lines = [
      title('', {
        name: 'exchange_award_label',
        x: WORDS,
        y: 104,
        size: 23,
        color: COLOR.amount,
        align: 'left',
        maxWidth: 350,
      }),
      line('exchange_count_label', 62),
      line('need_ticket_label', 18, WORDS + 44),
      line('current_ticket_label', -26, WORDS + 44),
    ] as const;
    const tickets = [18, -26].map((y) => picture('prize/ticket', { x: WORDS + 17, y, width: 34, height: 34 }));
    const remote = new RemotePicture('icon/gift');
    const goods = new Node({
      ...{ name: 'goods', x: -190, y: 38 },
      children: [
        frame('row', 176, 176),
        picture('light/glow', { width: 220, height: 170, opacity: 150 }),
        new Node({ name: 'icon', width: 126, height: 126, components: [new Sprite(), remote] }),
      ],
    });
    const confirmButton = button({
      ...{ name: 'confirm_btn', label: g.lang.getContent('common.confirm'), y: -106, width: 220 },
      click: () => view.onConfirmNodeConfirmBtn(),
    });
    const phone = phoneForm({
      ...{ active: false, y: -16, shortest: SHORTEST_NUMBER },
      confirmed: (number, operator) => view.onPhoneConfirmed(number, operator),
    });
    const confirm = new Node({
      name: 'exchange_confirm_node',
      y: -20,
      active: false,
      children: [goods, ...tickets, ...lines, confirmButton, ...(g.exchangeNewGuideControl ? hintsForNewcomer() : [])],
    });
    const succeeded = page('exchange_succeed_node', g.lang.getContent('exchangeShop.onItsWay'), [
      picture('signin/check', { x: -116, y: 110 }),
      title('Kirim berhasil', { x: 26, y: 110, size: 30, color: COLOR.tabOn }),
      button({ label: 'OK', y: -96, click: close }),
    ]);
    const noTicket = page('exchange_no_ticket_node', 'Voucher tukar Anda tidak cukup, tidak dapat tukar saat ini', [
      button({ label: 'Tegaskan', y: -96, click: close }),
    ]);
    const quitGuide = page('guide_quit_confirm_node', g.lang.getContent('exchangeShop.cancelGuideLabel'), [
      button({ name: 'btn_stay', label: 'Batalkan', x: -112, y: -96, click: () => view.onGuideCancelBtn() }),
      button({ name: 'btn_quit', label: 'Keluar', tone: 'red', x: 112, y: -96, click: () => view.onGuideConfirmBtn() }),
    ]);
    const view = new ExchangeShopHintView({
      ...{ phone, confirm, succeeded, noTicket, quitGuide, lines },
      picture: remote,
      button: confirmButton,
    });
    return windowPrefab({
      component: view,
      title: 'Tukar',
      ...SIZE,
      hasClose: false,
      content: [
        ...[confirm, succeeded, noTicket, quitGuide, phone, busyCover(() => exchange.isAwaited)],
        closeButton(close, { x: SIZE.width / 2 - 16, y: SIZE.height / 2 - 14 }),
      ],
    });
  },
};
export default prefab;
