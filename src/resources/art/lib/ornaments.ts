import { f } from './svg';

/** The kawung flower: four petals. The game's money, card backs and studs all carry it. */
export const kawung = (r: number, fill = '#fff', dot = fill): string =>
  `<g transform="scale(${f(r / 24)})">` +
  [45, 135, 225, 315]
    .map(
      (a) =>
        `<path transform="rotate(${a})" d="M0 -3.2C7.4 -8 7.4 -17 0 -22.5C-7.4 -17 -7.4 -8 0 -3.2Z" fill="${fill}"/>`,
    )
    .join('') +
  `<circle r="2.6" fill="${dot}"/>` +
  [0, 90, 180, 270].map((a) => `<circle transform="rotate(${a})" cy="-14.5" r="2.2" fill="${dot}"/>`).join('') +
  '</g>';

export const frangipani = (r: number): string =>
  `<g transform="scale(${f(r / 15)})">` +
  [0, 72, 144, 216, 288]
    .map(
      (a) =>
        `<path transform="rotate(${a})" d="M0 0C-9 -5 -7 -15 1 -16C8 -14 8 -5 0 0Z" fill="#fff" stroke="#E9B7A0" stroke-width="1"/>`,
    )
    .join('') +
  '<circle r="4.6" fill="#FFC23A"/><circle r="2.2" fill="#F2952B"/></g>';

export const star = (r: number, a = 'fill="url(#brass)"'): string => {
  let d = '';
  for (let i = 0; i < 10; i++) {
    const q = i % 2 ? r * 0.5 : r,
      t = -Math.PI / 2 + (i * Math.PI) / 5;
    d += `${(i ? 'L' : 'M') + (q * Math.cos(t)).toFixed(1)} ${(q * Math.sin(t)).toFixed(1)}`;
  }
  return `<path d="${d}Z" stroke-linejoin="round" ${a}/>`;
};

/** A twinkle. */
export const spark = (x: number, y: number, r: number): string =>
  `<path transform="translate(${x} ${y})" d="M0 -${r}Q${r * 0.16} -${r * 0.16} ${r} 0Q${r * 0.16} ${r * 0.16}` +
  ` 0 ${r}Q-${r * 0.16} ${r * 0.16} -${r} 0Q-${r * 0.16} -${r * 0.16} 0 -${r}Z" fill="#fff"/>`;

/** Light that falls from behind a thing: n rays, r long. None of their edges lies level: that would look like a seam. */
export const rays = (r: number, n = 12, op = 0.22, fill = '#fff'): string =>
  `<g opacity="${op}">` +
  Array.from({ length: n }, (_, i) => {
    const a = ((i - 0.225) * 2 * Math.PI) / n,
      b = a + (Math.PI / n) * 0.9;
    return `<path d="M0 0L${f(r * Math.cos(a))} ${f(r * Math.sin(a))}L${f(r * Math.cos(b))} ${f(r * Math.sin(b))}Z" fill="${fill}"/>`;
  }).join('') +
  '</g>';
const CROWN = 'M-46 26L-54 -24L-27 -3L0 -44L27 -3L54 -24L46 26Q0 42 -46 26Z';
const jewel = (x: number, y: number, r: number, tone: 'red' | 'blue') =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="url(#btn-${tone})" stroke="#FFE59A" stroke-width="2"/>`;

/** The winner's crown. */
export const crown = (band = ''): string =>
  `<path d="${CROWN}" fill="#7A3F10" transform="translate(0 3)"/>` +
  `<path d="${CROWN}" fill="url(#brass)" stroke="#8A4A14" stroke-width="2" stroke-linejoin="round"/>${band}` +
  jewel(0, -46, 7, 'red') +
  jewel(-54, -26, 6, 'blue') +
  jewel(54, -26, 6, 'blue') +
  kawung(band ? 17 : 15, '#8E1640');

/** The same with a red band and pearls. */
export const jewelledCrown = (): string =>
  crown('<path d="M-48 12Q0 28 48 12L46 26Q0 42 -46 26Z" fill="url(#btn-red)"/>') +
  '<g fill="#FFE59A"><circle cx="-26" cy="21" r="4"/><circle cy="26" r="4.5"/><circle cx="26" cy="21" r="4"/></g>';
