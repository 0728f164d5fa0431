import { glowingDot, lightsAcross } from './lanterns';
import { coal } from './magicParts';
import { farStall, palm, scatter } from './market';
import { kawung, spark } from './ornaments';
import { awning } from './slot';
import { at, f, rect } from './svg';

/** Snow that lies on an edge, w wide, with a soft underside. */
export function snowCap(w: number, h = 14, seed = 3): string {
  const random = scatter(seed);
  const heaps = Math.max(3, Math.round(w / 34));
  const step = w / heaps;
  const under = Array.from({ length: heaps }, () => `q${f(-step / 2)} ${f(h * (0.5 + random()))} ${f(-step)} 0`);
  const body = (look: string) =>
    `<path d="M${-w / 2} 0Q${-w / 2} ${-h} ${-w / 2 + h} ${-h}H${w / 2 - h}Q${w / 2} ${-h} ${w / 2} 0${under.join('')}Z" ${look}/>`;
  return `<g transform="translate(0 2.5)">${body('fill="#8F9FD6"')}</g>${body('fill="#F4F8FF"')}`;
}

/** With the cap and the scarf of the islands. */
const snowman = (): string =>
  '<ellipse cy="74" rx="66" ry="12" fill="#5C6BB0" opacity=".45"/>' +
  '<circle cy="30" r="50" fill="#8F9FD6"/><circle cy="27" r="49" fill="url(#snow)"/>' +
  '<circle cy="-40" r="36" fill="#8F9FD6"/><circle cy="-43" r="35" fill="url(#snow)"/>' +
  '<path d="M-34 -16Q0 4 34 -16L36 -4Q0 18 -36 -4Z" fill="#570A28"/>' +
  '<path d="M-33 -18Q0 2 33 -18L35 -7Q0 14 -35 -7Z" fill="url(#btn-red)"/>' +
  '<path d="M16 0L34 -3L36 40L20 42Z" fill="url(#btn-red)"/>' +
  at(27, 22, kawung(8, '#FFE27A')) +
  [-12, 13].map((x) => at(x, -50, coal())).join('') +
  '<path d="M-1 -42L32 -34L0 -30Z" fill="#C4510C"/><path d="M-1 -43L32 -35L0 -33Z" fill="url(#btn-amber)"/>' +
  '<path d="M-12 -25Q0 -17 14 -25" fill="none" stroke="#2A0622" stroke-width="3.5" stroke-linecap="round"/>' +
  '<path d="M-34 -58C-40 -92 -14 -96 0 -92C14 -96 40 -92 34 -58Q0 -70 -34 -58Z" fill="#43103A"/>' +
  '<path d="M-35 -58Q0 -72 35 -58L34 -68Q0 -82 -34 -68Z" fill="url(#brass)"/>' +
  [-18, 0, 18].map((x) => at(x, -82 + Math.abs(x) / 9, kawung(7, '#FFD467'))).join('') +
  [14, 38].map((y) => at(0, y, coal())).join('');

const snowyStall = (w: number, tone: string): string => farStall(w, tone) + at(0, -54, snowCap(w * 0.78, 13, w));

export function snowMarket(w: number): string {
  const whole = (look: string) => rect(-w / 2, -320, w, 640, 0, look);
  const random = scatter(31);
  const star = () => {
    const [x, y, r] = [random(), random(), random()];
    return `<circle cx="${f((x - 0.5) * w)}" cy="${f(-320 + y * 300)}" r="${f(0.8 + r * 1.3)}" fill="#fff" opacity="${f(0.3 + r * 0.6)}"/>`;
  };
  const glint = () => {
    const [x, y, r] = [random(), random(), random()];
    return `<circle cx="${f((x - 0.5) * w)}" cy="${f(180 + y * 130)}" r="${f(1 + r * 1.4)}" fill="#fff" opacity=".8"/>`;
  };
  const lamps = [-760, -560, -500, -392, 396, 470, 610, 770].map((x, i) =>
    glowingDot(x, 112 + (i % 3) * 6, 16, 3, '#FFE08A', 0.8),
  );
  return (
    whole('fill="url(#winter-night)"') +
    Array.from({ length: 70 }, star).join('') +
    '<ellipse cy="130" rx="660" ry="190" fill="url(#glow-lantern)" opacity=".5"/>' +
    // a volcano in white
    '<path d="M-842 96L-640 128L-470 60L-300 100L-90 -96Q-60 -112 -30 -94L190 92L380 40L560 96L700 66L842 110V320H-842Z" fill="#5B4AA0"/>' +
    '<path d="M-90 -96Q-60 -112 -30 -94L24 -44L-4 -52L-22 -34L-52 -54L-82 -30L-104 -50L-136 -50Z" fill="#E9EEFF" opacity=".9"/>' +
    '<path d="M-842 146Q-430 96 -160 138T340 130T842 142V320H-842Z" fill="#7D73C4"/>' +
    at(-790, 134, snowyStall(160, '#C4710C')) +
    at(-612, 128, snowyStall(150, '#B0324A')) +
    at(-440, 136, snowyStall(170, '#1F7E6E')) +
    at(444, 136, snowyStall(176, '#C4710C')) +
    at(626, 128, snowyStall(150, '#6C2559')) +
    at(800, 136, snowyStall(164, '#1F7E6E')) +
    lamps.join('') +
    '<path d="M-842 178Q-420 148 -120 172T400 166T842 174V320H-842Z" fill="url(#snow)"/>' +
    Array.from({ length: 40 }, glint).join('') +
    [-700, -330, 330, 716]
      .map((x, i) => at(x, 186, palm(i % 3 ? 214 : 250, '#2A1650') + at(2, i % 3 ? -214 : -250, snowCap(44, 9, i + 2))))
      .join('') +
    at(362, 196, snowman()) +
    at(-358, 240, heap()) +
    lightsAcross(w) +
    whole('fill="url(#vignette)"')
  );
}

