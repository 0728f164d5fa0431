import { arrangeFrame, arrangingBubble, mixArrows, pairField, pairPlate, raiseKnob, upArrow } from '../lib/korrin';
import { menuPanel } from '../lib/panels';
import { box, rect } from '../lib/svg';
import type { Picture } from '../Picture';

const row = (path: string, w: number, h: number, draw: () => string, more: Partial<Picture> = {}): Picture => ({
  path: `korrin/${path}`,
  w,
  h,
  draw,
  ...more,
});

export const pictures: Picture[] = [
  row('values', 116, 56, () => pairPlate()),
  row('values-folded', 116, 56, () => pairPlate(true)),
  row('value', 44, 36, () => pairField('plain')),
  row('value-nine', 44, 36, () => pairField('nine')),
  row('value-folded', 44, 36, () => pairField('folded')),
  row('arranging', 68, 40, () => arrangingBubble(false)),
  row('arranged', 68, 40, () => arrangingBubble(true)),
  row('dot', 12, 12, () => '<circle r="4.5" fill="#C9A67C"/>'),
  row('dot-big', 16, 16, () => '<circle r="6.5" fill="#F2952B"/>'),
  row('arrange-frame', 272, 140, () => arrangeFrame()),
  row('mix', 26, 26, mixArrows),
  row('raise', 252, 502, () => menuPanel(236, 486, 26), { alone: true, density: 1.5 }),
  row('raise-track', 24, 60, () => box(22, 58, 11, 'fill="#230620"') + box(18, 54, 9, 'fill="#5E1A4A"'), {
    insets: [11, 11, 14, 14],
  }),
  row('raise-fill', 16, 40, () => rect(-8, -20, 16, 40, 8, 'fill="url(#bar-fill)"'), { insets: [7, 7, 12, 12] }),
  row('raise-knob', 58, 66, raiseKnob),
  row('raise-arrow', 30, 20, upArrow),
];
