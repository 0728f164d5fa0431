import { clip, effect, joint, type NumberKey } from '../../../engine';
import { swell } from '../motions';

const SECONDS = 2;
const STEPS = 12;
const SPARKS = 9;
const RISE = 150;

const sparks = Array.from({ length: SPARKS }, (_, i) =>
  joint(`spark${i}`, {
    picture: 'light/spark',
    x: ((i * 4) % SPARKS) * 15 - 60,
    y: -80,
    scale: i % 2 ? 1 : 0.7,
  }),
);

/** A way that is gone round and round, begun in the middle of it. */
const onward = (phase: number, at: (part: number) => number): NumberKey[] =>
  Array.from({ length: STEPS + 1 }, (_, i) => [(i / STEPS) * SECONDS, at((phase + i / STEPS) % 1)]);

/** Behind the whole seat of somebody who has bet everything: it glows and sparks rise. */
export default effect([joint('glow', { picture: 'light/glow', y: -28, width: 210, height: 190 }), ...sparks], {
  play: clip(SECONDS, {
    glow: { scale: swell(SECONDS, 1.12) },
    ...Object.fromEntries(
      sparks.map(({ name }, i) => [
        name,
        {
          y: onward(i / SPARKS, (part) => part * RISE),
          scale: onward(i / SPARKS, (part) => Math.sin(part * Math.PI)),
        },
      ]),
    ),
  }),
});
