import { at, f, rect } from './svg';

/** Stars and lamps stand where they stood last time. */
function scatter(seed: number): () => number {
  let last = seed;
  return () => {
    last = (last * 16807) % 2147483647;
    return last / 2147483647;
  };
}

export function lantern(s = 1, lit = 1): string {
  return (
    `<g transform="scale(${s})"><circle cy="34" r="62" fill="url(#glow-lantern)" opacity="${0.55 * lit}"/>` +
    '<path d="M0 -30V6" stroke="#2A0622" stroke-width="2.5"/>' +
    '<rect x="-11" y="4" width="22" height="7" rx="3" fill="#7A3F10"/>' +
    '<rect x="-10" y="4" width="20" height="5" rx="2.5" fill="url(#brass)"/>' +
    '<path d="M-11 11C-34 16 -34 52 -11 57H11C34 52 34 16 11 11Z" fill="url(#btn-red)"/>' +
    '<path d="M-11 11C-34 16 -34 52 -11 57H11C34 52 34 16 11 11Z" fill="url(#glow-lantern)"/>' +
    '<path d="M-4 11C-14 22 -14 46 -4 57M4 11C14 22 14 46 4 57" fill="none" stroke="#931531" ' +
    'stroke-width="1.6" opacity=".6"/><rect x="-11" y="56" width="22" height="7" rx="3" fill="#7A3F10"/>' +
    '<rect x="-10" y="56" width="20" height="5" rx="2.5" fill="url(#brass)"/>' +
    '<path d="M0 62V72M-4 72H4L3 90H-3Z" stroke="#FFB72E" stroke-width="1.6" fill="#F2952B"/></g>'
  );
}
export function bulbs(x0: number, y0: number, x1: number, y1: number, sag: number, n: number): string {
  let s =
    `<path d="M${x0} ${y0}Q${(x0 + x1) / 2} ${(y0 + y1) / 2 + sag * 2} ${x1} ${y1}` +
    '" fill="none" stroke="#1C0726" stroke-width="2"/>';
  const cs = ['#FFE08A', '#FF9E7A', '#9FE6FF', '#FFD1EC'];
  for (let i = 1; i < n; i++) {
    const t = i / n,
      x = (1 - t) ** 2 * x0 + (2 * t * (1 - t) * (x0 + x1)) / 2 + t * t * x1,
      y = (1 - t) ** 2 * y0 + 2 * t * (1 - t) * ((y0 + y1) / 2 + sag * 2) + t * t * y1;
    s +=
      `<circle cx="${f(x)}" cy="${f(y + 4)}" r="11" fill="url(#glow-lantern)" opacity=".7"/><circle cx="${f(x)}` +
      `" cy="${f(y + 4)}" r="3.6" fill="${cs[i % 4]}"/>`;
  }
  return s;
}
const joglo = (w: number, h: number, c: string) =>
  `<ellipse cy="${h * 0.2}" rx="${w * 0.5}" ry="${h * 0.5}" fill="url(#glow-lantern)" opacity=".7"/><rect x="` +
  `${-w * 0.36}" y="-2" width="${w * 0.72}" height="${h * 0.42}" fill="#FFB454" opacity=".55"/>` +
  [-0.36, -0.2, -0.02, 0.16, 0.32]
    .map((t) => `<rect x="${f(w * t)}" y="-2" width="${f(w * 0.04)}" height="${f(h * 0.44)}" fill="${c}"/>`)
    .join('') +
  `<path d="M${-w / 2} 3Q${-w * 0.36} ${-h * 0.14} ${-w * 0.25} ${-h * 0.34}H${w * 0.25}Q${w * 0.36} ${-h * 0.14} ` +
  `${w / 2} 3Z" fill="${c}"/><path d="M${-w * 0.27} ${-h * 0.32}Q${-w * 0.18} ${-h * 0.5} ${-w * 0.14} ` +
  `${-h * 0.82}Q${-w * 0.15} ${-h * 0.92} ${-w * 0.19} ${-h * 0.98}Q${-w * 0.08} ${-h * 0.9} 0 ${-h * 0.9}Q` +
  `${w * 0.08} ${-h * 0.9} ${w * 0.19} ${-h * 0.98}Q${w * 0.15} ${-h * 0.92} ${w * 0.14} ${-h * 0.82}Q${w * 0.18} ` +
  `${-h * 0.5} ${w * 0.27} ${-h * 0.32}Z" fill="${c}"/><path d="M${-w * 0.25} ${-h * 0.33}H${w * 0.25}` +
  '" stroke="#FF9A55" stroke-width="1.5" opacity=".5"/>';
