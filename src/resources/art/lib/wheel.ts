import { roundButton } from './buttons';
import { f } from './svg';

const SEGMENTS = ['#F7434C', '#FFB52E', '#3C9BF0', '#56BE3C', '#A04C8C'];

/** The disc that turns: ten segments of 36 degrees, the first under the pointer. Prizes are laid on it. */
export function wheelDisc(r = 194): string {
  const x = r * Math.sin(Math.PI / 10);
  const y = r * Math.cos(Math.PI / 10);
  const segment = `M0 0L${f(-x)} ${f(-y)}A${r} ${r} 0 0 1 ${f(x)} ${f(-y)}Z`;
  const turned = (i: number, angle: number, path: string) => `<path transform="rotate(${i * 36 + angle})" ${path}/>`;
  const each = (draw: (i: number) => string) => Array.from({ length: 10 }, (_, i) => draw(i)).join('');
  return (
    each((i) => turned(i, 0, `d="${segment}" fill="${SEGMENTS[i % 5]}"`)) +
    each((i) => (i % 2 ? turned(i, 0, `d="${segment}" fill="#fff" opacity=".1"`) : '')) +
    each((i) => turned(i, 18, `d="M0 0V${-r}" stroke="#FFE39A" stroke-width="3"`)) +
    `<circle r="${r - 3}" fill="none" stroke="#2A0622" stroke-opacity=".3" stroke-width="8"/>`
  );
}

/** Light over the segment at the top; its tip is the middle of the wheel. */
export function wonSegment(r = 194): string {
  const x = f((r - 4) * Math.sin(Math.PI / 10));
  const y = f((r - 4) * Math.cos(Math.PI / 10));
  const path = `M0 ${r / 2 - 8}L-${x} ${f(r / 2 - Number(y))}A${r} ${r} 0 0 1 ${x} ${f(r / 2 - Number(y))}Z`;
  return (
    `<path d="${path}" fill="#FFF7C8" fill-opacity=".2" stroke="#FFF3B0" stroke-width="7" stroke-linejoin="round"/>` +
    `<path d="${path}" fill="none" stroke="#fff" stroke-width="2.5" stroke-linejoin="round"/>`
  );
}

/** Turns the wheel; it sits on its middle. */
export const goButton = (pressed = false): string =>
  `<circle cy="5" r="62" fill="#0E0416" opacity=".4"/>${roundButton({ r: 54, tone: 'amber', pressed })}`;

/** The rim with its bulbs, which stands still behind the disc. */
export function wheelRim(r = 194): string {
  const bulbs = Array.from({ length: 20 }, (_, i) => {
    const t = (i * Math.PI) / 10 + 0.157;
    const [x, y] = [f((r + 14) * Math.sin(t)), f((r + 14) * Math.cos(t))];
    return `<circle cx="${x}" cy="${y}" r="5" fill="${i % 2 ? '#FFF3C4' : '#FFC23A'}" stroke="#9C5217" stroke-width="1.5"/>`;
  }).join('');
  return (
    `<circle cy="9" r="${r + 22}" fill="#0E0416" opacity=".5"/><circle r="${r + 22}" fill="#5A2110"/>` +
    `<circle r="${r + 20}" fill="url(#brass)"/><circle r="${r + 8}" fill="#6E1338"/>` +
    `<circle r="${r + 6}" fill="url(#btn-red)"/>${bulbs}`
  );
}

export const pointer =
  '<path d="M-22 -20Q-22 -34 0 -34Q22 -34 22 -20L3 26Q0 32 -3 26Z" fill="#570A28" transform="translate(0 ' +
  '4)"/><path d="M-22 -20Q-22 -34 0 -34Q22 -34 22 -20L3 26Q0 32 -3 26Z" fill="url(#btn-red)" ' +
  'stroke="#FFE39A" stroke-width="3.5"/><circle cy="-16" r="7" fill="#FFE39A"/>';
