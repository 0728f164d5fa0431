import { at, box, rect } from './svg';

export function lacquer(w: number, h: number, r = 18, { brass = 2.5, fill = 'lacquer', shadow = true } = {}): string {
  return (
    (shadow ? box(w + 4, h + 4, r + 2, 'fill="#1C0726" opacity=".35"', 0, 5) : '') +
    box(w + 2, h + 2, r + 1, 'fill="#2A0622"') +
    box(w, h, r, 'fill="url(#brass)"') +
    box(w - brass * 2, h - brass * 2, r - brass, 'fill="#2A0622"') +
    box(w - brass * 2 - 2, h - brass * 2 - 2, r - brass - 1, `fill="url(#${fill})"`)
  );
}

/** The frame of a window, with batik in its head. Title, tabs and paper are laid on it. */
export const windowFrame = (w: number, h: number, head = 74): string =>
  lacquer(w, h, 30, { brass: 4 }) +
  (head ? `<g opacity=".09">${rect(-w / 2 + 10, -h / 2 + 10, w - 20, head + 34, 20, 'fill="url(#kawung)"')}</g>` : '') +
  box(w - 12, 40, 22, 'fill="url(#gloss-soft)" opacity=".55"', 0, -h / 2 + 26);

export const paper = (w: number, h: number): string =>
  box(w + 4, h + 4, 20, 'fill="#2A0622"') +
  box(w, h, 18, 'fill="url(#paper)"') +
  box(w - 3, h - 3, 16.5, 'fill="none" stroke="#E9C98F" stroke-width="3"');

/** A tab standing on the paper; the open one is 48 high and covers the paper's edge with its lowest 5. */
export function tab(w: number, open: boolean): string {
  const h = open ? 48 : 40;
  const [x, y, r] = [-w / 2, -h / 2, 16];
  const top = y + h - 5;
  const shape = (i: number, hh = h) =>
    `M${x + i} ${y + hh}V${y + r + i}Q${x + i} ${y + i} ${x + r + i} ${y + i}H${x + w - r - i}` +
    `Q${x + w - i} ${y + i} ${x + w - i} ${y + r + i}V${y + hh}Z`;
  if (!open)
    return (
      `<path d="${shape(-2)}" fill="#2A0622"/><path d="${shape(0)}" fill="#8A3A68"/>` +
      `<path d="${shape(0)}" fill="url(#gloss-soft)" opacity=".5"/>`
    );
  return (
    `<path d="${shape(-2, h - 5)}" fill="#2A0622"/><path d="${shape(0)}" fill="#FFFAEC"/>` +
    `<path d="M${x + 1.5} ${top}V${y + r}Q${x + 1.5} ${y + 1.5} ${x + r} ${y + 1.5}H${x + w - r}` +
    `Q${x + w - 1.5} ${y + 1.5} ${x + w - 1.5} ${y + r}V${top}" fill="none" stroke="#E9C98F" stroke-width="3"/>` +
    rect(x + 18, top - 3, w - 36, 4, 2, 'fill="#F2952B"')
  );
}

/** The brass thorn at the left of a title; the right one is its mirror image. */
export const titleOrnament = (): string =>
  '<path d="M23 0L-23 -1.5L-23 1.5Z" fill="url(#brass)" transform="rotate(180)"/>' +
  at(
    23,
    0,
    '<path d="M0 -8L8 0L0 8L-8 0Z" fill="url(#brass)" stroke="#43103A" stroke-width="1.5"/>' +
      '<path d="M0 -3.5L3.5 0L0 3.5L-3.5 0Z" fill="#8E1F45"/><circle cx="-15" r="2.6" fill="#FFD470"/>',
  );

export const row = (w: number, h: number, on = false): string =>
  box(w, h, 16, 'fill="#D9B078" opacity=".55"', 0, 3) +
  box(w, h, 16, `fill="${on ? '#FFF3C4' : 'url(#row)'}"`) +
  box(w - 2.5, h - 2.5, 15, `fill="none" stroke="${on ? '#F2A52B' : '#EBCB96'}" stroke-width="2.5"`);

/** Anything sunk into the paper: inputs, lists. */
export const well = (w: number, h: number): string =>
  box(w, h, 14, 'fill="#C99F63"') + box(w - 3, h - 3, 12.5, 'fill="url(#well)"');

/** A tab in the column at the left of the paper, 180 x 58. The open one runs on into the paper, 98 to the right. */
export function leftTab(open: boolean): string {
  if (!open)
    return (
      box(180, 58, 16, 'fill="#2A0622"') +
      box(176, 54, 14, 'fill="#8A3A68"') +
      rect(-88, -27, 176, 27, 14, 'fill="url(#gloss-soft)" opacity=".5"')
    );
  const side = (inset: number, r: number, end: number) =>
    `M${98 + end} ${inset - 33}H${r + inset - 90}Q${inset - 90} ${inset - 33} ${inset - 90} ${r + inset - 33}` +
    `V${33 - r - inset}Q${inset - 90} ${33 - inset} ${r + inset - 90} ${33 - inset}H${98 + end}`;
  return (
    `<path d="${side(-2, 18, 0)}Z" fill="#2A0622"/><path d="${side(0, 16, 8)}Z" fill="#FFFAEC"/>` +
    `<path d="${side(1.5, 15, 1.5)}" fill="none" stroke="#E9C98F" stroke-width="3"/>` +
    rect(-85, -18, 5, 36, 2.5, 'fill="#F2952B"')
  );
}
