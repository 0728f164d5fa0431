/*
 * Builds the artwork of the feasts as strings of SVG markup: two backdrops 640 high around a
 * centred origin, a road, a star-shaped cell and two dishes. Each piece is drawn round its own
 * origin and put in place with at, which can also scale and turn it. Scenes are joined strings, so
 * what comes later in the sum paints over what came before. Fills such as url(#meadow) point to
 * ids that the surrounding document has to define.
 */
import { glowingDot, lightsAcross } from './lanterns';
import { farStall, palm, scatter } from './market';
import { kawung, spark } from './ornaments';
import { at, box, f, rect } from './svg';

/** Scenes and things of the two feasts. */
const whole = (w: number, look: string) => rect(-w / 2, -320, w, 640, 0, look);

/**
 * Stars fall between the top edge at -320 and lowest: 60 spreads them over 380 units, -180 over
 * the top 140. One draw sets both radius and opacity, so a larger star is also a brighter one.
 */
function stars(w: number, count: number, lowest: number): string {
  const random = scatter(11);
  return Array.from({ length: count }, () => {
    const [x, y, size] = [(random() - 0.5) * w, -320 + random() * (lowest + 320), random()];
    return `<circle cx="${f(x)}" cy="${f(y)}" r="${f(0.8 + size * 1.5)}" fill="#fff" opacity="${f(0.35 + size * 0.6)}"/>`;
  }).join('');
}

/**
 * The base lies on y 0 and the tip at -h. The lower control points stand at 0.62 of the width,
 * beyond the base at 0.5, so the sides swell out before the upper ones at 0.16 draw them in to a
 * point.
 */
const dome = (w: number, h: number, colour: string) =>
  `<path d="M${-w / 2} 0C${-w * 0.62} ${-h * 0.45} ${-w * 0.16} ${-h * 0.66} 0 ${-h}C${w * 0.16} ${-h * 0.66} ` +
  `${w * 0.62} ${-h * 0.45} ${w / 2} 0Z" fill="${colour}"/>`;

/**
 * Stands on y 0, with its parts measured from h. At 210 the ledges are at -151.2 and -210, the lit
 * window halfway between them at -180.6, and the dome starts at -214, just inside the upper ledge,
 * so that no gap shows.
 */
const tower = (h: number, colour: string) =>
  box(20, h, 0, `fill="${colour}"`, 0, -h / 2) +
  box(32, 9, 3, `fill="${colour}"`, 0, -h * 0.72) +
  box(32, 9, 3, `fill="${colour}"`, 0, -h) +
  at(0, -h - 4, dome(22, 34, colour)) +
  box(7, 20, 3.5, 'fill="#FFD98A" opacity=".8"', 0, -h * 0.86);

/**
 * The foot is on y 0, so scaling keeps it on the ground: 36 high as a window, and at 2.1 a door of
 * 75.6 under a wall of 90.
 */
const WINDOW = 'M-9 0V-20Q-9 -30 0 -36Q9 -30 9 -20V0Z';

/** Domes and towers before the last light. */
const mosque = (colour: string): string =>
  [-250, 250].map((x) => at(x, 0, tower(210, colour))).join('') +
  [-138, 138].map((x) => at(x, -84, dome(104, 74, colour))).join('') +
  box(420, 90, 0, `fill="${colour}"`, 0, -45) +
  box(170, 40, 0, `fill="${colour}"`, 0, -104) +
  at(0, -122, dome(176, 138, colour)) +
  `<path d="M8 -276A13 13 0 1 0 8 -252A16 16 0 0 1 8 -276Z" fill="#FFD98A"/>` +
  [-170, -125, -80, 80, 125, 170]
    .map((x) => `<path d="${WINDOW}" transform="translate(${x} -18)" fill="#FFD98A" opacity=".75"/>`)
    .join('') +
  `<path d="${WINDOW}" transform="translate(0 0) scale(2.1)" fill="#FFE9B0" opacity=".85"/>`;

/** A clear night over the mosque, with a young moon. */
export function prayerNight(w: number, moonX = 150, moonY = -182): string {
  const random = scatter(5);
  const lamps = Array.from({ length: 22 }, () => {
    const [x, y] = [(random() - 0.5) * w, 150 + random() * 40];
    return glowingDot(x, y, 8 + random() * 8, 2.4, '#FFE08A', 0.7);
  });
  // From back to front. The mosque stands at 170 while the ground begins at 168, so the ground,
  // painted later, covers the last 2 units and no sky shows beneath the walls. The lamps are
  // joined in after the palms to shine over them.
  return (
    whole(w, 'fill="url(#blessed-night)"') +
    stars(w, 90, 60) +
    `<g opacity=".05">${whole(w, 'fill="url(#kawung)"')}</g>` +
    '<ellipse cy="150" rx="620" ry="200" fill="url(#glow-lantern)" opacity=".45"/>' +
    at(
      moonX,
      moonY,
      '<circle r="120" fill="url(#glow-white)" opacity=".35"/>' +
        '<path d="M22 -48A54 54 0 1 0 22 48A62 62 0 0 1 22 -48Z" fill="#FFF3C4"/>',
      0.8,
    ) +
    at(-8, 170, mosque('#0B2B4A'), 1.1) +
    rect(-w / 2, 168, w, 152, 0, 'fill="#08213C"') +
    [-790, -640, -560, 590, 660, 800].map((x, i) => at(x, 176, palm(150 + (i % 2) * 40, '#08213C'))).join('') +
    lamps.join('') +
    lightsAcross(w) +
    whole(w, 'fill="url(#vignette)"')
  );
}

