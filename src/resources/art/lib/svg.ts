/** Short numbers keep the pictures' text small. */
export const f = (n: number): number => +n.toFixed(2);

/** Parts that are drawn once and placed many times, by id. A document takes in those that it uses. */
export const SYMBOLS = new Map<string, string>();

/** Places a shared part; it is drawn when it is asked for the first time. */
export function sym(id: string, draw: () => string, scale = 1): string {
  if (!SYMBOLS.has(id)) SYMBOLS.set(id, draw());
  return `<use href="#${id}"${scale === 1 ? '' : ` transform="scale(${f(scale)})"`}/>`;
}

/** Moves a drawing's middle to (x, y), turned by degrees and scaled about it. */
export const at = (x: number, y: number, drawing: string, scale = 1, turn = 0): string =>
  `<g transform="translate(${f(x)} ${f(y)})${turn ? ` rotate(${turn})` : ''}` +
  `${scale === 1 ? '' : ` scale(${scale})`}">${drawing}</g>`;

/** A rectangle by its upper left corner. */
export const rect = (x: number, y: number, w: number, h: number, r: number, look = ''): string =>
  `<rect x="${f(x)}" y="${f(y)}" width="${f(w)}" height="${f(h)}" rx="${f(r)}" ${look}/>`;

/** A rectangle around the middle, or beside it. */
export const box = (w: number, h: number, r: number, look = '', dx = 0, dy = 0): string =>
  rect(-w / 2 + dx, -h / 2 + dy, w, h, r, look);
