/*
 * Tests how windows are fetched, stacked, dimmed, closed and queued, and how prizes and top tips
 * wait for one another. Windows of the test's own are given to the loader, and one of them arrives
 * only when the test lets it. open asks for a window, app.run lets it load and appear, and shown
 * tells the stack from bottom to top. Destroyed nodes count until the frame ends, which is why a
 * run stands between closing a window and looking at the stack.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { g } from '../../src/core/context';
import { LobbyBeanEvent } from '../../src/core/events';
import { type Component, director, EditBox, Label, loader, Node, type Prefab } from '../../src/engine';
import { TouchMap } from '../../src/engine/touch/TouchMap';
import { BaseWindow } from '../../src/shell/windows/BaseWindow';
import type { WindowRequest } from '../../src/shell/windows/Windows';
import { WindowView } from '../../src/shell/windows/WindowView';
import { tapAt } from '../harness/fingers';
import { nextTask } from '../harness/nextTask';
import { startApp } from '../harness/startApp';
import type { World } from '../harness/World';

/** Three windows of the test's own, the second of which loads slowly. */
class First extends WindowView {}
class Slow extends WindowView {}
class Third extends WindowView {}

/**
 * The view sits on the outer node, and inside it a BaseWindow with a background of 400 by 300,
 * beside which a tap counts as outside. Each call of create makes new nodes, so one prefab can
 * serve duplicates.
 */
const prefab = (create: () => Component): Prefab => ({
  create() {
    const component = create();
    const background = new Node({ name: 'window_bg', width: 400, height: 300 });
    const base = new Node({ name: 'BaseWindow', components: [new BaseWindow(background)], children: [background] });
    return new Node({ name: component.constructor.name, components: [component], children: [base] });
  },
});

let app: World;
let letSlowArrive: () => void;

const open = (name: string, params?: WindowRequest) => g.ui.window.addWindow(name, params);
const layer = () => director.root.getChild('window_layer')!;
const cover = () => layer().getChild('WindowCover')!;
const stacked = () => layer().children.filter((node) => node.name !== 'WindowCover');
/**
 * Hidden windows stay in the stack with opacity 0. The brackets let one comparison check order and
 * sight together: ['(First)', 'Third'] is Third on top of a hidden First.
 */
const shown = () => stacked().map(({ name, opacity }) => (opacity > 0 ? name : `(${name})`));

beforeEach(async () => {
  app = await startApp();
  // A new promise for each test, with its resolver kept outside: 'prefabs/Slow' hangs until
  // letSlowArrive is called.
  const slow = new Promise<void>((resolve) => {
    letSlowArrive = resolve;
  });
  loader.provide('prefab', {
    'prefabs/First': async () => ({ default: prefab(() => new First()) }),
    'prefabs/Slow': async () => {
      await slow;
      return { default: prefab(() => new Slow()) };
    },
    'prefabs/Third': async () => ({ default: prefab(() => new Third()) }),
  });
  await app.run(1);
});

