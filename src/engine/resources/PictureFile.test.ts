import { beforeEach, expect, test } from 'vitest';
import { nextTask } from '../../../tests/harness/nextTask';
import { openScene, run } from '../../../tests/harness/scene';
import { ManualClock, useClock } from '../../shared/clock';
import { loader, Node, type Prefab, pictures, Sprite } from '..';

let clock: ManualClock;
/** Files whose pixels take up room, and how often each had to be fetched. */
let unpacked: string[];
let fetched: string[];

beforeEach(() => {
  clock = new ManualClock();
  useClock(clock);
  unpacked = [];
  fetched = [];
  pictures.use(
    (file) => ({ file, x: 0, y: 0, w: 8, h: 8, width: 8, height: 8 }),
    async (file) => {
      fetched.push(file);
      return async () => {
        unpacked.push(file);
        return { width: 8, height: 8, close: () => unpacked.splice(unpacked.indexOf(file), 1) };
      };
    },
  );
});

const show = (path: string) => new Node({ name: path, components: [new Sprite(path)] });
const picturesOf = (node: Node) => node.children.map((child) => child.component(Sprite).shown !== undefined);

test('a picture stays as long as somebody shows it, hidden or not, and a little longer', async () => {
  const scene = openScene();
  const [vase, twin, lamp] = ['vase', 'vase', 'lamp'].map((path) => scene.addChild(show(path)));
  await nextTask();
  lamp!.active = false;
  vase!.destroy();
  run(0.1);
  clock.advance(600_000);
  expect(unpacked).toEqual(['vase', 'lamp']);
  twin!.destroy();
  run(0.1);
  clock.advance(10_000);
  expect(unpacked).toEqual(['vase', 'lamp']);
  clock.advance(60_000);
  expect(unpacked).toEqual(['lamp']);
  lamp!.component(Sprite).setPicture('rug');
  await nextTask();
  clock.advance(60_000);
  expect(unpacked).toEqual(['rug']);
});

test('a window that is opened again after half an hour has its pictures in its first frame', async () => {
  const scene = openScene();
  const create = () => new Node({ children: [show('frame'), show('button')] });
  loader.provide('prefab', { shop: async () => ({ default: { create } satisfies Prefab }) });
  for (let times = 0; times < 2; times++) {
    const shop = await new Promise<Node>((open) => {
      loader.load('prefab', 'shop', (prefab) => open(scene.addChild(prefab!.create())));
    });
    expect(picturesOf(shop)).toEqual([true, true]);
    // comes with an answer, when the window stands
    const row = shop.addChild(show('row')).component(Sprite);
    expect(row.shown !== undefined).toBe(times > 0);
    await nextTask();
    shop.destroy();
    run(0.1);
    clock.advance(1_800_000);
    expect(unpacked).toEqual([]);
  }
  expect(fetched).toEqual(['frame', 'button', 'row']);
});

test('what is fetched ahead and wanted by nobody takes up no room', async () => {
  openScene();
  loader.provide('prefab', { safe: async () => ({ default: { create: () => show('door') } satisfies Prefab }) });
  loader.load('prefab', 'safe', () => {});
  loader.preparePicture('key');
  await nextTask();
  expect([fetched.sort(), unpacked]).toEqual([['door', 'key'], ['door']]);
  clock.advance(60_000);
  run(0.1);
  clock.advance(60_000);
  expect(unpacked).toEqual([]);
});
