// The workbench: noise, envelopes, filters, one room, a limiter and an ear. Sounds are Float32Arrays at 44,100 samples a second.
export const SR = 44100;
/** Samples from -1 to 1; mix() notes the highest of them. */
export type Sound = Float32Array & { peak?: number };
/** [seconds, what sounds then, its peak in the whole] */
export type SoundEvent = [at: number, sound: Sound, peak?: number];
/** A value over time, in seconds. */
export type Curve = (t: number) => number;
type Mode = [frequency: number, strength: number, seconds: number];

const TAU = 2 * Math.PI;

// Chance with a seed, so that every render gives the same files.
let state = 1;
export const seed = (text: string): void => {
  state = [...text].reduce((h, c) => Math.imul(h ^ c.charCodeAt(0), 16777619), 2166136261) >>> 0;
};
export const rnd = (from = 0, to = 1) => {
  state = (state + 0x6d2b79f5) | 0;
  let t = Math.imul(state ^ (state >>> 15), 1 | state);
  t = (t + Math.imul(t ^ (t >>> 7), 61 | t)) ^ t;
  return from + ((to - from) * ((t ^ (t >>> 14)) >>> 0)) / 4294967296;
};

// A sound from a function of time (seconds).
export const make = (seconds: number, f: (t: number, i: number) => number): Sound =>
  Float32Array.from({ length: Math.ceil(seconds * SR) }, (_, i) => f(i / SR, i));
export const noise = (seconds: number): Sound => make(seconds, () => rnd(-1, 1));

// A line through [time, value] points with soft corners; for envelopes, pitches and filter sweeps.
export const line =
  (...points: [number, number][]): Curve =>
  (t) => {
    if (t <= points[0]![0]) return points[0]![1];
    for (let i = 1; i < points.length; i++)
      if (t < points[i]![0]) {
        const [t0, a] = points[i - 1]!,
          [t1, b] = points[i]!,
          x = (t - t0) / (t1 - t0);
        return a + (b - a) * x * x * (3 - 2 * x);
      }
    return points.at(-1)![1];
  };
export const shape = (x: Sound, f: Curve): Sound => x.map((v, i) => v * f(i / SR));

// State-variable filter: 'low', 'band' or 'high'; freq may be a function of time.
export function filter(x: Sound, kind: 'low' | 'band' | 'high', freq: number | Curve, q = 0.7): Sound {
  const y = new Float32Array(x.length),
    k = 1 / q,
    moving = typeof freq === 'function',
    at = typeof freq === 'function' ? freq : () => freq;
  let s1 = 0,
    s2 = 0,
    a1 = 0,
    a2 = 0,
    a3 = 0;
  for (let i = 0; i < x.length; i++) {
    if (i === 0 || (moving && i % 16 === 0)) {
      const g = Math.tan((Math.PI * Math.min(Math.max(at(i / SR), 10), SR * 0.45)) / SR);
      a1 = 1 / (1 + g * (g + k));
      a2 = g * a1;
      a3 = g * a2;
    }
    const v3 = x[i]! - s2,
      band = a1 * s1 + a2 * v3,
      low = s2 + a2 * s1 + a3 * v3;
    s1 = 2 * band - s1;
    s2 = 2 * low - s2;
    y[i] = kind === 'low' ? low : kind === 'band' ? k * band : x[i]! - k * band - low;
  }
  return y;
}

// Something struck: modes [frequency, strength, seconds to fade by 60 dB], hit by a mallet that touches for `contact` milliseconds.
// A long touch (felt) leaves out the high modes, a short one (bone, metal) lets them sing. Below its lowest mode a thing moves no air.
export function strike(modes: Mode[], contact = 0.5): Sound {
  const y = new Float32Array(Math.ceil((Math.max(...modes.map((m) => m[2])) + 0.01) * SR)),
    n = Math.max(2, Math.round((contact * SR) / 1000));
  for (const [f, gain, fade] of modes) {
    if (f > SR * 0.45) continue;
    const w = (TAU * f) / SR,
      r = 10 ** (-3 / (fade * SR)),
      b = 2 * r * Math.cos(w),
      c = r * r;
    let y1 = 0,
      y2 = 0,
      before = 0;
    for (let i = 0; i < y.length; i++) {
      const push = i < n ? (gain * Math.sin((Math.PI * (i + 0.5)) / n)) / n : 0,
        v = b * y1 - c * y2 + push - (b / 2) * before;
      before = push;
      y2 = y1;
      y1 = v;
      y[i]! += v;
    }
  }
  return filter(y, 'high', 0.5 * Math.min(...modes.map((m) => m[0])));
}