describe('the stack of windows', () => {
  it('puts the cover right under the top window and hides the one below', async () => {
    open('First', {});
    await app.run(0.1);
    open('Third', {});
    await app.run(0.1);
    expect(shown()).toEqual(['(First)', 'Third']);
    expect(cover().z).toBe(stacked()[1]!.z - 1);
    stacked()[1]!.destroy();
    expect(g.ui.window.getWindowsCount()).toBe(2); // counts until the frame ends
    await app.run(0.1);
    expect(shown()).toEqual(['First']);
    expect(cover().z).toBe(stacked()[0]!.z - 1);
  });

  it.each<[string, WindowRequest, number]>([
    ['isParentShow', { isParentShow: true }, 1280],
    ['isDialog', { isDialog: true }, 2288],
  ])('%s leaves the window below in sight', async (_, params, z) => {
    open('First', {});
    await app.run(0.1);
    open('Third', params);
    await app.run(0.1);
    expect(shown()).toEqual(['First', 'Third']);
    expect(layer().z).toBe(z);
  });

  it('opens a window anew in the moment in which all are closed', async () => {
    open('First', {});
    await app.run(0.1);
    // The closed First stays in the tree until the frame ends, and must not count as a duplicate
    // that keeps the new one out.
    g.ui.window.removeAllWindow();
    open('First', {});
    await app.run(0.1);
    expect(shown()).toEqual(['First']);
  });

  it('dims everything below a window, also when one has gone from under another', async () => {
    for (const name of ['First', 'Third']) {
      open(name, {});
      await app.run(0.1);
    }
    stacked()[0]!.destroy();
    await app.run(0.1);
    open('First', { isDialog: true });
    await app.run(0.1);
    expect(shown()).toEqual(['Third', 'First']);
    // Third stays in sight under the dialog, so the cover has to lie above it to dim it.
    expect(cover().z).toBeGreaterThan(stacked()[0]!.z);
  });

  it('stacks windows in the order in which they finish loading', async () => {
    open('Slow', {});
    open('First', {});
    // Lets the fetch of First finish before Slow is released. Slow was asked for first but arrives
    // last, and so ends on top.
    await new Promise((resolve) => setImmediate(resolve));
    letSlowArrive();
    await app.run(0.1);
    expect(shown()).toEqual(['(First)', 'Slow']);
  });

  it('opens a window once, however often it is asked for, also while it is being fetched', async () => {
    open('Slow');
    // Two requests fall into the fetch and a third comes when the window stands: still one window,
    // until allowDuplicated asks for a second.
    open('Slow');
    letSlowArrive();
    await app.run(0.1);
    open('Slow', {});
    await app.run(0.1);
    expect(shown()).toEqual(['Slow']);
    open('Slow', { allowDuplicated: true });
    await app.run(0.1);
    expect(stacked()).toHaveLength(2);
  });

  it('shows every dialog that has something else to say', async () => {
    for (const content of ['Pesanan belum selesai', 'Akun dikunci', 'Akun dikunci']) g.ui.showDialog({ content });
    await app.run(0.1);
    expect(shown()).toEqual(['Dialog', 'Dialog']);
  });

  it('keeps on top what has to be read, until it is answered or the player signs out', async () => {
    open('First', { mustBeRead: true });
    open('Third');
    await app.run(0.1);
    expect(shown()).toEqual(['(Third)', 'First']);
    // Takes Third but leaves what must be read; only the call with true takes that as well.
    g.ui.window.removeAllWindow();
    await app.run(0.1);
    expect(shown()).toEqual(['First']);
    g.ui.window.removeAllWindow(true);
    await app.run(0.1);
    expect(shown()).toEqual([]);
  });

  it('asks again for what has to be read and could not be fetched', async () => {
    // The first fetch fails. Once a prefab is provided nobody calls open again, so the window has
    // to come by itself within 5 s. The prefab names its node First; that 'Notice' is found shows
    // that a window bears the name it was asked for by.
    loader.provide('prefab', { 'prefabs/Notice': () => Promise.reject(new Error('offline')) });
    open('Notice', { mustBeRead: true });
    await app.run(1);
    expect(shown()).toEqual([]);
    loader.provide('prefab', { 'prefabs/Notice': async () => ({ default: prefab(() => new First()) }) });
    await app.run(5);
    expect(shown()).toEqual(['Notice']);
  });

  it('forgets with all others what is still being fetched', async () => {
    open('Slow');
    g.ui.window.removeAllWindow();
    letSlowArrive();
    await app.run(0.1);
    // The late arrival must neither open nor stay in the count of what is loading.
    expect([shown(), g.ui.window.getLoadingResCount()]).toEqual([[], 0]);
  });
});

