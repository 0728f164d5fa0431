import { lacquer } from './frames';
import { at, box, rect } from './svg';

const batik = (body: string) => `<g opacity=".07">${body}</g>`;

/** A lacquer panel with batik all over; `hidden` is how far it reaches beyond the edge it comes from. */
export const menuPanel = (w: number, h: number, r = 22): string =>
  box(w, h, r, 'fill="#1C0726" opacity=".45"', 0, 5) +
  lacquer(w, h, r, { shadow: false }) +
  batik(box(w - 8, h - 8, r - 4, 'fill="url(#kawung)"'));

/** The chat's frame, 533 x 608, flush with the left edge of the screen and cut off at the lower one. */
export function chatPanel(w = 533, h = 608): string {
  const [x, y] = [-w / 2 - 40, -h / 2];
  return (
    rect(x, y, w + 44, h + 50, 30, 'fill="#1C0726" opacity=".5"') +
    rect(x, y - 1, w + 40, h + 50, 30, 'fill="#2A0622"') +
    rect(x, y, w + 39, h + 50, 29, 'fill="url(#brass)"') +
    rect(x, y + 4, w + 35, h + 50, 25, 'fill="#2A0622"') +
    rect(x, y + 5, w + 34, h + 50, 24, 'fill="url(#lacquer)"') +
    batik(rect(-w / 2, y + 6, w - 8, h, 22, 'fill="url(#kawung)"'))
  );
}

/** A tab at the left of the chat's paper. The open one joins it. */
export const sideTab = (open: boolean): string =>
  open
    ? rect(-48, -46, 94, 92, 18, 'fill="#2A0622"') +
      rect(-46, -44, 94, 88, 16, 'fill="#FFFAEC"') +
      rect(-46, -28, 5, 56, 2.5, 'fill="#F2952B"')
    : at(-4, 0, box(84, 84, 16, 'fill="#2A0622" opacity=".55"') + box(82, 82, 15, 'fill="#8A3A68"'));