// Lays events [at, sound, peak] into one sound; with `loop` (seconds) tails run over the end into the beginning.
export function mix(events: SoundEvent[], loop?: number): Sound {
  const n = loop ? Math.round(loop * SR) : Math.max(...events.map(([at, x]) => Math.round(at * SR) + x.length));
  const y = new Float32Array(n);
  for (const [at, x, peak = 1] of events) {
    x.peak ??= x.reduce((m, v) => Math.max(m, Math.abs(v)), 1e-9);
    const gain = peak / x.peak;
    for (let i = 0, j = Math.round(at * SR); i < x.length; i++, j++) y[loop ? ((j % n) + n) % n : j]! += x[i]! * gain;
  }
  return y;
}

// Breaks one echo into many (an all-pass).
function scatter(x: Sound, n: number, g = 0.6): Sound {
  const y = new Float32Array(x.length);
  for (let i = 0; i < x.length; i++) y[i] = (x[i - n] || 0) + g * ((y[i - n] || 0) - x[i]!);
  return y;
}

// The one room everything stands in: eight delays feeding each other, wooden walls that swallow the highs. Returns only the echo.
export function room(x: Sound, seconds = 0.5, spread = 0): Sound {
  const sizes = [487, 593, 701, 821, 953, 1087, 1229, 1381].map((n) => n + spread * 17);
  const lines = sizes.map((n) => new Float32Array(n)),
    gains = sizes.map((n) => 10 ** ((-3 * n) / (seconds * SR))),
    damp = new Float64Array(8);
  const y = new Float32Array(x.length + Math.ceil(seconds * SR)),
    at = new Int32Array(8),
    out = new Float64Array(8);
  const broken = scatter(scatter(x, 113), 337);
  for (let i = 0; i < y.length; i++) {
    let sum = 0,
      wet = 0;
    for (let k = 0; k < 8; k++) {
      damp[k]! += 0.55 * (lines[k]![at[k]!]! - damp[k]!);
      out[k] = damp[k]!;
      sum += out[k]!;
      wet += k % 2 ? -out[k]! : out[k]!;
    }
    for (let k = 0; k < 8; k++) {
      lines[k]![at[k]!] = (broken[i] || 0) + gains[k]! * (out[k]! - sum / 4);
      at[k] = (at[k]! + 1) % sizes[k]!;
    }
    y[i] = wet * 0.35;
  }
  return y;
}

// Keeps every channel under `ceiling` by turning down a little before a peak and up again after it.
export function limit(channels: Sound[], ceiling = 0.8, milliseconds = 4): Sound[] {
  const n = channels[0]!.length,
    w = Math.round((milliseconds * SR) / 1000),
    need = new Float32Array(n),
    least = new Float32Array(n);
  for (let i = 0; i < n; i++) need[i] = Math.min(1, ceiling / Math.max(...channels.map((c) => Math.abs(c[i]!)), 1e-9));
  const queue = new Int32Array(n);
  let head = 0,
    tail = 0;
  for (let i = 0; i < n + w; i++) {
    if (i < n) {
      while (tail > head && need[queue[tail - 1]!]! >= need[i]!) tail--;
      queue[tail++] = i;
    }
    while (queue[head]! < i - 2 * w) head++;
    if (i >= w) least[i - w] = need[queue[head]!]!;
  }
  const gain = new Float32Array(n);
  let sum = 0,
    count = 0;
  for (let i = 0; i < n + w; i++) {
    if (i < n) {
      sum += least[i]!;
      count++;
    }
    if (i > 2 * w) {
      sum -= least[i - 2 * w - 1]!;
      count--;
    }
    if (i >= w) gain[i - w] = sum / count;
  }
  return channels.map((c) => c.map((v, i) => Math.max(-ceiling, Math.min(ceiling, v * gain[i]!))));
}

// The ear: loudness in dB of the loudest fifth of a second (or of the whole, for music). Highs count more, as they do for us,
// and everything below 200 Hz is lost, as it is in a phone's small speaker.
export function loudness(channels: Sound[], whole = false): number {
  const n = channels[0]!.length,
    w = Math.round(SR / 5),
    power = new Float64Array(n + w + 1);
  const heard = channels.map((c) => {
    const x = filter(c, 'high', 200),
      bright = filter(x, 'high', 1500, 0.5);
    return x.map((v, i) => v + 0.585 * bright[i]!);
  });
  for (let i = 0; i < n + w; i++)
    power[i + 1] = power[i]! + (i < n ? heard.reduce((s, c) => s + c[i]! ** 2, 0) / heard.length : 0);
  let most = 0;
  for (let i = 0; i <= n; i += 32) most = Math.max(most, power[i + w]! - power[i]!);
  return 10 * Math.log10((whole ? power[n]! / n : most / w) + 1e-12);
}
