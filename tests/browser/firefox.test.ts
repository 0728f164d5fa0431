/*
 * Plays a guest from the sign-in to the first laid tile in Firefox. A script put into the page
 * collects the socket's messages, the test fetches them at each poll and hands them to the watch,
 * and the watch answers with mouse drags. Without Firefox or WebGL 2 the test is skipped.
 */
import { expect, inject, onTestFinished, test } from 'vitest';
import { Firefox } from './Firefox';
import { LudraWatch } from './LudraWatch';
import { COARSE, PATIENCE } from './openPage';
import { PLACES } from './player';

/** What the operator says is kept for the test to read. */
const LISTEN = `
  window.heard = [];
  window.WebSocket = class extends WebSocket {
    constructor(address) {
      super(address);
      this.addEventListener('message', ({ data }) => heard.push([...new Uint8Array(data)]));
    }
  };`;

test('in Firefox a guest signs in and lays a tile', async (context) => {
  const setup = inject('browserTests');
  if ('problem' in setup) throw new Error(setup.problem);
  const firefox = await Firefox.open({ width: 960, height: 640 }, COARSE);
  if (!firefox) return context.skip('Firefox is not installed');
  onTestFinished(() => firefox.close());
  // Has to come before the page is opened, since a preload script doesn't reach a page that is
  // already there.
  await firefox.prepare(LISTEN);
  await firefox.goTo(setup.address);
  const hasGraphics = await firefox.read('document.createElement("canvas").getContext("webgl2") !== null');
  if (!hasGraphics) return context.skip('Firefox shows no 3D graphics on this machine');

  const watch = new LudraWatch(firefox.mouse);
  // Pressing carries no position of its own, so the pointer must be moved first.
  const tap = async ({ x, y }: { x: number; y: number }) => {
    await firefox.mouse.move(x, y);
    await firefox.mouse.down();
    await firefox.mouse.up();
  };
  const isAt = (scene: string) => firefox.read(`performance.getEntriesByName('scene ${scene}').length > 0`);
  const signIn = async () => {
    await tap(PLACES.guestButton);
    return isAt('Lobby');
  };
  const play = async () => {
    // The splice empties the list as it reads it, so each frame is heard once and in order.
    for (const frame of await firefox.read<number[][]>('heard.splice(0)')) watch.hear(Uint8Array.from(frame));
    // Until the first snapshot there is no table, so the taps go on trying to enter one. A tile
    // laid in one poll is usually counted in a later one, when its broadcast has been fetched.
    if (watch.snapshots > 0) await watch.layTile();
    else for (const place of [PLACES.besideWindows, PLACES.playNow]) await tap(place);
    return watch.laid.length;
  };
  await expect.poll(() => isAt('Login'), PATIENCE).toBe(true);
  await expect.poll(signIn, PATIENCE).toBe(true);
  await expect.poll(play, PATIENCE).toBeGreaterThan(0);
});