describe('closing by a tap beside the window', () => {
  it('means the window that was there before the tap', async () => {
    const tapBeside = async (wait: number) => {
      await app.run(wait);
      tapAt({ x: 5, y: 5 });
      await app.run(0.02);
      return shown();
    };
    open('First', {});
    await app.run(1);
    open('Third', {});
    // These taps come about 0.1, 0.22 and 0.34 s after Third was asked for, too early to be meant
    // for it; the next, at 0.86 s, closes it. First, on top again, gets the same grace: a tap 0.2
    // s later is ignored, one 0.5 s after that is not.
    for (let taps = 0; taps < 3; taps++) expect(await tapBeside(0.1)).toEqual(['(First)', 'Third']);
    expect(await tapBeside(0.5)).toEqual(['First']);
    expect(await tapBeside(0.2)).toEqual(['First']);
    expect(await tapBeside(0.5)).toEqual([]);
  });

  /** Writes in the top window. */
  function write(): void {
    const node = new Node({ components: [new EditBox({ label: new Node().addComponent(new Label()) })] });
    stacked().at(-1)!.addChild(node);
    node.component(EditBox).type('Chip saya belum masuk');
  }

  it('only puts the keyboard away while somebody writes, also when he taps twice', async () => {
    open('First', {});
    await app.run(1);
    write();
    // The first tap only ends the editing, and the second, 0.2 s later, must not close the window
    // either. After another 0.5 s a tap closes it as usual.
    tapAt({ x: 5, y: 5 });
    await app.run(0.2);
    tapAt({ x: 5, y: 5 });
    await app.run(0.5);
    expect([shown(), EditBox.isEditing]).toEqual([['First'], false]);
    tapAt({ x: 5, y: 5 });
    await app.run(0.1);
    expect(shown()).toEqual([]);
  });

  it.each([
    ['another window opens', () => open('Third', { isDialog: true })],
    ['windows make room for the own turn', () => g.ui.window.moveOutWindow()],
  ])('needs no keyboard to be put away once %s', async (_, cover) => {
    open('First', {});
    await app.run(1);
    write();
    // The action of the row, which hides the helper of the same name. It doesn't touch the EditBox
    // itself, yet the editing must end.
    cover();
    await app.run(0.1);
    expect(EditBox.isEditing).toBe(false);
  });

  it('lets the darkness fade, through which taps go', async () => {
    open('First', {});
    await app.run(1);
    tapAt({ x: 5, y: 5 });
    // Catches the shadow in the middle of its fade, neither full nor gone. The TouchMap is asked
    // at this moment, because later there is no shadow left that could stop a tap.
    await app.run(0.05);
    const { opacity } = director.root.getChild('shadow')!;
    expect(opacity > 0 && opacity < 255).toBe(true);
    expect(new TouchMap(director.root).at({ x: 480, y: 320 }).map(({ node }) => node.name)).not.toContain('shadow');
    await app.run(0.1);
    expect(director.root.getChild('shadow')).toBeUndefined();
  });

  it('respects locked windows, and those that were just asked for', async () => {
    open('First', {});
    await app.run(0.4);
    // At 0.4 s the window is too new to be closed, at 0.5 s cannotTouchClose holds it, and at 0.6
    // s, unlocked, it goes.
    g.ui.window.onCoverTouch();
    await app.run(0.1);
    expect(shown()).toEqual(['First']);
    stacked()[0]!.componentInTree(BaseWindow)!.cannotTouchClose = true;
    g.ui.window.onCoverTouch();
    await app.run(0.1);
    expect(shown()).toEqual(['First']);
    stacked()[0]!.componentInTree(BaseWindow)!.cannotTouchClose = false;
    g.ui.window.onCoverTouch();
    await app.run(0.1);
    expect(shown()).toEqual([]);
    expect(cover().active).toBe(false);
  });
});

describe('windows that have to wait', () => {
  it('open one after another, in the lobby only', async () => {
    g.ui.window.addPendingList('First', {});
    g.ui.window.addPendingList('Third', {});
    // Outside the lobby this opens nothing but keeps the list: the same call in the lobby opens
    // First, and Third follows by itself when First is gone.
    g.ui.window.showPendingList();
    await app.run(0.1);
    expect(shown()).toEqual([]);
    g.curScene = 'Lobby';
    g.ui.window.showPendingList();
    await app.run(0.1);
    expect(shown()).toEqual(['First']);
    stacked()[0]!.destroy();
    await app.run(0.2);
    expect(shown()).toEqual(['Third']);
  });

  it('make room for one that the player has asked for meanwhile', async () => {
    g.curScene = 'Lobby';
    for (const name of ['First', 'Third']) g.ui.window.addPendingList(name);
    g.ui.window.showPendingList();
    await app.run(0.1);
    stacked()[0]!.destroy();
    // Short enough that Third hasn't opened yet when Slow is asked for. The clock then moves on
    // while Slow is still being fetched, and Third must go on waiting until Slow is closed.
    await app.run(0.05);
    open('Slow');
    app.clock.advance(100);
    letSlowArrive();
    await app.run(0.3);
    expect(shown()).toEqual(['Slow']);
    stacked()[0]!.destroy();
    await app.run(0.2);
    expect(shown()).toEqual(['Third']);
  });

  it('don’t wait for one that can’t be loaded', async () => {
    g.curScene = 'Lobby';
    // No prefab is provided under this name, so the fetch fails and the list must go on to First.
    g.ui.window.addPendingList('Nowhere');
    g.ui.window.addPendingList('First');
    g.ui.window.showPendingList();
    await app.run(0.1);
    expect(shown()).toEqual(['First']);
    expect(g.ui.window.hasPendingListWindow()).toBe(false);
    await app.reads('Jaringan saat ini tidak bagus');
  });

  it('don’t open while it is the player’s turn at a table, and say so', async () => {
    g.ui.window.moveOutWindow();
    open('First', {});
    await app.reads('Anda sedang mengoperasikan');
    // What was refused during the turn isn't made up for: once the windows are back nothing opens,
    // and the layer stands at y 0.
    g.ui.window.moveBackWindow();
    await app.run(0.4);
    expect(shown()).toEqual([]);
    expect(layer().y).toBe(0);
  });
});

