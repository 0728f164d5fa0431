import { g } from '../../../core/context';
import { Button, Layout, Node, type Prefab } from '../../../engine';
import { COLOR, frame, picture, text, title } from '../../../kit';
import { isLocal, storeChannel } from '../../../payments/channels';
import { FadaHelpView, type HelpSection } from '../../../payments/shop/FadaHelpView';
import { OperatorPicture } from '../../../shell/pictures/operatorPicture';
import { windowPrefab } from '../../../shell/windows/windowPrefab';

const WIDTH = 572;
const STEP = 48;
/** What the headings leave of the window. */
const ROOM = 200;

const STORE = {
  heading: 'Pembayaran di Google play dengan kartu kredit /kartu tabungan:',
  picture: 'payment/google_pay_guidance.png',
  steps: [
    'Pilih jumlah chip yang Anda mau.',
    'Toko di HP Anda terbuka. Pilih kartu atau saldo Anda.',
    'Setujui pembayaran. Chip langsung masuk.',
  ],
};

const LOCAL = {
  heading: 'Cara SMS: Termasuk Telkomsel, Indosat,XL,3Three',
  picture: 'payment/codapay_guidance.png',
  steps: [
    'Pilih cara bayar di kiri, lalu jumlah chip.',
    'Halaman pembayaran terbuka. Ikuti petunjuknya.',
    'Selesaikan pembayaran, chip langsung masuk.',
    'Berubah pikiran? Batalkan, tidak ada yang dibayar.',
  ],
};

const prefab: Prefab = {
  create() {
    const sections = offeredWays().map((way) => createSection(way, (section) => view.toggle(section)));
    const view = new FadaHelpView(sections.map(({ section }) => section));
    const list = new Node({
      name: 'sections',
      y: 132,
      anchorY: 1,
      components: [new Layout({ gap: 12 })],
      children: sections.flatMap(({ header, section }) => [header, section.steps]),
    });
    return windowPrefab({ component: view, title: 'Cara Top Up', width: 640, height: 440, content: [list] });
  },
};
export default prefab;

/** Only what can be chosen in the shop is explained. */
function offeredWays() {
  const channels = g.fadaInfo.getAvailableChannel();
  const ways = [
    ...(channels.some(({ channel }) => channel === storeChannel()) ? [STORE] : []),
    ...(channels.some(isLocal) ? [LOCAL] : []),
  ];
  return ways.length > 0 ? ways : [LOCAL];
}

function createSection({ heading, picture: guidance, steps }: typeof STORE, tapped: (section: HelpSection) => void) {
  const arrow = picture('shop/arrow', { x: WIDTH / 2 - 34 }).node;
  const header = new Node({
    name: 'help_heading',
    width: WIDTH,
    height: 50,
    components: [new Button({ click: () => tapped(section), pressScale: 1 })],
    children: [
      frame('panel-flat', WIDTH, 50),
      title(heading, { x: -WIDTH / 2 + 22, size: 21, color: COLOR.light, align: 'left', maxWidth: WIDTH - 90 }),
      arrow,
    ],
  });
  const height = steps.length * STEP + 12;
  const lines = steps.flatMap((words, i) => {
    const y = height / 2 - 6 - STEP * (i + 0.5);
    return [
      picture('kit/round-amber', { x: -WIDTH / 2 + 40, y, width: 46, height: 46 }),
      title(i + 1, { x: -WIDTH / 2 + 40, y: y + 1, size: 20, color: COLOR.white }),
      text(words, { x: -WIDTH / 2 + 76, y, size: 20, align: 'left', maxWidth: WIDTH - 90 }),
    ];
  });
  const section: HelpSection = {
    arrow,
    steps: new Node({
      ...{ name: 'help_steps', width: WIDTH, height, children: lines },
      components: [new OperatorPicture(guidance, { width: WIDTH, height: ROOM })],
    }),
  };
  return { header, section };
}
