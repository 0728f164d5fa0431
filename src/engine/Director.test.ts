/*
 * Checks scene changes and component schedules on the real director, with scenes that log when
 * they are loaded and destroyed. Scenes load asynchronously, so tests wait a task after asking for
 * one, while actions and schedules advance only with the frames a test runs.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { nextTask } from '../../tests/harness/nextTask';
import { openScene, run } from '../../tests/harness/scene';
import { ManualClock } from '../shared/clock';
import { Component, call, delay, director, loader, Node, sequence } from '.';

let log: string[];

class Ending extends Component {
  override onLoad(): void {
    log.push(`${this.node.name} load`);
  }
  override onDestroy(): void {
    log.push(`${this.node.name} destroy`);
  }
}

const scene = (name: string) => ({
  default: { create: () => new Node({ name, components: [new Ending()] }) },
});

beforeEach(() => {
  openScene();
  log = [];
  loader.provide('scene', { Login: async () => scene('Login'), Lobby: async () => scene('Lobby') });
});

test('the old scene is gone before the new one loads; persistent nodes go on as if nothing had happened', async () => {
  director.loadScene('Login');
  await nextTask();
  const cover = new Node({ name: 'cover', components: [new Ending()] });
  director.addPersistent(cover, 1300);
  // The delay of 0.2 seconds is split: 0.1 passes before the scene change and 0.1 after it. The
  // entry appears in time only if the action kept its progress.
  cover.run(
    sequence(
      delay(0.2),
      call(() => log.push('cover goes on')),
    ),
  );
  run(0.1);
  log.length = 0;
  director.loadScene('Lobby', () => log.push('done'));
  await nextTask();
  expect(log).toEqual(['Login destroy', 'Lobby load', 'done']);
  expect(director.root.children.map(({ name }) => name)).toEqual(['Lobby', 'cover']);
  run(0.1);
  expect(log.at(-1)).toBe('cover goes on');
  // No longer persistent, the cover stays until the next change of scene and is destroyed with it.
  director.removePersistent(cover);
  director.loadScene('Login');
  await nextTask();
  expect(cover.isValid).toBe(false);
});

test('a scene is built anew each time, and the last wish wins', async () => {
  // Both wishes fall into the same task, so Login is never built and the log starts with Lobby.
  director.loadScene('Login');
  director.loadScene('Lobby');
  await nextTask();
  const first = director.root.children[0];
  director.loadScene('Lobby');
  await nextTask();
  expect(log).toEqual(['Lobby load', 'Lobby destroy', 'Lobby load']);
  expect(director.root.children).not.toContain(first);
});

test('preloading answers, also for a scene that is not there', async () => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  const answers: boolean[] = [];
  director.preloadScene('Login', (isThere) => answers.push(isThere));
  director.preloadScene('Nowhere', (isThere) => answers.push(isThere));
  await nextTask();
  expect(answers.sort()).toEqual([false, true]);
  expect(error.mock.lastCall?.join(' ')).toContain('"Nowhere"');
  // Preloading fetches a scene without creating its nodes, so nothing was logged.
  expect(log).toEqual([]);
});

test('component schedules run with the frames and die with their component; plain timers do neither', () => {
  const clock = new ManualClock();
  const table = new Ending();
  director.root.addChild(new Node({ components: [table] }));
  log.length = 0;
  // Due at 0.04, 0.08 and 0.12 seconds: a frame of 0.1 runs the first two. The timer at 100 ms
  // hangs on its own clock and waits for `advance`.
  table.schedule(() => log.push('tick'), 0.04, 3);
  table.scheduleOnce(() => log.push('menu closes'), 0.1);
  clock.after(100, () => log.push('timer'));
  director.frame(0.1);
  expect(log).toEqual(['tick', 'tick', 'menu closes']);
  table.unscheduleAll();
  table.scheduleOnce(() => log.push('never'), 0.1);
  table.node.destroy();
  director.frame(0.01);
  director.frame(1);
  clock.advance(100);
  expect(log.slice(3)).toEqual([' destroy', 'timer']);
});
