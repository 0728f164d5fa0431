import { display, Node, type Prefab, Skeleton } from '../../engine';
import { COLUMNS } from '../../games/ludra/resultRow';
import { TotalAnim } from '../../games/ludra/TotalAnim';
import { button, COLOR, picture, text } from '../../kit';
import { windowPrefab } from '../../shell/windows/windowPrefab';

const SIZE = { width: 720, height: 524, head: 58 };
/** The ribbon needs room above the window. */
const LOWER = -34;
const RIBBON_Y = 244;

const columnTitles = (): Node => {
  const { name, left, passes, endOdds, profit } = COLUMNS.double;
  const head = (label: string, x: number, align?: 'left' | 'right') =>
    text(label, { x, align, size: 17, color: COLOR.inkSoft });
  return new Node({
    name: 'top_titles',
    y: 189,
    active: false,
    children: [
      head('Nama', name, 'left'),
      head('Sisa', left + 14),
      head('Pass', passes),
      head('Ganda', endOdds),
      head('Hasil', profit, 'right'),
    ],
  });
};

const prefab: Prefab = {
  create() {
    const anim = new Skeleton('spine/TotalAnim/TotalAnim');
    const rows = new Node({ name: 'rows', y: 172 });
    const topTitles = columnTitles();
    const glow = picture('light/glow', { width: 700, height: 700 });
    const rays = new Node({ name: 'rays', y: RIBBON_Y, children: [glow, picture('light/rays', { opacity: 150 })] });
    const quitBtn = button({
      name: 'quit_btn',
      label: 'KELUAR',
      tone: 'red',
      width: 230,
      x: -150,
      y: -194,
      click: () => view.onQuitBtnClick(),
    });
    const continueBtn = button({
      name: 'continue_btn',
      label: 'LANJUT',
      width: 230,
      x: 150,
      y: -194,
      click: () => view.onContinueBtnClick(),
    });
    const view = new TotalAnim({ anim, rays, rows, topTitles, continueBtn });
    const window = windowPrefab({
      component: view,
      ...SIZE,
      hasClose: false,
      content: [topTitles, rows, quitBtn, continueBtn],
    });
    const content = window.get('BaseWindow/content_node');
    content.y = LOWER;
    content.addChild(rays, -1);
    content.addChild(new Node({ name: 'anim', y: RIBBON_Y, scale: 0.8, components: [anim] }));
    window.setSize(display.width, display.height);
    return window;
  },
};
export default prefab;
