// The instruments and things of the night market, one function a voice. All tones come from one scale, so that any two sounds heard
// at once agree: five notes an octave, near a slendro (home, second, wide third, fifth, sixth).
import { type Curve, filter, line, make, mix, noise, rnd, type Sound, type SoundEvent, SR, shape, strike } from './dsp';

const TAU = 2 * Math.PI,
  STEPS = [0, 212, 422, 708, 922];
export const note = (n: number): number => 392 * 2 ** (Math.floor(n / 5) + STEPS[((n % 5) + 5) % 5]! / 1200);
const fade = (t: number, seconds: number) => 10 ** ((-3 * t) / seconds);

// Metallophone: a bronze key over a tube. Two keys a few beats a second apart make it shimmer, as pairs of them do in a gamelan.
export function bar(n: number, { ring = 1.9, felt = 0.5, beat = 4 } = {}): Sound {
  const f = note(n),
    r = ring * (392 / f) ** 0.35;
  const key = (f: number, g: number): [number, number, number][] => [
    [f, g, r],
    [f * 2.76, g * 0.5, r * 0.35],
    [f * 5.4, g * 0.4, r * 0.12],
    [f * 8.9, g * 0.2, r * 0.05],
  ];
  return strike([...key(f, 1), ...key(f + beat, beat ? 0.6 : 0)], felt);
}

// Kettle gong, lying on cords: rounder and shorter than a key, with a knob's knock.
export function kettle(n: number, { ring = 1.1, felt = 0.45 } = {}): Sound {
  const f = note(n),
    r = ring * (392 / f) ** 0.3;
  return strike(
    [
      [f, 1, r],
      [f + 3, 0.5, r],
      [f * 1.52, 0.25, r * 0.4],
      [f * 2.01, 0.35, r * 0.6],
      [f * 3.46, 0.3, r * 0.25],
      [f * 3.92, 0.25, r * 0.2],
      [f * 6.1, 0.2, r * 0.06],
    ],
    felt,
  );
}

// Big hanging gong: blooms after the stroke and sways.
export function gong(n: number, { ring = 3 } = {}): Sound {
  const f = note(n),
    x = strike(
      [
        [f, 1, ring],
        [f + 1.6, 0.8, ring],
        [f * 1.49, 0.35, ring * 0.6],
        [f * 2, 0.6, ring * 0.7],
        [f * 2 + 2.3, 0.4, ring * 0.7],
        [f * 2.67, 0.3, ring * 0.5],
        [f * 3.01, 0.3, ring * 0.45],
        [f * 4.1, 0.3, ring * 0.3],
        [f * 5.3, 0.25, ring * 0.2],
      ],
      3,
    );
  return shape(x, line([0, 0.35], [0.07, 1], [9, 1]));
}

// Plucked string of a zither: the bent string's shape runs round and loses its edge.
export function pluck(n: number, { ring = 1.2, bright = 0.5, at: finger = 0.22 } = {}): Sound {
  const f = note(n),
    length = SR / f - 0.5,
    whole = Math.floor(length),
    part = length - whole,
    loss = 10 ** (-3 / (f * ring));
  const bent = make(
    (3 * whole + 3) / SR,
    (_, i) => (i % (whole + 1) < finger * whole ? 1 - finger : -finger) + 0.06 * rnd(-1, 1),
  );
  const string = filter(bent, 'low', 700 + 2 * f + 6000 * bright, 0.6).slice(2 * whole + 2),
    y = new Float32Array(Math.ceil(ring * SR));
  let last = 0,
    at = 0;
  for (let i = 0; i < y.length; i++) {
    const v = string[at]! * part + string[(at + 1) % (whole + 1)]! * (1 - part);
    y[i] = v;
    string[at] = loss * 0.5 * (v + last);
    last = v;
    at = (at + 1) % (whole + 1);
  }
  return shape(y, line([0, 0], [0.0015, 1], [ring * 0.8, 1], [ring, 0]));
}

