/** Short numbers keep the pictures' text small. */
export const f = (n: number) => +n.toFixed(2);
// shared pictures are drawn once and placed with <use>; doc() and defs.svg write out those that are used
export const SYMBOLS = new Map<string, string>();
export const sym = (id: string, make: () => string, sc = 1): string => {
  if (!SYMBOLS.has(id)) {
    SYMBOLS.set(id, '');
    SYMBOLS.set(id, make());
  }
  return `<use href="#${id}"${sc !== 1 ? ` transform="scale(${f(sc)})"` : ''}/>`;
};
export const at = (x: number, y: number, s: string, sc = 1, rot = 0): string =>
  `<g transform="translate(${f(x)} ${f(y)})${rot ? ` rotate(${rot})` : ''}` +
  `${sc !== 1 ? ` scale(${sc})` : ''}">${s}</g>`;
export const rect = (x: number, y: number, w: number, h: number, r: number, a = ''): string =>
  `<rect x="${f(x)}" y="${f(y)}" width="${f(w)}" height="${f(h)}" rx="${f(r)}" ${a}/>`;
export const box = (w: number, h: number, r: number, a = '', dx = 0, dy = 0): string =>
  rect(-w / 2 + dx, -h / 2 + dy, w, h, r, a);
