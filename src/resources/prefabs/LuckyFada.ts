import { type Children, display, Node, type Prefab, RichText, Sprite } from '../../engine';
import { button, COLOR, frame, picture, TEXT_FONT, text, title } from '../../kit';
import { buyingCover } from '../../payments/buyingCover';
import { LuckyFada } from '../../payments/luckyDraw/LuckyFada';
import { purse } from '../../payments/shop/purse';
import { shopBarButton, shopWindow } from '../../payments/shop/shopWindow';
import { marquee } from '../../shell/lists/Marquee';
import { spinner } from '../../shell/loading/spinner';
import { RemotePicture } from '../../shell/pictures/RemotePicture';
import { timeLeft } from '../../shell/TimeLeft';

const PAPER = { y: -40, height: 440 };
const PRIZE = { ...PAPER, x: -264, width: 372 };
const FACTS = { ...PAPER, x: 196, width: 524 };

function paper({ x, y, width, height }: typeof PRIZE, children: Children): Node {
  return new Node({ x, y, width, height, children: [frame('paper', width, height), ...children] });
}

const prefab: Prefab = {
  create() {
    const { height } = display;
    const line = (name: string, lineY: number) => text('', { name, y: lineY, size: 21, maxWidth: FACTS.width - 40 });
    const [time, period, people] = [line('time', 186), line('period', 154), line('join_people', 122)];
    const untilDraw = timeLeft({ units: 'days', size: 42, y: 0 });
    const running = new Node({
      name: 'in',
      children: [
        title('Diundi dalam', { y: 66, size: 25, color: COLOR.tabOn }),
        untilDraw,
        text('Kode undian Anda', { y: -106, size: 20, color: COLOR.inkSoft }),
        button({ name: 'btn_codes', label: 'Lihatkan', width: 230, y: -158, click: () => view.onToFadaClick() }),
      ],
    });
    const codes = title('', { name: 'codes', y: 8, size: 42, color: COLOR.amount, maxWidth: FACTS.width - 80 });
    const drawn = new Node({
      name: 'out',
      children: [
        title('Kode pemenang', { y: 66, size: 25, color: COLOR.tabOn }),
        frame('well', FACTS.width - 60, 72, { y: 8 }),
        codes,
        text('Pemenang mendapat email.\nHadiah barang? Isi data Anda.', { y: -92, size: 20, color: COLOR.inkSoft }),
        button({ name: 'btn_contact', label: 'Masukan', x: -116, y: -158, click: () => view.onTypeInClick() }),
        button({ name: 'btn_rule', label: 'Aturan', tone: 'blue', x: 116, y: -158, click: () => view.onOutBtnClick() }),
      ],
    });
    const prize = new RemotePicture('icon/gift');
    const tip = new RichText({
      ...{ font: TEXT_FONT, weight: '800', size: 21, color: COLOR.ink, lineHeight: 28 },
      maxWidth: PRIZE.width - 50,
    });
    const news = marquee({ y: height / 2 - 108, width: 900 });
    const miniLoading = spinner({ x: FACTS.x, y: PAPER.y });
    const view = new LuckyFada({
      ...{ prize, tip, time, period, people, running, drawn, codes, news, miniLoading },
      timeLeft: untilDraw,
    });
    return shopWindow({
      component: view,
      title: 'Undian Hoki',
      content: [
        news,
        paper(PRIZE, [
          picture('light/glow', { y: 40, width: 380, height: 300 }),
          new Node({ name: 'prize', y: 40, width: 220, height: 220, components: [new Sprite(), prize] }),
          new Node({ name: 'tip', y: -150, components: [tip] }),
        ]),
        paper(FACTS, [time, period, people, running, drawn]),
        buyingCover({ x: FACTS.x, y: PAPER.y }),
      ],
      left: [purse('chips', 142, { x: 94 })],
      right: [
        shopBarButton('history_button', 'icon/history', 2, () => view.onHistoryClick()),
        shopBarButton('help_button', 'icon/help', 1, () => view.onHelpBtnClick()),
      ],
      above: [miniLoading],
    });
  },
};
export default prefab;