// Bamboo flute, with breath before the tone and a late, small vibrato.
export function flute(n: number, seconds = 0.5): Sound {
  const f = note(n),
    loud = line([0, 0], [0.05, 1], [seconds * 0.6, 0.8], [seconds, 0]),
    breath = filter(noise(seconds), 'band', f * 2, 4);
  let p = 0;
  return make(seconds, (t, i) => {
    p += (TAU * f * (1 - 0.02 * fade(t, 0.1) + 0.006 * Math.min(1, t * 3) * Math.sin(TAU * 5.2 * t))) / SR;
    return loud(t) * (Math.sin(p) + 0.22 * Math.sin(2 * p) + 0.1 * Math.sin(3 * p) + 0.3 * breath[i]!);
  });
}

// Pipes far away, a breath of harmony that swells and goes.
export function hum(n: number, seconds = 3): Sound {
  const f = note(n),
    parts = (
      [
        [0.998, 1],
        [1.0025, 0.9],
        [2.001, 0.3],
        [2.996, 0.12],
      ] as const
    ).map(([m, g]) => [TAU * f * m, g, rnd(0, TAU)] as const),
    loud = line([0, 0], [seconds * 0.3, 1], [seconds * 0.6, 0.9], [seconds, 0]);
  return make(seconds, (t) => loud(t) * parts.reduce((s, [w, g, p]) => s + g * Math.sin(w * t + p), 0));
}

// Hand drum: the skin falls a little in pitch; `slap` adds fingers.
export function drum(f = 130, { ring = 0.25, slap = 0.3 } = {}): Sound {
  let p = 0;
  const skin = make(ring, (t) => {
    p += (TAU * f * (1 + 0.5 * fade(t, 0.08))) / SR;
    return (
      Math.min(1, t * 900) *
      (fade(t, ring) * Math.sin(p) +
        0.45 * fade(t, ring * 0.5) * Math.sin(p * 1.59) +
        0.3 * fade(t, ring * 0.35) * Math.sin(p * 2.14))
    );
  });
  return mix([
    [0, skin],
    [0, shape(filter(noise(0.05), 'band', 1400, 0.8), (t) => fade(t, 0.035)), slap],
  ]);
}

// Wood: a table top, a box, a bamboo slit drum. Small is high.
export const wood = (f = 600, { ring = 0.07, hard = 0.5 } = {}): Sound =>
  strike(
    [
      [f, 1, ring],
      [f * 1.83, 0.6, ring * 0.7],
      [f * 2.92, 0.5, ring * 0.5],
      [f * 4.4, 0.3, ring * 0.3],
      [f * 0.45, 0.2, ring * 1.1],
    ],
    1.4 - hard,
  );

// Domino of bone on a wooden table: a dry click with the table's answer under it, and one tiny bounce.
export function tile({ size = 1, force = 1 } = {}): Sound {
  const s = rnd(0.96, 1.04) / size;
  const click = strike(
    [
      [1720 * s, 1, 0.03],
      [2630 * s, 0.9, 0.024],
      [3890 * s, 0.8, 0.018],
      [5740 * s, 0.6, 0.012],
      [8100 * s, 0.4, 0.008],
    ],
    0.12,
  );
  return mix([
    [0, click],
    [0.0005, wood(430 * s, { ring: 0.06, hard: 0.3 }), 0.45 * force],
    [rnd(0.017, 0.023), click, 0.2 * force],
  ]);
}

// Playing card: paper sliding over cloth, and the snap of its edge.
export function card(seconds = 0.12, { snap = 0.6, from = 2200, to = 5200 } = {}): Sound {
  const slide = shape(
    filter(filter(noise(seconds), 'band', line([0, from], [seconds, to]), 0.9), 'high', 900),
    line([0, 0], [seconds * 0.45, 0.5], [seconds * 0.8, 0.9], [seconds, 0]),
  );
  const flick = strike(
    [
      [1150, 0.6, 0.02],
      [2400, 0.8, 0.014],
      [4300, 0.8, 0.01],
      [6900, 0.5, 0.007],
    ],
    0.25,
  );
  return mix([
    [0, slide, 0.5],
    [seconds * 0.8, flick, snap],
  ]);
}

