import { box } from './svg';
import { title } from './text';

/** The light on the player whose turn it is: straight down, 142 long; the table turns and stretches it. */
export const beam = (): string =>
  '<g transform="translate(0 -71) scale(1.2 1)">' +
  [34, 28, 22, 16, 10]
    .map((w) => `<path d="M${-w * 0.12} 0H${w * 0.12}L${w} 142H${-w}Z" fill="url(#beam)" opacity=".13"/>`)
    .join('') +
  '</g>';

/** The clock's face; its ring of time is drawn live. */
export function dial(): string {
  return (
    '<circle cy="4" r="33" fill="#0E0416" opacity=".4"/><circle r="33" fill="#43103A"/>' +
    `<circle r="31.5" fill="url(#brass)"/><circle r="27.5" fill="#2A0622"/>`
  );
}

/** Who deals. */
export const dealerMark = (): string =>
  '<circle cy="2.5" r="15" fill="#0E0416" opacity=".4"/><circle r="15" fill="#7A2A10"/>' +
  '<circle r="13.8" fill="url(#brass)"/>' +
  title('B', 0, 0, 19, { fill: '#6E1338' });

export const tick =
  '<circle r="13" fill="#fff"/><circle r="11" fill="url(#btn-green)"/>' +
  '<path d="M-5 0L-1.5 4L5.5 -4" fill="none" stroke="#fff" stroke-width="3.5" stroke-linecap="round" ' +
  'stroke-linejoin="round"/>';
/** A ring of time, to be uncovered as a part of a circle. */
export const timeRing = (r: number, width: number, colour: string): string =>
  `<circle r="${r}" fill="none" stroke="${colour}" stroke-width="${width}"/>`;

/** A chair nobody sits on. */
export const freeSeat = (): string =>
  '<circle cy="3" r="38" fill="#0E0416" opacity=".35"/><circle r="38" fill="#43103A" opacity=".85"/>' +
  '<circle r="36" fill="none" stroke="url(#brass)" stroke-width="2.5" stroke-dasharray="9 6"/>' +
  '<path d="M0 -14V14M-11 4L0 16L11 4" fill="none" stroke="#FFE08A" stroke-width="6" stroke-linecap="round" ' +
  'stroke-linejoin="round"/>';

/** The small ivory disc a gift lies on, beside the head. */
export const giftDisc = (): string =>
  '<circle cy="2" r="15" fill="#0E0416" opacity=".4"/><circle r="15" fill="#43103A"/><circle r="13.5" fill="url(#ivory)"/>';

/** The number of tiles or cards somebody still holds lies on it. */
export const countDisc = (r = 12): string => `<circle r="${r}" fill="#fff"/><circle r="${r - 1.5}" fill="#43103A"/>`;

/** Bars for the connection, 0 to 3 of them lit; none is red. */
export const networkBars = (lit: number): string =>
  [0, 1, 2]
    .map((i) => {
      const h = 8 + i * 6;
      const colour = i < lit ? ['#FF8B72', '#FFAE27', '#7BE04A'][lit - 1] : lit ? '#5E1A4A' : '#EE4438';
      return box(6, h, 2, `fill="${colour}" stroke="#2A0622" stroke-width="1.5"`, (i - 1) * 8.5, 10 - h / 2);
    })
    .join('');