const ball = (x: number, y: number, r: number): string =>
  at(
    x,
    y,
    `<circle cy="${r * 0.12}" r="${r}" fill="#7384C4"/><circle r="${r}" fill="url(#snow)"/>` +
      `<ellipse cx="${-r * 0.3}" cy="${-r * 0.36}" rx="${r * 0.36}" ry="${r * 0.24}" fill="#fff"/>`,
  );

/** Snowballs in store. */
const heap = (): string =>
  '<ellipse cy="22" rx="74" ry="12" fill="#5C6BB0" opacity=".45"/>' +
  [-46, -15, 16, 47].map((x) => ball(x, 6, 17)).join('') +
  [-30, 1, 32].map((x) => ball(x, -20, 17)).join('') +
  [-14, 17].map((x) => ball(x, -46, 17)).join('');

/** In the hand; large ones carry the mark of the house. */
export const snowball = (isLarge: boolean): string =>
  `${ball(0, 0, isLarge ? 44 : 28)}${isLarge ? `<g opacity=".35">${kawung(25, '#7384C4')}</g>` : ''}${spark(isLarge ? 22 : 14, -14, 7)}`;

const BOOTH = 560;

/** The booth with its shelves, 600 x 400; prizes and boxes are laid on it, and the roof on those. */
export function snowBooth(shelves: readonly number[]): string {
  const w = BOOTH;
  const post = (x: number) =>
    rect(x - 13, -170, 26, 376, 6, 'fill="#451518"') + rect(x - 11, -170, 22, 374, 5, 'fill="url(#wood-light)"');
  const plank = (y: number) =>
    rect(-w / 2 + 14, y, w - 28, 16, 4, 'fill="#451518"') +
    rect(-w / 2 + 14, y, w - 28, 12, 4, 'fill="url(#wood-light)"') +
    rect(-w / 2 + 14, y + 16, w - 28, 12, 0, 'fill="#0E0416" opacity=".3"');
  return (
    `<ellipse cy="208" rx="${w * 0.54}" ry="16" fill="#5C6BB0" opacity=".55"/>` +
    rect(-w / 2 + 6, -176, w - 12, 380, 14, 'fill="url(#lacquer)"') +
    `<g opacity=".08">${rect(-w / 2 + 6, -176, w - 12, 380, 14, 'fill="url(#kawung)"')}</g>` +
    '<ellipse cy="-60" rx="260" ry="150" fill="url(#glow-lantern)" opacity=".55"/>' +
    shelves.map(plank).join('') +
    post(-w / 2 + 8) +
    post(w / 2 - 8)
  );
}

export const snowRoof = (): string => at(0, -22, awning(BOOTH + 20, 12)) + at(0, -28, snowCap(BOOTH + 44, 18, 9));

/** Heavy cloth in folds, with a golden hem. */
export function snowCurtain(w: number, h: number): string {
  const folds = 13;
  const fold = w / folds;
  const shades = Array.from({ length: folds }, (_, i) => {
    const x = -w / 2 + i * fold;
    return (
      rect(x, -h / 2, fold * 0.34, h, 0, 'fill="#570A28" opacity=".45"') +
      rect(x + fold * 0.56, -h / 2, fold * 0.2, h, 0, 'fill="#fff" opacity=".12"')
    );
  });
  return (
    rect(-w / 2, -h / 2, w, h, 0, 'fill="#B81E38"') +
    shades.join('') +
    rect(-w / 2, h / 2 - 22, w, 14, 0, 'fill="url(#brass)"') +
    rect(-w / 2, h / 2 - 8, w, 8, 0, 'fill="#9C5217"')
  );
}

export const snowmanIcon = (): string => at(0, -1, snowman(), 0.38);