// Clay chip on a chip: two dull, high clicks close together.
export function chip({ bright = 1 } = {}): Sound {
  const s = rnd(0.94, 1.06) * bright,
    hit = (g: number) =>
      strike(
        [
          [2050 * s, 0.5 * g, 0.035],
          [3260 * s, g, 0.05],
          [4730 * s, 0.8 * g, 0.04],
          [6900 * s, 0.5 * g, 0.02],
          [640 * s, 0.5 * g, 0.03],
        ],
        0.18,
      );
  return mix([
    [0, hit(1)],
    [rnd(0.012, 0.024), hit(1), 0.45],
  ]);
}
// Many chips or coins in `seconds`, dense in the middle.
export const pour = (thing: () => Sound, count: number, seconds: number, at = 0): [number, Sound, number][] =>
  Array.from({ length: count }, (_, i) => [
    at + Math.max(0, seconds * ((i + rnd(-0.3, 0.7)) / count)),
    thing(),
    rnd(0.4, 1) * Math.min(1, 0.5 + 2 * (1 - i / count)),
  ]);

// Brass coin: thin and bright, rings a moment.
export function coin({ ring = 0.35 } = {}): Sound {
  const s = rnd(0.95, 1.08);
  return strike(
    [
      [2870 * s, 0.7, ring],
      [4630 * s, 1, ring],
      [4650 * s, 0.7, ring * 0.9],
      [7410 * s, 0.7, ring * 0.6],
      [10300 * s, 0.4, ring * 0.3],
    ],
    0.1,
  );
}

// Glass or porcelain.
export const glass = (f = 1900, { ring = 0.5 } = {}): Sound =>
  strike(
    [
      [f, 1, ring],
      [f * 1.006, 0.6, ring],
      [f * 2.32, 0.7, ring * 0.6],
      [f * 4.25, 0.5, ring * 0.35],
      [f * 6.1, 0.3, ring * 0.15],
    ],
    0.15,
  );

// Air: a sweep of noise. `path` is its pitch over time, `loud` its level.
export const air = (seconds: number, path: Curve, loud: Curve, q = 1.2): Sound =>
  shape(filter(filter(noise(seconds), 'band', path, q), 'band', path, q * 0.6), (t) => 3 * loud(t));

// A whistle, or any pure gliding tone.
export function whistle(seconds: number, pitch: Curve, loud: Curve, { wave = 0.1, vibrato = 0 } = {}): Sound {
  let p = 0;
  return make(seconds, (t) => {
    p += (TAU * pitch(t) * (1 + vibrato * Math.sin(TAU * 7 * t))) / SR;
    return loud(t) * (Math.sin(p) + wave * Math.sin(2 * p) + wave * 0.6 * Math.sin(3 * p));
  });
}

// Seeds in a coconut shell.
export const shaker = (seconds = 0.07, { bright = 1 } = {}): Sound =>
  shape(
    filter(filter(noise(seconds), 'high', 4200 * bright), 'band', 7200 * bright, 0.8),
    line([0, 0], [seconds * 0.3, 1], [seconds, 0]),
  );

