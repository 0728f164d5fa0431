import { type Person, person } from './person';
import { f, sym } from './svg';

export type Ring = 'brass' | 'green' | 'amber';

// round head in a brass ring; ring: brass | green | amber; time 0..1 draws the turn clock around it
export function avatar(
  p: Person,
  r = 36,
  { grey = false, ring = 'brass', time }: { grey?: boolean; ring?: Ring; time?: number } = {},
): string {
  const id = `av${r}`,
    rg = ring === 'brass' ? 'url(#brass)' : `url(#btn-${ring})`;
  let s =
    sym(
      `sym-ring-${ring}`,
      () =>
        '<circle cy="3" r="40.5" fill="#1C0726" opacity=".4"/><circle r="40.5" fill="#2A0622"/>' +
        `<circle r="39.2" fill="${rg}"/><circle r="36" fill="#43103A"/>`,
      r / 36,
    ) +
    `<clipPath id="${id}"><circle r="${r - 1.2}"/></clipPath><g clip-path="url(#${id})"><circle r="${r}` +
    `" fill="${p.bg || '#FFB347'}"/><circle r="${r}" fill="url(#glow-white)" opacity=".55"/>` +
    `<g transform="translate(0 ${f(r * 0.06)}) scale(${f((r - 1) / 50)})">${person({ ...p, bgOff: true })}` +
    '</g></g>';
  if (grey) s += `<circle r="${r - 1}" fill="#2A0A33" opacity=".6"/>`;
  s +=
    `<path d="M${f(-r * 0.76)} ${f(-r * 0.42)}A${f(r * 0.87)} ${f(r * 0.87)} 0 0 1 ${f(-r * 0.1)} ${f(-r * 0.864)}` +
    '" fill="none" stroke="#fff" stroke-width="2.6" stroke-linecap="round" opacity=".6"/>';
  if (time !== undefined) {
    const R = r + 2,
      a = time * 2 * Math.PI;
    s +=
      `<circle r="${R}" fill="none" stroke="#2A0622" stroke-width="8.4"/><circle r="${R}` +
      `" fill="none" stroke="#5E1A4A" stroke-width="5"/><path d="M0 ${-R}A${R} ${R} 0 ${time > 0.5 ? 1 : 0} 1 ` +
      `${f(R * Math.sin(a))} ${f(-R * Math.cos(a))}" fill="none" stroke="${time > 0.3 ? '#7BE04A' : '#FF5A48'}` +
      '" stroke-width="5" stroke-linecap="round"/>';
  }
  return `<g>${s}</g>`;
}

/** The ring alone, to lie over a picture that is 72 wide. */
export const headRing = (ring: Ring = 'brass'): string =>
  '<circle cy="3" r="38" fill="none" stroke="#1C0726" stroke-width="5" opacity=".4"/>' +
  '<circle r="37.7" fill="none" stroke="#2A0622" stroke-width="5.6"/>' +
  `<circle r="37.6" fill="none" stroke="${ring === 'brass' ? 'url(#brass)' : `url(#btn-${ring})`}" stroke-width="3.2"/>` +
  '<path d="M-27.4 -15.1A31.3 31.3 0 0 1 -3.6 -31.1" fill="none" stroke="#fff" stroke-width="2.6" ' +
  'stroke-linecap="round" opacity=".6"/>';
