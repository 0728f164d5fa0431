// The lobby's music: 32 bars, four parts of eight, which end where they begin. Calm, in the middle register, nothing insists.
// A line is a bar of eight quavers: 0 to 9 and a, b, c are notes of the scale, "." lets the last one ring, "-" holds the flute.
import { filter, limit, line, loudness, mix, rnd, room, type Sound, type SoundEvent, SR, seed } from './dsp';
import { air, bar, drum, flute, gong, hum, kettle, pluck, shaker } from './voices';

const BEAT = 60 / 92,
  QUAVER = BEAT / 2,
  BARS = 32,
  LOUDNESS = -27;
export const SECONDS = BARS * 4 * BEAT;

const THEME = [
  // bronze keys; its first four notes are the call that wins begin with
  '2.3.5...',
  '7...5.4.',
  '4.5.4.3.',
  '3.......',
  '2.3.5...',
  '4...3.2.',
  '1.2.1.0.',
  '1.......',
  '2.3.5..7',
  '7..5..4.',
  '4.5.7.5.',
  '3.....2.',
  '0.2.3..5',
  '4..3..2.',
  '1...3..1',
  '0.......',
  '........',
  '....7.5.',
  '........',
  '....5.3.',
  '........',
  '....4.5.',
  '........',
  '......3.',
  '........',
  '......5.',
  '........',
  '3.4.5.7.',
  '........',
  '......4.',
  '........',
  '1.......',
];
const FLUTE: Record<number, string> = {
  16: '4---5-4-',
  17: '2-------',
  18: '3---4-3-',
  19: '2-------',
  20: '4---5-7-',
  21: '5---4---',
  22: '3-4-3-2-',
  23: '1-------',
};
const KETTLES: Record<number, string> = {
  7: '......35',
  15: '..3.5.7.',
  24: '5.5.4.2.',
  25: '3..1..3.',
  26: '4.4.2.4.',
  27: '3.......',
  28: '5.7.5.4.',
  29: '4..3..1.',
  30: '3.2.1.3.',
  31: '....3...',
};
type Chord = [bass: number, low: number, middle: number, high: number];
const CHORDS: Record<string, Chord> = { G: [-5, 0, 2, 3], E: [-6, -1, 2, 4], D: [-7, -2, 1, 3], A: [-9, -1, 1, 4] }; // a bass and three strings
const HARMONY = [...'GGEDGEAD', ...'GGEDGEDG', ...'EEDGEADD', ...'GDEDGADD'];
const STRINGS = ['1.23.2.3', '1.2.3.2.', '1.23.1.2', '1...2.3.']; // which string of the chord

const place = (text: string, play: (n: number, i: number) => void): void =>
  [...text].forEach((c, i) => {
    if (/[0-9a-c]/.test(c)) play(Number.parseInt(c, 16), i);
  });
const range = (from: number, to: number, b: number) => b >= from && b < to;