const palm = (h: number, c: string) =>
  `<path d="M-3 0Q4 ${-h * 0.5} 0 ${-h}L5 ${-h}Q9 ${-h * 0.5} 5 0Z" fill="${c}"/>` +
  [-160, -130, -95, -60, -25, 5]
    .map(
      (a) =>
        `<path transform="translate(2 ${-h}) rotate(${a + 80})" d="M0 0Q14 -22 4 -${h * 0.42}Q-6 -20 0 0Z" fill="${c}"/>`,
    )
    .join('');
function ferris(r: number, c: string): string {
  let s =
    `<path d="M0 0L${-r * 0.5} ${r * 1.28}M0 0L${r * 0.5} ${r * 1.28}" stroke="${c}" stroke-width="6"/>` +
    `<circle r="${r}" fill="none" stroke="${c}" stroke-width="5"/><circle r="${r * 0.82}" fill="none" stroke="` +
    `${c}" stroke-width="2.5"/>`;
  const cs = ['#FFD467', '#FF8A7A', '#8FDBFF', '#FFB8E0', '#B6F08A'];
  for (let i = 0; i < 12; i++) {
    const a = (i * Math.PI) / 6 + 0.13,
      x = r * Math.cos(a),
      y = r * Math.sin(a);
    s +=
      `<path d="M0 0L${f(x)} ${f(y)}" stroke="${c}" stroke-width="2"/><circle cx="${f(x)}" cy="${f(y)}` +
      '" r="10" fill="url(#glow-lantern)" opacity=".6"/>' +
      at(x, y + 7, `<path d="M-8 -4H8L6 7Q0 10 -6 7Z" fill="${cs[i % 5]}"/><path d="M-9 -4Q0 -13 9 -4Z" fill="${c}"/>`);
  }
  return `${s}<circle r="9" fill="#FFD467"/>`;
}
// the night market behind lobby, room lists and login; W = display width
export function market(W: number, { dim = 0 } = {}): string {
  const x0 = -W / 2,
    R = scatter(7);
  let s = rect(x0, -320, W, 640, 0, 'fill="url(#sky)"');
  for (let i = 0; i < 46; i++)
    s +=
      `<circle cx="${f(x0 + R() * W)}" cy="${f(-320 + R() * 260)}" r="${f(0.7 + R() * 1.3)}` +
      `" fill="#fff" opacity="${f(0.3 + R() * 0.6)}"/>`;
  s += `<ellipse cx="0" cy="230" rx="${W * 0.62}" ry="210" fill="url(#glow-lantern)" opacity=".5"/>`;
  s +=
    `<path d="M${x0} 150L${x0 + W * 0.12} 96L${x0 + W * 0.22} 130L${x0 + W * 0.39} -6Q${x0 + W * 0.42} -16 ` +
    `${x0 + W * 0.45} -4L${x0 + W * 0.62} 118L${x0 + W * 0.74} 70L${x0 + W * 0.88} 120L${x0 + W} 88V320H${x0}` +
    'Z" fill="#7A2C6E" opacity=".75"/>';
  s +=
    `<path d="M${x0} 190Q${x0 + W * 0.2} 140 ${x0 + W * 0.4} 182T${x0 + W * 0.75} 170T${x0 + W} 180V320H${x0}` +
    'Z" fill="#54205E"/>';
  s +=
    at(x0 + 66, 84, ferris(104, '#3C1550')) +
    (W > 1100 ? at(-x0 - 92, 172, joglo(180, 104, '#3C1550')) : '') +
    (W > 1200 ? at(x0 + 250, 186, joglo(120, 62, '#451A58')) : '');
  s +=
    at(-x0 - 22, 214, palm(190, '#2C0E40')) +
    at(x0 + 8, 224, palm(150, '#2C0E40')) +
    at(x0 + 168, 226, palm(120, '#2C0E40'));
  s += `<path d="M${x0} 214H${W / 2}V320H${x0}Z" fill="#2C0E40"/>`;
  for (let i = 0; i < 26; i++) {
    const x = x0 + R() * W,
      y = 196 + R() * 30,
      c = ['#FFD467', '#FF9E7A', '#FFB347', '#FFE9A0'][i % 4];
    s +=
      `<circle cx="${f(x)}" cy="${f(y)}" r="${f(7 + R() * 10)}" fill="url(#glow-lantern)" opacity=".75"/>` +
      `<circle cx="${f(x)}" cy="${f(y)}" r="2.4" fill="${c}"/>`;
  }
  s += bulbs(x0 - 20, -238, -60, -226, 34, 13) + bulbs(-60, -226, -x0 + 20, -246, 40, 13);
  s += rect(x0, -320, W, 640, 0, 'fill="url(#vignette)"');
  if (dim) s += rect(x0, -320, W, 640, 0, `fill="#16051F" opacity="${dim}"`);
  return s;
}
