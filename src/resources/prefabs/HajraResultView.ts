import { hajraItem } from '../../activities/prayer/HajraItem';
import { HajraResultView } from '../../activities/prayer/HajraResultView';
import { g } from '../../core/context';
import { Node, type Prefab, repeatForever, rotateBy } from '../../engine';
import { button, goldTitle, picture } from '../../kit';
import { fullWindow } from '../../shell/windows/fullWindow';

const PER_ROW = 5;
const PITCH = 180;
const ROWS = [85, -90];

const prefab: Prefab = {
  create() {
    const cells = Array.from({ length: PER_ROW * ROWS.length }, (_, i) => {
      const cell = hajraItem();
      cell.node.setPosition((i % PER_ROW) * PITCH - 360, ROWS[Math.floor(i / PER_ROW)]!);
      return cell;
    });
    const glow = picture('light/glow', { width: 1100, height: 620 });
    const rays = picture('light/rays', { name: 'light', opacity: 120 });
    rays.node.run(repeatForever(rotateBy(30, 360)));
    // only phones reach the page on which one shares
    const share = g.facebook && {
      name: 'btn_share',
      label: g.lang.getContent('profit.share'),
      tone: 'blue' as const,
      x: -120,
      click: () => view.shareToFacebook(),
    };
    const buttons = [
      ...(share ? [button({ ...share, y: -234 })] : []),
      button({
        name: 'btn_confirm',
        label: g.lang.getContent('common.confirm'),
        x: share ? 120 : 0,
        y: -234,
        click: () => view.onConfirmClick(),
      }),
    ];
    const ribbon = picture('prize/ribbon', { y: 232, children: [goldTitle('Selamat!', { y: 12, size: 50 })] });
    const content = new Node({ name: 'results', children: [ribbon, ...cells, ...buttons] });
    const view = new HajraResultView({ content, cells });
    return fullWindow({ component: view, background: 'events/night', content: () => [glow, rays, content] });
  },
};
export default prefab;
