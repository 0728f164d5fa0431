import { box } from './svg';

/** A speech bubble of w x h over the paper's colour; its tail points down, at the left or at the right. */
export function bubble(w: number, h: number, tailAt: 'left' | 'right'): string {
  const d = tailAt === 'left' ? -1 : 1;
  const foot = d * (w / 2 - 14);
  const tail = `<path d="M${d * (w / 2 - 34)} ${h / 2 - 4}L${foot} ${h / 2 + 15}L${foot} ${h / 2 - 6}Z"`;
  return (
    `<g transform="translate(0 4)" opacity=".4">${box(w, h, 16, 'fill="#0E0416"')}</g>` +
    `${tail} fill="#7A3F10" stroke="#7A3F10" stroke-width="4" stroke-linejoin="round"/>` +
    box(w + 4, h + 4, 18, 'fill="#7A3F10"') +
    `${tail} fill="#FBEBCB"/>` +
    box(w, h, 16, 'fill="url(#paper)"')
  );
}

/** A line of the chat record; its tail points to the speaker beside it. Own lines are green. */
export function recordBubble(w: number, h: number, own: boolean): string {
  const [edge, fill] = own ? ['#8FC46A', '#DDF5BF'] : ['#E0B880', '#FFFFFF'];
  const d = own ? 1 : -1;
  const [x, y] = [d * (w / 2 - 4), -h / 2];
  return (
    box(w + 3, h + 3, 16, `fill="${edge}"`) +
    `<path d="M${x} ${y + 12}L${d * (w / 2 + 11)} ${y + 22}L${x} ${y + 32}Z" fill="${fill}" stroke="${edge}" stroke-width="2"/>` +
    box(w, h, 15, `fill="${fill}"`)
  );
}
