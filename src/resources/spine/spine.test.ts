/*
 * Loads every figure in the folders below this one and checks its hand-written data without
 * drawing anything. `faultsOf` looks at pictures and parents and hands each clip to `clipFaults`,
 * which looks at joint names and key times. Both return messages rather than throw, so one run
 * lists all the faults of a figure.
 */
import { readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { type ClipData, type Manifest, pictureIndex, type SkeletonData } from '../../engine';

/**
 * Read while the tests are being collected, so the manifest has to be generated first; without it
 * no figure is tested.
 */
const manifest = JSON.parse(
  readFileSync(new URL('../../../generated/assets/manifest.json', import.meta.url), 'utf8'),
) as Manifest;
const findPicture = pictureIndex(manifest, '');
/**
 * Needs at least one folder in the path, which leaves out helpers lying next to this test, such as
 * `motions.ts`. The values are loaders, not modules.
 */
const figures = import.meta.glob<{ default: SkeletonData }>('./*/**/*.ts');

/** What a typing error in hand-written keys would make the player see: missing pictures, still parts, jumps. */
function faultsOf({ joints, clips }: SkeletonData): string[] {
  const names = joints.map(({ name }) => name);
  const pictures = joints.flatMap(({ picture }) => picture ?? []);
  // Pictures can also be swapped by keys inside a clip, as a blink does, so those paths are
  // collected too.
  const shown = Object.values(clips).flatMap((clip) =>
    Object.values(clip.joints).flatMap((motion) => motion.picture?.map(([, path]) => path) ?? []),
  );
  return [
    ...[...pictures, ...shown].filter((path) => !findPicture(path)).map((path) => `no picture ${path}`),
    ...joints
      .filter(({ parent }, i) => parent && !names.slice(0, i).includes(parent))
      .map(({ name, parent }) => `${name} hangs on ${parent}, which is not written before it`),
    ...Object.entries(clips).flatMap(([name, clip]) => clipFaults(clip, names).map((fault) => `${name}: ${fault}`)),
  ];
}

function clipFaults({ duration, joints }: ClipData, names: string[]): string[] {
  return Object.entries(joints).flatMap(([joint, motion]) => [
    ...(names.includes(joint) ? [] : [`nothing is called ${joint}`]),
    ...Object.entries(motion).flatMap(([channel, keys]) => {
      const times = (keys as [number][]).map(([time]) => time);
      // Equal times are allowed, steps back are not: 0, 0.5, 0.5 passes and 0, 0.5, 0.4 fails.
      const isOrdered = times.every((time, i) => i === 0 || time >= times[i - 1]!);
      // The margin covers times that are sums, as 0.1 + 0.2 comes out slightly above 0.3. A
      // channel without keys is reported too, since `undefined` compares as false.
      return isOrdered && times.at(-1)! <= duration + 1e-6 ? [] : [`times of ${joint}.${channel}: ${times.join(' ')}`];
    }),
  ]);
}

test.each(Object.keys(figures))('%s can be played as it is written', async (path) => {
  expect(faultsOf((await figures[path]!()).default)).toEqual([]);
});