// A mouth. `words` are moments [time, pitch, loud, breath, first, second, third formant]; everything glides between them.
export type Word = [
  at: number,
  pitch: number,
  loud: number,
  breath: number,
  first: number,
  second: number,
  third: number,
];
export function mouth(words: Word[], { rough = 0 } = {}): Sound {
  const track = (k: 1 | 2 | 3 | 4 | 5 | 6) => line(...words.map((w): [number, number] => [w[0], w[k]])),
    seconds = words.at(-1)![0],
    pitch = track(1),
    loud = track(2),
    breath = track(3);
  let p = 0,
    wobble = 0;
  let x = make(seconds, (t) => {
    wobble += 0.002 * (rnd(-1, 1) - wobble);
    p += (pitch(t) * (1 + 0.4 * wobble + rough * 0.12 * Math.sin(TAU * 31 * t))) / SR;
    p %= 1;
    const open = p < 0.6 ? Math.sin((Math.PI * p) / 0.6) ** 2 * (p < 0.4 ? 1 : (0.6 - p) * 5) : 0;
    return (
      loud(t) *
      ((1 - breath(t)) * (open - 0.28) + (0.1 + open) * breath(t) * rnd(-1, 1) * 0.7) *
      (1 - rough * (p < 0.5 ? 0 : 0.5) * rnd())
    );
  });
  x = filter(x, 'high', 90);
  x = x.map((v, i) => v - 0.94 * (x[i - 1] || 0));
  const a = filter(x, 'band', track(4), 7),
    b = filter(x, 'band', track(5), 11),
    c = filter(x, 'band', track(6), 13),
    top = filter(x, 'band', (t) => track(6)(t) * 1.4, 9);
  return x.map((v, i) => a[i]! - 1.7 * b[i]! + 1.7 * c[i]! - top[i]! + 0.02 * v);
}

// A bubble in water: a drop's "plip" that rises as it closes.
export const bubble = (f = 700, seconds = 0.09): Sound =>
  whistle(
    seconds,
    (t) => f * (1 + 6 * t),
    (t) => Math.min(1, t * 400) * fade(t, seconds),
    { wave: 0.05 },
  );

// Splash: spray on top, bubbles after it.
export const splash = (seconds = 0.8): Sound =>
  mix([
    [
      0,
      air(
        seconds,
        line([0, 2600], [0.1, 1500], [seconds, 3200]),
        (t) => Math.min(1, t * 90) * fade(t, seconds * 0.75),
        0.6,
      ),
    ],
    ...Array.from(
      { length: Math.round(seconds * 34) },
      (): SoundEvent => [rnd() ** 1.5 * seconds * 0.75 + 0.02, bubble(rnd(350, 1700), rnd(0.03, 0.09)), rnd(0.05, 0.3)],
    ),
  ]);

// Comic explosion: a punch, a falling boom and a puff of dust; round, not frightening.
export function boom(seconds = 1, { size = 1 } = {}): Sound {
  let p = 0;
  const low = make(seconds, (t) => {
    p += (TAU * (68 + 210 * fade(t, 0.4))) / size / SR;
    return Math.tanh(3.5 * Math.sin(p) * Math.min(1, t * 500) * fade(t, seconds * 0.8));
  });
  const dust = filter(noise(seconds), 'low', line([0, 5200], [0.08, 1800], [seconds, 260]), 0.8);
  return mix([
    [0, low, 0.5],
    [
      0,
      shape(dust, (t) => Math.min(1, t * 700) * fade(t, seconds) * (1 + 0.4 * Math.sin(60 * t + 4 * Math.sin(23 * t)))),
      1.3,
    ],
    [
      0,
      strike(
        [
          [310, 1, 0.12],
          [540, 0.8, 0.08],
          [930, 0.6, 0.05],
        ],
        1,
      ),
      0.9,
    ],
  ]);
}

// One pair of hands; `crowd` is many of them for a while.
export const clap = (): Sound => {
  const f = rnd(850, 1900);
  return shape(
    mix([
      [0, filter(noise(0.05), 'band', f, 1.6)],
      [0, filter(noise(0.05), 'band', f * 2.6, 1.2), 0.4],
    ]),
    (t) => Math.min(1, t * 2500) * fade(t, 0.045),
  );
};
export function crowd(
  seconds: number,
  people = 26,
  loud = line([0, 0.3], [seconds * 0.2, 1], [seconds * 0.55, 0.9], [seconds, 0]),
): Sound {
  const claps: SoundEvent[] = [];
  for (let i = 0; i < people; i++) {
    const pace = rnd(0.17, 0.26),
      near = rnd(0.25, 1);
    for (let t = rnd(0, pace); t < seconds - 0.05; t += pace * rnd(0.92, 1.08)) claps.push([t, clap(), near * loud(t)]);
  }
  return mix(claps);
}
