import { beforeEach, expect, test } from 'vitest';
import { nextTask } from '../../../tests/harness/nextTask';
import { openScene, run } from '../../../tests/harness/scene';
import { ManualClock, useClock } from '../../shared/clock';
import { loader, Node, type Picture, type Prefab, pictures, RichText, Sprite } from '..';
import { PictureFile } from './PictureFile';

let clock: ManualClock;
/** Files whose pixels take up room, and how often each had to be fetched. */
let unpacked: string[];
let fetched: string[];
/** Of so many fetched files the browser has lost the bytes. */
let lost: number;
let isOffline: boolean;
/** Pixels; these are too large to stay. */
let side: number;

beforeEach(() => {
  clock = new ManualClock();
  useClock(clock);
  unpacked = [];
  fetched = [];
  lost = 0;
  isOffline = false;
  side = 4000;
  pictures.use(
    (file) => ({ file, x: 0, y: 0, w: 8, h: 8, width: 8, height: 8 }),
    async (file) => {
      if (isOffline) throw new Error('offline');
      const place = fetched.push(file);
      return async () => {
        if (place <= lost) throw new Error('lost');
        unpacked.push(file);
        const close = () => {
          unpacked = unpacked.filter((other) => other !== file);
        };
        return { width: side, height: side, close };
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

test('small ones stay for who comes back to them, until others need the room', async () => {
  const scene = openScene();
  side = 2000;
  for (const path of ['cup', 'jug', 'pan', 'pot']) {
    const shown = scene.addChild(show(path));
    await nextTask();
    shown.destroy();
    run(0.1);
    clock.advance(60_000);
  }
  expect(unpacked).toEqual(['jug', 'pan', 'pot']);
});

test('a picture in a text goes when the text is written anew', async () => {
  const text = new RichText({ text: "<img src='coin'/> 500" });
  RichText.images['coin'] = 'coin';
  openScene().addChild(new Node({ components: [text] }));
  await nextTask();
  clock.advance(60_000);
  expect(unpacked).toEqual(['coin']);
  text.text = '500';
  clock.advance(60_000);
  expect(unpacked).toEqual([]);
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

test('what the phone took away, packed bytes included, comes back as soon as there is a line', async () => {
  openScene().addChild(show('felt'));
  await nextTask();
  lost = 1;
  isOffline = true;
  await PictureFile.unpackAgain();
  expect(unpacked).toEqual([]);
  isOffline = false;
  clock.advance(6000);
  await nextTask();
  expect([fetched, unpacked]).toEqual([['felt', 'felt'], ['felt']]);
});

test('what nobody showed when the phone took all away stays when it is asked for again', async () => {
  const scene = openScene();
  side = 2000;
  const shown = ['wall', 'roof', 'sofa'].map((path) => scene.addChild(show(path)));
  await nextTask();
  shown[2]!.destroy();
  run(0.1);
  clock.advance(60_000);
  await PictureFile.unpackAgain();
  for (const path of ['bell', 'sofa']) {
    scene.addChild(show(path));
    await nextTask();
  }
  expect(picturesOf(scene)).toEqual([true, true, true, true]);
});

test('all who show somebody’s head share one file, for as long as anybody does', async () => {
  const scene = openScene();
  const showHead = async () => {
    const head = await new Promise<Picture | undefined>((come) =>
      loader.loadRemotePicture('https://a.test/head', come),
    );
    const node = scene.addChild(new Node({ components: [new Sprite()] }));
    node.component(Sprite).setPicture(head);
    return node;
  };
  const heads = await Promise.all([showHead(), showHead()]);
  expect(fetched).toHaveLength(1);
  for (const head of heads) head.destroy();
  run(0.1);
  clock.advance(60_000);
  expect(unpacked).toEqual([]);
  await showHead();
  expect([fetched.length, unpacked.length]).toEqual([2, 1]);
});
