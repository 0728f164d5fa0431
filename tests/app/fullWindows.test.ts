/*
 * Opens full windows on displays of many shapes and measures whether they fill what can be seen
 * and keep their buttons inside it. Areas of nodes and of the page are brought into the same world
 * coordinates and compared side by side. Each window is checked in the first shape and again after
 * the display has turned, within one running app.
 */
import { expect, it } from 'vitest';
import { g } from '../../src/core/context';
import { Button, director, display, Mask, type Node } from '../../src/engine';
import type { WindowName } from '../../src/shell/windows/Windows';
import { allOf, isShown } from '../harness/nodes';
import { startApp } from '../harness/startApp';
import { toLobby } from '../harness/toLobby';

/**
 * Large numbers make for long labels, which need the most room.
 */
const PROFIT = { winChips: 987_654_321_000, playCount: 27, playTime: 3725, time: 1_600_000_000 };
/**
 * The second entry holds the parameters for windows that can't do without them.
 */
const WINDOWS: [WindowName, object?][] = [
  ['FadaView'],
  ['ExchangeShopView'],
  ['FadaLottery'],
  ['LuckyFada'],
  ['NewFeedBackView'],
  ['HajraView'],
  ['HajraResultView', { item: [] }],
  ['LesserBairamView'],
  ['ChristmasPreView'],
  ['LudraAppProfitView', PROFIT],
];
/** Tablets, old and long phones, browsers with an address bar; and what each becomes when it is turned. */
const TURNS = [
  [960, 720, 1684, 640],
  [960, 640, 960, 720],
  [1422, 640, 960, 640],
  [1684, 640, 1422, 640],
] as const;

/**
 * World coordinates with y growing upwards, so bottom is the smaller number.
 */
interface Area {
  left: number;
  right: number;
  bottom: number;
  top: number;
}

/**
 * The corners are counted from the anchor: a width of 200 with its anchor at 0.5 reaches from -100
 * to 100. Only then are they moved into the world, which takes in the scale of the parents.
 */
function areaOf(node: Node): Area {
  const { width, height, anchorX, anchorY } = node;
  const from = node.toWorld({ x: -anchorX * width, y: -anchorY * height });
  const to = node.toWorld({ x: (1 - anchorX) * width, y: (1 - anchorY) * height });
  return { left: from.x, right: to.x, bottom: from.y, top: to.y };
}

/** What may be seen. */
function page(): Area {
  // More may be seen than the display's own width and height, shared equally between opposite
  // sides. With 1000 seen of a width of 960 the page reaches from -20 to 980.
  const [beside, below] = [(display.seen.width - display.width) / 2, (display.seen.height - display.height) / 2];
  return { left: -beside, right: display.width + beside, bottom: -below, top: display.height + below };
}

/** On which sides the first area ends before the second one. */
function missing(one: Area, other: Area, tolerance: number): string[] {
  // A positive gap means that the first area stops short of the second on that side; a negative
  // one that it reaches beyond.
  const gaps = {
    left: one.left - other.left,
    right: other.right - one.right,
    bottom: one.bottom - other.bottom,
    top: other.top - one.top,
  };
  return Object.entries(gaps).flatMap(([side, gap]) => (gap > tolerance ? [`${side} ${Math.round(gap)}`] : []));
}

/**
 * Whatever has a mask on itself or above it is clipped and can be scrolled or leafed through, so
 * it may lie outside the page.
 */
const isLeafed = (node: Node): boolean =>
  node.getComponent(Mask) !== undefined || (node.parent !== null && isLeafed(node.parent));

/** Buttons that stick out of the page, shadows apart. */
function cutOff(): string[] {
  const buttons = allOf(director.root.getChild('window_layer')!, Button).map(({ node }) => node);
  const shown = buttons.filter((node) => isShown(node) && !isLeafed(node));
  // The page comes first here: what is asked is where the page ends before the button does. Up to
  // 8 are allowed for shadows.
  return shown.filter((node) => missing(page(), areaOf(node), 8).length > 0).map(({ name }) => name);
}

it.each(TURNS)('full windows fill a display of %i x %i, also when it becomes %i x %i', async (...turn) => {
  const [width, height, nextWidth, nextHeight] = turn;
  const app = await startApp({ width, height });
  await toLobby(app, { chips: 987_654_321_000 });
  await app.run(3);
  for (const [name, params] of WINDOWS) {
    // The window before has left the display in its second shape, so it is turned back first.
    display.follow(width, height);
    g.ui.window.addWindow(name, params);
    await app.run(0.5);
    for (const shape of [width / height, nextWidth / nextHeight]) {
      if (shape !== width / height) display.follow(nextWidth, nextHeight);
      await app.run(0.1);
      // The name is part of both sides so that a failure tells which window it was.
      expect([name, display.seen.width / display.seen.height]).toEqual([name, expect.closeTo(shape, 2)]);
      // The background is the first child. It may end at most 1 before the edge of the page, on
      // any side.
      expect([
        name,
        missing(areaOf(app.find(`${name}/BaseWindow/content_node/window_bg`).children[0]!), page(), 1),
      ]).toEqual([name, []]);
      expect([name, cutOff()]).toEqual([name, []]);
    }
    g.ui.window.removeAllWindow();
    await app.run(0.1);
  }
});
