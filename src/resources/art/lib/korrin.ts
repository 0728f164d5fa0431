import { at, box } from './svg';

/** The plate for the values of the two pairs; its fields stand 25 left and right of the middle. */
export const pairPlate = (folded = false): string =>
  box(112, 46, 16, 'fill="#0E0416" opacity=".4"', 0, 4) +
  box(112, 46, 16, 'fill="#5A2110"') +
  box(109, 43, 14.5, `fill="url(#${folded ? 'btn-grey' : 'brass'})"`);

/** One field of the plate; a nine, the best value, lies on chilli. */
export const pairField = (kind: 'plain' | 'nine' | 'folded'): string =>
  box(44, 36, 10, `fill="${{ plain: '#2A0622', nine: '#8E1F35', folded: '#54474E' }[kind]}"`);

const paperBubble = () => box(66, 38, 17, 'fill="#7A3F10"') + box(62, 34, 15, 'fill="url(#paper)"');
const done =
  '<path d="M-9 0L-2 7L11 -7" fill="none" stroke="#2A9A38" stroke-width="6.5" stroke-linecap="round" stroke-linejoin="round"/>';

/** Over a player who still arranges his tiles (the dots are drawn live) or is done. */
export const arrangingBubble = (isDone: boolean): string => paperBubble() + (isDone ? done : '');

/** The dashed frame round tiles that can be arranged. */
export const arrangeFrame = (w = 268, h = 136): string =>
  box(w, h, 22, 'fill="#FFB02E" opacity=".3"') +
  box(w - 10, h - 10, 18, 'fill="none" stroke="#FFE9A0" stroke-width="3" stroke-dasharray="12 9"');

/** The knob of the raise slider. */
export const raiseKnob = (): string =>
  '<circle cy="5" r="27" fill="#1C0726" opacity=".35"/><circle r="27" fill="#7A2A10"/>' +
  '<circle r="25" fill="url(#brass)"/><circle r="18" fill="#C4510C"/><circle cy="-1.5" r="16.5" fill="url(#btn-amber)"/>' +
  '<path d="M-7 -4L0 -10L7 -4M-7 3L0 9L7 3" fill="none" stroke="#7A2A10" stroke-width="3.5" stroke-linecap="round" ' +
  'stroke-linejoin="round"/>';

export const upArrow = (): string =>
  at(
    0,
    5,
    '<path d="M-11 0L0 -10L11 0" fill="none" stroke="#FFD467" stroke-width="4.5" stroke-linecap="round" stroke-linejoin="round"/>',
  );

/** Two arrows in a circle: tap to change the order. */
export const mixArrows = (): string =>
  '<path d="M-7 -4A8 8 0 0 1 6 -6M7 4A8 8 0 0 1 -6 6" fill="none" stroke="#A5EA52" stroke-width="3.5" ' +
  'stroke-linecap="round"/><path d="M3 -11L10 -5L2 -1ZM-3 11L-10 5L-2 1Z" fill="#A5EA52"/>';
