import { type ClipData, clip, joint, type NumberKey, skeleton } from '../../../engine';

const SIDE = 171;
const HEIGHTS = [80, 48, 16, -16, -48, -80];
const DIM = 0.45;

const bulbs = [-SIDE, SIDE].flatMap((x) => HEIGHTS.map((y, place) => ({ name: `bulb${x}/${place}`, x, y, place })));

/** Every bulb flares once a round, as late as its place says. */
function round(seconds: number, places: number): ClipData {
  const step = seconds / places;
  const flare = (place: number): NumberKey[] => {
    const from = (place % places) * step;
    return [
      [0, DIM],
      [from, DIM],
      [from + step * 0.2, 1],
      [from + step * 0.7, 1],
      [from + step * 0.98, DIM, 'sineIn'],
      [seconds, DIM],
    ];
  };
  return clip(seconds, Object.fromEntries(bulbs.map(({ name, place }) => [name, { opacity: flare(place) }])));
}

/** The bulbs beside the reels: in turns while the machine waits, running down when it pays. */
export default skeleton(
  bulbs.map(({ name, x, y }) => joint(name, { picture: 'effect/bulb', x, y, scale: 1.25 })),
  { play3: round(1.6, 2), play4: round(0.48, 6) },
);
