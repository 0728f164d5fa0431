/*
 * Builds what the tour lays over the lobby and hands the parts to a `VindleNewGuideNode`, whose
 * `show()` and `hide()` switch them from then on. The dark cover stops touches that start on it
 * and lies at z -1, while tip and finger lie at 1000.
 */
import { g } from '../../../core/context';
import { display, Node, Shape, Skeleton } from '../../../engine';
import { button, COLOR, frame, text } from '../../../kit';
import { SKIP_WIDTH, VindleNewGuideNode } from './VindleNewGuideNode';

const TIP_HEIGHT = 56;
const DARKNESS = 0.62;
const BELOW = -1;
const ABOVE = 1000;

/** Lays the tour's overlay onto its node in the lobby. */
export function guideOverlay(node: Node, skip: () => void): VindleNewGuideNode {
  const { width, height } = display;
  const night = new Shape({ kind: 'rect', width, height, fill: { color: COLOR.night, alpha: DARKNESS } });
  const cover = new Node({ name: 'bg', width, height, z: BELOW, components: [night] });
  cover.on('start', (event) => event.stop(), night);
  const words = text('', { size: 18, color: COLOR.ink, align: 'center' });
  const paper = frame('paper', 0, TIP_HEIGHT).node;
  const skipBtn = button({
    name: 'btn_skip',
    label: g.lang.getContent('noviceGuide.skip'),
    size: 'small',
    width: SKIP_WIDTH,
    tone: 'plum',
    click: skip,
  }).node;
  const tip = new Node({
    name: 'top_tip',
    ...{ y: height / 2 - 42, z: ABOVE },
    children: [paper, words, skipBtn],
  });
  const pointing = new Skeleton('spine/UserGuideFinger/UserGuideFinger', { clip: 'play' });
  const finger = new Node({ name: 'guide_finger', z: ABOVE, components: [pointing] });
  const overlay = new VindleNewGuideNode({ cover, tip, paper, words, skipBtn, finger });
  node.addComponent(overlay);
  node.addChildren([cover, tip, finger]);
  // Comes after `addComponent`, because `hide()` also moves the finger to the component's own
  // node.
  overlay.hide();
  // The node itself is switched on while its parts stay hidden; later `show()` only turns on cover
  // and tip.
  node.active = true;
  return overlay;
}