/** Stones that lead along the treasure boxes of the feast. */
export function feastRoad(): string {
  const way =
    'M-258 -57C-330 -10 -420 60 -343 143C-270 200 -190 120 -114 84C-60 50 -40 -20 36 -41' +
    'C110 -60 100 130 175 113C250 100 300 -50 377 -84C450 -110 500 20 428 106';
  // The same path is stroked four times, ever narrower, so 38 on 46 leaves an edge of 4 on each
  // side. In the last stroke round caps add 13 to both ends of each dash of 2: stones 28 long and
  // 26 wide, with 14 of the gap of 40 left between them.
  const line = (look: string) => `<path d="${way}" fill="none" stroke-linecap="round" ${look}/>`;
  return (
    line('stroke="#0F4A3A" stroke-width="52" opacity=".35" transform="translate(0 8)"') +
    line('stroke="#C98F4E" stroke-width="46"') +
    line('stroke="#F0CF94" stroke-width="38"') +
    line('stroke="#D9AE6C" stroke-width="26" stroke-dasharray="2 40"')
  );
}

const BUSHES = [
  [-560, -60, 1.1],
  [-250, -84, 0.8],
  [-30, -84, 0.7],
  [470, -66, 1],
  [-180, 176, 1.3],
  [520, 200, 1.5],
  [750, 96, 1.2],
  [-620, 210, 1.6],
  [-770, 60, 1.1],
  [170, 6, 0.8],
] as const;

const bush = (): string =>
  '<ellipse cy="14" rx="44" ry="8" fill="#08321F" opacity=".45"/>' +
  '<path d="M-42 14C-48 -8 -28 -20 -18 -14C-12 -32 16 -32 20 -15C34 -20 48 -4 42 14Z" fill="#14603F"/>' +
  '<path d="M-36 4C-36 -10 -24 -14 -16 -9C-10 -25 12 -25 17 -10C28 -13 36 -4 36 4Q0 -12 -36 4Z" fill="#2F9A52"/>';

/** A woven mat with food on it, and a lamp. */
const picnic = (tone: 'red' | 'amber' | 'plum'): string =>
  '<ellipse cy="10" rx="96" ry="34" fill="#08321F" opacity=".4"/>' +
  `<path d="M-56 -26H56L92 26H-92Z" fill="url(#btn-${tone})"/>` +
  '<path d="M-50 -21H50L79 21H-79Z" fill="none" stroke="#FFE59A" stroke-width="3" stroke-dasharray="7 5"/>' +
  at(
    -34,
    0,
    `<ellipse cy="4" rx="26" ry="10" fill="#9C5217"/><ellipse rx="25" ry="9" fill="#FFF3DA"/>${at(0, -6, grilledFish(), 0.6)}`,
  ) +
  at(
    34,
    4,
    `<ellipse cy="4" rx="24" ry="9" fill="#9C5217"/><ellipse rx="23" ry="8" fill="#FFF3DA"/>${at(0, -8, satay(), 0.55)}`,
  ) +
  glowingDot(0, -6, 30, 5, '#FFE08A', 0.9);

/** From the embers, with a slice of lime. */
export const grilledFish = (): string =>
  '<ellipse cy="25" rx="27" ry="4" fill="#120318" opacity=".35"/><g transform="rotate(-14)">' +
  '<path d="M16 2L33 -13Q29 2 33 17Z" fill="#7A2A10"/><path d="M16 0L33 -15Q29 0 33 14Z" fill="url(#btn-amber)"/>' +
  '<path d="M-31 3C-22 -19 8 -21 21 1C8 23 -22 23 -31 3Z" fill="#7A2A10"/>' +
  '<path d="M-31 0C-22 -22 8 -24 21 -1C8 20 -22 20 -31 0Z" fill="url(#btn-amber)"/>' +
  '<path d="M-31 0C-25 -14 -15 -18 -11 -17Q-5 0 -11 15C-20 14 -27 8 -31 0Z" fill="#FFE59A"/>' +
  '<path d="M-3 -12L3 9M5 -12L11 6" stroke="#8E3A14" stroke-width="4" stroke-linecap="round"/>' +
  '<circle cx="-18" cy="-4" r="4.4" fill="#fff"/><circle cx="-18.6" cy="-4" r="2.6" fill="#2A0622"/>' +
  '<path d="M-16 -14C-8 -19 2 -18 8 -15" fill="none" stroke="#fff" stroke-width="3" stroke-linecap="round" opacity=".7"/></g>' +
  at(
    19,
    15,
    '<path d="M-13 0A13 13 0 0 0 13 0Z" fill="#17703A"/><path d="M-10.6 0A10.6 10.6 0 0 0 10.6 0Z" fill="#F4FFD0"/>' +
      '<path d="M-8.4 1.4L-2.6 1.4L-6 7ZM-4.4 8.4L0 2L4.4 8.4Q0 10 -4.4 8.4ZM8.4 1.4L2.6 1.4L6 7Z" fill="#A5EA52"/>',
    1,
    -14,
  );

