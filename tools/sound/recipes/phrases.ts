import { line, mix, rnd, type Sound, type SoundEvent, SR } from '../dsp';
import { air, bar, card, chip, coin, drum, mouth, pour, type Word, whistle, wood } from '../voices';

// Loudness steps in dB. Heard a hundred times a minute: soft. Heard once an evening: proud.
export const TICK = -29;
export const CLICK = -25;
export const MOVE = -22;
export const EVENT = -19;
export const WIN = -16;

// No effect is longer than this. Three moments last longer on the screen (wheel 5 s, draw light 4.4 s, reels 4 s):
// their recipes are written in full and cut softly here; raise the number to hear them to the end.
export const LONGEST = 5;

// Phrases: notes (null is a rest) on one voice, a step apart; `grow` makes them louder or softer on the way.
export interface Phrase {
  at?: number;
  peak?: number;
  grow?: number;
  ring?: number;
  felt?: number;
  beat?: number;
  bright?: number;
}
export type Voice = (note: number, how: { ring?: number; felt?: number; beat?: number; bright?: number }) => Sound;
export const run = (
  voice: Voice,
  notes: (number | null)[],
  step: number,
  { at = 0, peak = 0.8, grow = 1, ...how }: Phrase = {},
) => notes.flatMap((n, i): SoundEvent[] => (n === null ? [] : [[at + i * step, voice(n, how), peak * grow ** i]]));
export const sparkle = (count: number, seconds: number, at = 0, peak = 0.16) =>
  Array.from(
    { length: count },
    (_, i): SoundEvent => [
      at + (seconds * (i + rnd(0, 0.8))) / count,
      bar(10 + Math.floor(rnd(0, 8)), { ring: 1, felt: 0.3 }),
      peak * rnd(0.4, 1),
    ],
  );
export const chips = (count: number, seconds: number, at = 0, peak = 0.6) =>
  pour(chip, count, seconds, at).map(([t, x, g]): SoundEvent => [t, x, g * peak]);
export const coins = (count: number, seconds: number, at = 0, peak = 0.35) =>
  pour(coin, count, seconds, at).map(([t, x, g]): SoundEvent => [t, x, g * peak]);
export const cards = (count: number, step: number, at = 0, peak = 0.7) =>
  Array.from({ length: count }, (_, i): SoundEvent => [at + i * step, card(rnd(0.05, 0.07)), peak * rnd(0.7, 1)]);
export const knock = (at: number, f: number, peak = 0.8): SoundEvent[] => [
  [at, wood(f, { ring: 0.06, hard: 0.3 }), peak],
  [at, drum(f * 0.45, { ring: 0.07, slap: 0 }), peak * 0.5],
];
export const ticks = (times: number[], voice: (i: number) => Sound, peak = 0.6) =>
  times.map((t, i): SoundEvent => [t, voice(i), peak * (i % 2 ? 0.7 : 1)]);

// The market's call: four notes up, which most wins begin with. Losing goes home on other notes, without blame.
export const CALL = [2, 3, 5, 7];
export const HOME = [5, 4, 2, 0];
export const call = (voice: Voice, step: number, how: Phrase = {}) => run(voice, CALL, step, { grow: 1.08, ...how });
export const swish = (seconds: number, from: number, to: number, peak = 0.4): SoundEvent => [
  0,
  air(seconds, line([0, from], [seconds, to]), line([0, 0], [seconds * 0.55, 1], [seconds, 0])),
  peak,
];

// Words for the mouth. Each moment: [time, pitch, loud, breath, first, second, third formant]; `say` makes the mouth higher or smaller.
export const say = (words: Word[], { pitch = 1, size = 1, rough = 0 } = {}) =>
  mouth(
    words.map(([t, p, loud, breath, a, b, c]): Word => [t, p * pitch, loud, breath, a * size, b * size, c * size]),
    { rough },
  );
