import { g } from '../../../core/context';
import { display, Node, Shape, Skeleton } from '../../../engine';
import { button, COLOR, frame, text } from '../../../kit';
import { VindleNewGuideNode } from './VindleNewGuideNode';

/** Between the way back and the quick way to a table, also on the narrowest display. */
const TIP = { x: -102, width: 580, height: 56 };
const SKIP = { width: 100, gap: 7 };
const DARKNESS = 0.62;
const BELOW = -1;
const ABOVE = 1000;

/** Lays the tour's overlay onto its node in the lobby. */
export function guideOverlay(node: Node, skip: () => void): VindleNewGuideNode {
  const { width, height } = display;
  const night = new Shape({ kind: 'rect', width, height, fill: { color: COLOR.night, alpha: DARKNESS } });
  const cover = new Node({ name: 'bg', width, height, z: BELOW, components: [night] });
  cover.on('start', (event) => event.stop(), night);
  const words = text('', { size: 18, color: COLOR.ink, wrapWidth: TIP.width - 20, align: 'center' });
  const skipBtn = button({
    name: 'btn_skip',
    label: g.lang.getContent('noviceGuide.skip'),
    size: 'small',
    width: SKIP.width,
    tone: 'plum',
    click: skip,
  });
  skipBtn.node.setPosition((TIP.width + SKIP.width) / 2 + SKIP.gap, 0);
  const tip = new Node({
    name: 'top_tip',
    ...{ x: TIP.x, y: height / 2 - 42, z: ABOVE },
    children: [frame('paper', TIP.width, TIP.height), words, skipBtn],
  });
  const pointing = new Skeleton('spine/UserGuideFinger/UserGuideFinger', { clip: 'play' });
  const finger = new Node({ name: 'guide_finger', z: ABOVE, components: [pointing] });
  const overlay = new VindleNewGuideNode({ cover, tip, words, finger });
  node.addComponent(overlay);
  node.addChildren([cover, tip, finger]);
  overlay.hide();
  node.active = true;
  return overlay;
}