/** A meadow before the village on the evening of the feast. */
export function feastMeadow(w: number): string {
  const random = scatter(23);
  const flowers = Array.from({ length: 60 }, () => {
    // The flowers begin at -60, below the near hill's edge, which dips to about -75 at its lowest,
    // so none hangs in the sky. The hills reach from -842 to 842 and carry the flowers for a w up
    // to 1684.
    const [x, y] = [(random() - 0.5) * w, -60 + random() * 360];
    // Needs a draw below 1: a full 1 would give index 3 and an undefined colour.
    const colour = ['#FFE27A', '#FFB8E0', '#fff'][Math.floor(random() * 3)];
    return `<circle cx="${f(x)}" cy="${f(y)}" r="${f(1.8 + random() * 1.6)}" fill="${colour}" opacity=".75"/>`;
  });
  // The mosque goes in before the hills, which hide its foot: it stands at -88, while the far
  // hill's edge is at about -105 there. The mats come after the flowers, so that none grows
  // through the food.
  return (
    whole(w, 'fill="url(#feast-evening)"') +
    stars(w, 40, -180) +
    '<ellipse cy="-110" rx="560" ry="170" fill="url(#glow-lantern)" opacity=".6"/>' +
    at(200, -88, mosque('#7A2C6E'), 0.38) +
    '<path d="M-842 -108Q-660 -128 -540 -130T-160 -108T360 -122T842 -104V320H-842Z" fill="#3F8F52"/>' +
    '<path d="M-842 -88Q-380 -128 -80 -92T420 -96T842 -86V320H-842Z" fill="url(#meadow)"/>' +
    at(-108, -116, farStall(112, '#B0324A')) +
    at(-420, -100, farStall(124, '#C4710C')) +
    at(560, -92, farStall(130, '#6C2559')) +
    BUSHES.map(([x, y, size]) => at(x, y, bush(), size)).join('') +
    flowers.join('') +
    at(40, 176, picnic('red')) +
    at(-484, 96, picnic('amber'), 0.8) +
    at(304, 196, picnic('plum'), 0.9) +
    [-806, -668, -600, 610, 672, 790]
      .map((x, i) => at(x, -64 + (i % 2) * 22, palm(190, '#0D4A3E') + at(0, 4, bush(), 0.8)))
      .join('') +
    lightsAcross(w) +
    whole(w, 'fill="url(#vignette)"')
  );
}

/** Eight points, as in tiles of old mosques: a prize lies in it. */
export function starCell(isOn: boolean): string {
  const eight = (size: number, r: number, look: string) =>
    [0, 45].map((turn) => at(0, 0, box(size, size, r, look), 1, turn)).join('');
  const [face, weave] = isOn ? ['btn-amber', '#FFF3B0'] : ['paper', '#B8480B'];
  // Each smaller star leaves a rim of the one beneath: 99 on 102 shows 1.5 of brown, 89 on 99
  // shows 5 of brass. A lit cell gets a glow in place of the shadow, and an outer rim of 3.5.
  return (
    (isOn ? '<circle r="84" fill="url(#glow-lantern)"/>' : at(0, 5, eight(102, 12, 'fill="#05142A" opacity=".45"'))) +
    (isOn ? eight(109, 14, 'fill="#FFF3B0"') : '') +
    eight(102, 12, 'fill="#7A3F10"') +
    eight(99, 11, 'fill="url(#brass)"') +
    eight(89, 8, `fill="url(#${face})"`) +
    `<g opacity="${isOn ? 0.4 : 0.12}">${kawung(52, weave)}</g>`
  );
}

/** Meat on a skewer, still glowing. */
export const satay = (): string =>
  '<ellipse cy="27" rx="24" ry="4" fill="#120318" opacity=".35"/><g transform="rotate(-42)">' +
  box(74, 4, 2, 'fill="#8A5A26"', 0, 1) +
  box(74, 3, 1.5, 'fill="#F0CF94"') +
  [-15, 2, 19]
    .map((x) =>
      at(
        x,
        0,
        box(17, 23, 7, 'fill="#5A1F10"', 0, 2) +
          box(17, 22, 7, 'fill="url(#btn-amber)"') +
          box(17, 22, 7, 'fill="#8E3A14" opacity=".62"') +
          '<path d="M-4 -6Q0 -9 4 -6" fill="none" stroke="#FFE0A8" stroke-width="2.5" stroke-linecap="round"/>',
      ),
    )
    .join('') +
  '</g>' +
  spark(18, -20, 5);