it('gives the dimming back when a window can’t be loaded', async () => {
  open('Nowhere', {});
  await app.run(0.1);
  expect(cover().active).toBe(false);
  expect(g.ui.window.getLoadingResCount()).toBe(0);
});

it('keeps a prize from when another scene is on its way until it stands', async () => {
  g.curScene = 'Lobby';
  const prize = () => director.root.getChild('PrizeView');
  // Fetched ahead, so that only the change of scene can hold the prize back, not its own loading.
  loader.load('prefab', 'prefabs/PrizeView', () => {});
  await app.run(0.1);
  let letArrive!: () => void;
  const coverCode = new Promise<void>((resolve) => {
    letArrive = resolve;
  });
  // The loading screen's prefab hangs until letArrive, so the change is announced but its screen
  // isn't there yet. The prize must wait all the same.
  loader.provide('prefab', { 'prefabs/SceneLoading': () => coverCode });
  g.ui.showSceneLoading({ isEnterGameScene: true });
  g.ui.showPrizeView({ chips: 5000 });
  for (let frames = 0; frames < 10; frames++) {
    await nextTask();
    director.frame(1 / 60);
  }
  expect(prize()).toBeUndefined();
  g.ui.hideSceneLoading();
  // No frame is run here: the end of the loading alone has to bring the prize.
  for (let frames = 0; frames < 10; frames++) await nextTask();
  expect(prize()).toBeDefined();
  letArrive();
});

it('shows prizes one at a time, in the order they came', async () => {
  g.curScene = 'Lobby';
  const closed: string[] = [];
  g.ui.showPrizeView({ chips: 5000 }, () => closed.push('first'));
  // A prize may also come as JSON text with its chips as a string. 5000 is written 5,000, and
  // 2000000 is written 2M.
  g.ui.showPrizeView('{"chips":"2000000"}', () => closed.push('second'));
  await app.appears('PrizeItem');
  expect(app.texts()).toContain('5,000');
  await app.run(2);
  expect(closed).toEqual(['first']);
  expect(app.texts()).toContain('2M');
  await app.run(0.8);
  await app.tap('PrizeView/cover');
  expect(closed).toEqual(['first', 'second']);
});

it('shows every tip once, in the order asked, and drops one that waits already', async () => {
  const seen = new Set<string>();
  for (const text of ['satu', 'dua', 'tiga', 'dua']) g.ui.showTopTip(text);
  // 130 steps of 0.1 s are 13 s, time for all three. The bar is read after each step, and the Set
  // keeps the order in which texts were first seen.
  for (let i = 0; i < 130; i++) {
    await app.run(0.1);
    const bar = director.root.getChild('TopTip')?.search('rich_text');
    const text = (bar?.components[0] as unknown as { text: string } | undefined)?.text;
    if (text) seen.add(text);
  }
  expect([...seen]).toEqual(['satu', 'dua', 'tiga']);
  expect(g.ui.tipControl.isTopTipPlaying).toBe(false);
});

it('asks nobody else what it has asked whoever signs out', async () => {
  const ask = (name: string) => g.ui.showTopTip(name, g.lang.getContent('common.get'));
  ask('Sari');
  await app.run(1);
  ask('Budi');
  // Has to clear both the question on show and the one still waiting, and yet let a later tip
  // through.
  g.eventCenter.emit(LobbyBeanEvent.EVT_LOGOUT_CLEAR);
  await app.run(2);
  expect(app.visible('TopTip')).toBe(false);
  g.ui.showTopTip('Halo');
  await app.run(1);
  expect(app.visible('TopTip')).toBe(true);
});