export const LEWAT: Word[] = [
  // l - e - w - a - (t)
  [0, 1.14, 0, 0, 340, 1150, 2500],
  [0.03, 1.18, 0.4, 0, 340, 1200, 2500],
  [0.075, 1.27, 0.6, 0.04, 430, 1600, 2500],
  [0.12, 1.33, 0.85, 0.04, 530, 1850, 2550],
  [0.18, 1.27, 0.8, 0.04, 490, 1650, 2500],
  [0.24, 1.12, 0.5, 0.04, 320, 720, 2250],
  [0.31, 1.1, 1.4, 0.04, 760, 1250, 2500],
  [0.4, 0.98, 1.3, 0.04, 780, 1350, 2500],
  [0.445, 0.92, 0.8, 0.04, 620, 1650, 2650],
  [0.46, 0.9, 0, 0.1, 500, 1750, 2700],
];
export const lewat = (pitch: number, size: number): SoundEvent[] => [
  [0, say(LEWAT, { pitch, size })],
  [0.495, air(0.03, () => 3800 * size, line([0, 0], [0.002, 1], [0.03, 0])), 0.09],
];
export const KUKURUYUK: Word[] = [
  [0, 430, 0, 0.1, 600, 1300, 2900],
  [0.03, 520, 0.8, 0.1, 500, 1000, 2900],
  [0.1, 560, 0.7, 0.1, 480, 950, 2900],
  [0.13, 560, 0, 0.1, 480, 950, 2900],
  [0.17, 620, 0.9, 0.1, 520, 1050, 2900],
  [0.25, 640, 0.8, 0.1, 520, 1050, 2900],
  [0.28, 640, 0, 0.1, 560, 1200, 2900],
  [0.33, 700, 1, 0.12, 700, 1400, 3000],
  [0.46, 760, 0.9, 0.12, 720, 1500, 3000],
  [0.5, 780, 0.4, 0.12, 500, 2100, 3100],
  [0.56, 860, 1, 0.12, 780, 1700, 3100],
  [0.85, 830, 1, 0.12, 800, 1650, 3100],
  [1.1, 680, 0.8, 0.16, 700, 1400, 3000],
  [1.3, 470, 0.3, 0.25, 600, 1200, 2900],
  [1.36, 430, 0, 0.3, 600, 1200, 2900],
];
export const WOOF: Word[] = [
  [0, 260, 0, 0.3, 450, 1000, 2400],
  [0.015, 420, 1, 0.3, 700, 1250, 2600],
  [0.06, 470, 1, 0.25, 820, 1350, 2700],
  [0.11, 330, 0.6, 0.3, 600, 1050, 2500],
  [0.16, 220, 0, 0.5, 420, 850, 2400],
];
export const MMM: Word[] = [
  [0, 210, 0, 0, 280, 900, 2200],
  [0.05, 250, 0.8, 0, 280, 900, 2200],
  [0.16, 290, 0.9, 0, 300, 800, 2200],
  [0.2, 300, 0, 0.3, 330, 800, 2200],
];
export const PRRT: Word[] = [
  [0, 95, 0, 0.4, 300, 700, 1900],
  [0.03, 88, 1, 0.4, 320, 800, 1900],
  [0.2, 74, 0.8, 0.4, 300, 700, 1900],
  [0.32, 62, 0, 0.5, 260, 600, 1900],
];
export const BLEBLE = Array.from(
  { length: 15 },
  (_, i): Word => [
    i * 0.055,
    260 + 40 * Math.sin(i * 0.5) - i * 4,
    i === 0 || i === 14 ? 0 : i % 2 ? 1 : 0.45,
    0.08,
    i % 2 ? 720 : 380,
    i % 2 ? 1750 : 1250,
    2700,
  ],
);

// A propeller passes: puffs of air and a growl that sink in pitch as it goes by.
export function propeller(seconds: number): Sound {
  const pitch = line([0, 104], [0.9, 100], [1.4, 80], [seconds, 76]),
    near = (t: number) => Math.exp(-(((t - 1.1) / 0.53) ** 2));
  let turn = 0;
  const puffs = air(
    seconds,
    (t) => pitch(t) * 9,
    (t) => {
      turn += pitch(t) / SR;
      return Math.exp(-3 * (turn % 1)) * near(t);
    },
    0.8,
  );
  return mix([
    [0, puffs, 1],
    [0, whistle(seconds, (t) => pitch(t) * 3, near, { wave: 0.7 }), 0.45],
  ]);
}

/** How much echo, the exact seconds of a loop, where to cut softly. */
export interface Options {
  room?: number;
  loop?: number;
  last?: number;
}
/** A row: where it is kept, how loud, what it means, what is played when. */
export type Recipe = [file: string, loudness: number, intention: string, play: () => SoundEvent[], how?: Options];
export type Recipes = Record<string, Recipe>;