export function music(): Sound[] {
  seed('DEFAULT');
  const notes = new Map<string, Sound>(),
    events: [number, Sound, number, number][] = [];
  const voice = (name: string, make: () => Sound): Sound => {
    const sound = notes.get(name) ?? make();
    notes.set(name, sound);
    return sound;
  };
  // at in quavers, pan from -1 (left) to 1; players are never quite on the beat nor equally loud
  const play = (b: number, at: number, sound: Sound, loud: number, pan = 0) =>
    events.push([(b * 8 + at) * QUAVER + rnd(-0.006, 0.009) + 0.01, sound, loud * rnd(0.82, 1), pan]);

  for (let b = 0; b < BARS; b++) {
    const chord = CHORDS[HARMONY[b]!]!,
      full = range(8, 16, b),
      song = range(16, 24, b);
    place(THEME[b]!, (n, i) => {
      play(
        b,
        i,
        voice(`bar${n}`, () => bar(n, { ring: 5, felt: 0.8, beat: 2.2 })),
        i % 4 ? 0.3 : 0.36,
        -0.3,
      );
      play(
        b,
        i,
        voice(`high${n}`, () => bar(n + 5, { ring: 1.6, felt: 0.6, beat: 3 })),
        0.1,
        -0.5,
      );
      if (full)
        play(
          b,
          i,
          voice(`low${n}`, () => bar(n - 5, { ring: 4.5, felt: 1.2, beat: 1.8 })),
          0.2,
          0.25,
        );
    });
    place(KETTLES[b] ?? '', (n, i) =>
      play(
        b,
        i,
        voice(`kettle${n}`, () => kettle(n, { ring: 1.8, felt: 0.7 })),
        0.34,
        0.4,
      ),
    );
    if (FLUTE[b])
      for (const m of FLUTE[b]!.matchAll(/\w-*/g))
        play(b, m.index, flute(Number.parseInt(m[0], 16), m[0].length * QUAVER * 1.06), 0.15, 0.12);

    place(STRINGS[song ? 3 - (b % 2) : (b * 3 + (b >> 2)) % 4]!, (s, i) =>
      play(
        b,
        i,
        voice(`string${chord[s]}`, () => pluck(chord[s]!, { ring: 3.2, bright: 0.4 })),
        i ? 0.13 : 0.17,
        s * 0.25 - 0.6,
      ),
    );
    const bass = voice(`bass${chord[0]}`, () =>
      mix([
        [0, bar(chord[0], { ring: 3, felt: 4, beat: 1 }), 1],
        [0, pluck(chord[0], { ring: 2, bright: 0.05 }), 0.5],
      ]),
    );
    play(b, 0, bass, 0.36);
    if (b % 2) play(b, 5, bass, 0.2);
    if (b % 4 === 3) play(b, 7, bass, 0.16);
    for (const [i, n] of chord.slice(1).entries()) {
      play(
        b,
        -1,
        voice(`hum${n}`, () => hum(n, BEAT * 5.4)),
        song ? 0.06 : 0.032,
        i - 1,
      );
    }
    if (b % 8 === 0)
      play(
        b,
        0,
        voice('gong', () => gong(-10, { ring: 5 })),
        0.26,
      );

    // Two players share one quick figure, each filling the other's gaps; far back in the room.
    if (range(12, 16, b) || range(28, 32, b))
      for (let i = 0; i < 16; i++) {
        const n = 5 + (chord[3] % 5) + Number('0110110101101101'[i]);
        if (rnd() < 0.86)
          play(
            b,
            i / 2,
            voice(`quick${n}`, () => bar(n, { ring: 0.35, felt: 0.9, beat: 3 })),
            i % 4 ? 0.035 : 0.055,
            i % 2 ? 0.65 : -0.65,
          );
      }

    // Brushes and a hand drum; they rest while the flute begins.
    if (!range(16, 20, b)) {
      for (const i of [1, 3, 5, 7])
        play(
          b,
          i,
          voice(`shaker${i % 4}`, () => shaker(0.09, { bright: 0.8 })),
          i % 4 === 3 ? 0.075 : 0.045,
          0.5,
        );
      for (const i of [2, 6])
        play(
          b,
          i,
          voice(`brush${i}`, () => air(0.16, () => 3200, line([0, 0], [0.012, 1], [0.16, 0]), 0.6)),
          0.075,
          -0.4,
        );
      if (b >= 4)
        for (const [i, f] of [
          [0, 105],
          [3, 160],
          [4.5, 160],
          ...(b % 4 === 3
            ? [
                [6, 135],
                [7, 160],
              ]
            : []),
        ] as [number, number][])
          play(
            b,
            i,
            voice(`drum${f}`, () => drum(f, { ring: 0.3, slap: 0.08 })),
            i ? 0.08 : 0.13,
            0.1,
          );
    }
  }

  // Everything after the notes runs over three rounds; the end is taken from the middle, so the loop has no seam.
  const n = Math.round(SECONDS * SR);
  const sides = [-1, 1].map((side) => {
    const x = mix(
        events.map(([at, sound, loud, pan]): SoundEvent => [at, sound, loud * Math.sqrt((1 + side * pan * 0.8) / 2)]),
        SECONDS,
      ),
      rounds = new Float32Array(3 * n);
    for (let i = 0; i < 3; i++) rounds.set(x, i * n);
    const wet = room(filter(rounds, 'high', 180), 1.3, 9 + side * 3);
    const bright = filter(rounds, 'high', 900, 0.5); // small speakers like it lighter
    return filter(
      rounds.map((v, i) => v + 0.8 * bright[i]! + 0.18 * wet[i]!),
      'high',
      50,
    ).subarray(n);
  });
  const gain = 10 ** ((LOUDNESS - loudness(sides, true)) / 20);
  return limit(sides.map((x) => x.map((v) => v * gain))).map((x) =>
    Float32Array.from({ length: n }, (_, i) => x[i < n / 2 ? i + n : i]!),
  );
}
