import { glowingDot, stringLights } from './lanterns';
import { at, box, f, rect } from './svg';

/** Numbers from 0 to 1, the same in every picture: stars and lamps stand where they stood last time. */
export function scatter(seed: number): () => number {
  let last = seed;
  return () => {
    last = (last * 16807) % 2147483647;
    return last / 2147483647;
  };
}

/** A Javanese house, lit from inside. */
const house = (w: number, h: number, c: string) =>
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

export const palm = (h: number, c: string) =>
  `<path d="M-3 0Q4 ${-h * 0.5} 0 ${-h}L5 ${-h}Q9 ${-h * 0.5} 5 0Z" fill="${c}"/>` +
  [-160, -130, -95, -60, -25, 5]
    .map(
      (a) =>
        `<path transform="translate(2 ${-h}) rotate(${a + 80})" d="M0 0Q14 -22 4 -${h * 0.42}Q-6 -20 0 0Z" fill="${c}"/>`,
    )
    .join('');

/** A stall far behind, lit from inside. */
export const farStall = (w: number, tone: string): string =>
  `<ellipse cy="-6" rx="${w * 0.7}" ry="70" fill="url(#glow-lantern)" opacity=".75"/>` +
  box(w * 0.86, 62, 0, 'fill="#3C1550"') +
  box(w * 0.74, 34, 3, 'fill="#FFC46B"', 0, -6) +
  box(w * 0.86, 16, 0, 'fill="#54205E"', 0, 23) +
  `<path d="M${-w / 2} -28L${-w * 0.34} -58H${w * 0.34}L${w / 2} -28Z" fill="${tone}"/>`;

const CABINS = ['#FFD467', '#FF8A7A', '#8FDBFF', '#FFB8E0', '#B6F08A'];

function ferrisWheel(r: number, c: string): string {
  const cabins = Array.from({ length: 12 }, (_, i) => {
    const angle = (i * Math.PI) / 6 + 0.13;
    const [x, y] = [r * Math.cos(angle), r * Math.sin(angle)];
    return (
      `<path d="M0 0L${f(x)} ${f(y)}" stroke="${c}" stroke-width="2"/>` +
      `<circle cx="${f(x)}" cy="${f(y)}" r="10" fill="url(#glow-lantern)" opacity=".6"/>` +
      at(
        x,
        y + 7,
        `<path d="M-8 -4H8L6 7Q0 10 -6 7Z" fill="${CABINS[i % 5]}"/><path d="M-9 -4Q0 -13 9 -4Z" fill="${c}"/>`,
      )
    );
  });
  return (
    `<path d="M0 0L${-r * 0.5} ${r * 1.28}M0 0L${r * 0.5} ${r * 1.28}" stroke="${c}" stroke-width="6"/>` +
    `<circle r="${r}" fill="none" stroke="${c}" stroke-width="5"/>` +
    `<circle r="${r * 0.82}" fill="none" stroke="${c}" stroke-width="2.5"/>` +
    `${cabins.join('')}<circle r="9" fill="${c}"/>`
  );
}

/** A volcano behind soft hills; numbers are parts of the width from the left edge. */
function hills(w: number): string {
  const x = (part: number) => f(w * (part - 0.5));
  return (
    `<path d="M${x(0)} 150L${x(0.12)} 96L${x(0.22)} 130L${x(0.39)} -6Q${x(0.42)} -16 ${x(0.45)} -4L${x(0.62)} 118` +
    `L${x(0.74)} 70L${x(0.88)} 120L${x(1)} 88V320H${x(0)}Z" fill="#7A2C6E" opacity=".75"/>` +
    `<path d="M${x(0)} 190Q${x(0.2)} 140 ${x(0.4)} 182T${x(0.75)} 170T${x(1)} 180V320H${x(0)}Z" fill="#54205E"/>`
  );
}

const LAMPS = ['#FFD467', '#FF9E7A', '#FFB347', '#FFE9A0'];

/** Down from the upper edge, where the lobby's icons have their names: a star there looks like a letter's dot. */
const NAMES = { top: 64, height: 26 };

/** The night market behind lobby, room lists and login, for a display of that width. */
export function market(w: number): string {
  const random = scatter(7);
  const left = -w / 2;
  const right = w / 2;
  const whole = (look: string) => rect(left, -320, w, 640, 0, look);
  const star = () => {
    const [x, y, r, light] = [random(), random(), random(), random()];
    const below = y * (260 - NAMES.height);
    const cy = -320 + below + (below > NAMES.top ? NAMES.height : 0);
    const place = `cx="${f(left + x * w)}" cy="${f(cy)}" r="${f(0.7 + r * 1.3)}"`;
    return `<circle ${place} fill="#fff" opacity="${f(0.3 + light * 0.6)}"/>`;
  };
  const lamp = (_: unknown, i: number) => {
    const [x, y, glow] = [random(), random(), random()];
    return glowingDot(left + x * w, 196 + y * 30, 7 + glow * 10, 2.4, LAMPS[i % 4]!, 0.75);
  };
  return (
    whole('fill="url(#sky)"') +
    Array.from({ length: 46 }, star).join('') +
    `<ellipse cy="230" rx="${w * 0.62}" ry="210" fill="url(#glow-lantern)" opacity=".5"/>` +
    hills(w) +
    at(left + 66, 84, ferrisWheel(104, '#3C1550')) +
    (w > 1100 ? at(right - 92, 172, house(180, 104, '#3C1550')) : '') +
    (w > 1200 ? at(left + 250, 186, house(120, 62, '#451A58')) : '') +
    at(right - 22, 214, palm(190, '#2C0E40')) +
    at(left + 8, 224, palm(150, '#2C0E40')) +
    at(left + 168, 226, palm(120, '#2C0E40')) +
    rect(left, 214, w, 106, 0, 'fill="#2C0E40"') +
    Array.from({ length: 26 }, lamp).join('') +
    stringLights([left - 20, -238], [-60, -226], 34) +
    stringLights([-60, -226], [right + 20, -246], 40) +
    whole('fill="url(#vignette)"')
  );
}
