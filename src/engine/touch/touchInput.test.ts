import { beforeEach, describe, expect, test } from 'vitest';
import { drag, openScene, run, tap } from '../../../tests/harness/scene';
import {
  Button,
  changeMeaning,
  Mask,
  moveTo,
  Node,
  type NodeOptions,
  ScrollView,
  scaleTo,
  type TouchKind,
  together,
  touchInput,
} from '..';

let root: Node;
let log: string[];
const since = () => log.splice(0).join(', ');

/** A node that says what it hears, and may keep it to itself. */
function listener(name: string, options: NodeOptions = {}, swallows = false): Node {
  const node = new Node({ name, x: 100, y: 100, width: 100, height: 100, ...options });
  for (const kind of ['start', 'move', 'end', 'cancel'] as TouchKind[]) {
    node.on(kind, (event) => {
      log.push(`${name} ${kind}`);
      if (swallows) event.stop();
    });
  }
  return node;
}

beforeEach(() => {
  root = openScene();
  log = [];
});

describe('where a touch goes', () => {
  test('to the topmost listening node, then up through its ancestors, never to what lies behind', () => {
    root.addChild(listener('behind', { width: 960, height: 640 }));
    const deaf = new Node({ x: 0, y: 0, width: 100, height: 100 });
    root.addChild(listener('window', { children: [listener('item', { x: 0, y: 0 }), deaf] }));
    tap(100, 100);
    expect(since()).toBe('item start, window start, item end, window end');
  });

  test('no further than somebody who stops it', () => {
    root.addChild(listener('window', { children: [listener('item', { x: 0, y: 0 }, true)] }));
    tap(100, 100);
    expect(since()).toBe('item start, item end');
  });

  test('whatever the opacity, but not to inactive nodes', () => {
    root.addChild(listener('seat'));
    const cover = root.addChild(listener('cover', { opacity: 0 }));
    tap(100, 100);
    expect(since()).toBe('cover start, cover end');
    cover.active = false;
    tap(100, 100);
    expect(since()).toBe('seat start, seat end');
  });

  test.each([
    ['turned', { rotation: 45 }, 168, 100, true],
    ['turned', { rotation: 45 }, 145, 145, false],
    ['mirrored', { scaleX: -1, anchorX: 0 }, 30, 100, true],
    ['mirrored', { scaleX: -1, anchorX: 0 }, 130, 100, false],
    ['small', { scale: 0.5 }, 130, 100, false],
    ['flat', { scaleX: 0 }, 100, 100, false],
  ])('by the shape the player sees: %s %j at %d, %d', (_, options, x, y, isHit) => {
    const node = root.addChild(listener('card', options));
    expect(touchInput.targetAt(x, y) === node).toBe(isHit);
  });

  test('nowhere outside a mask', () => {
    root.addChild(
      new Node({
        x: 100,
        y: 100,
        width: 50,
        height: 50,
        components: [new Mask()],
        children: [listener('row', { x: 0, y: 0 })],
      }),
    );
    tap(140, 100);
    tap(110, 100);
    expect(since()).toBe('row start, row end');
  });
});

describe('while it lasts', () => {
  test('stays with its node; released outside it is cancelled', () => {
    root.addChild(listener('button'));
    root.addChild(listener('other', { x: 400 }));
    touchInput.begin(1, 100, 100);
    touchInput.move(1, 400, 100);
    touchInput.end(1, 400, 100);
    expect(since()).toBe('button start, button move, button cancel');
  });

  test('a second finger does not reach a held node, but may use another one', () => {
    root.addChild(listener('button'));
    root.addChild(listener('other', { x: 400 }));
    touchInput.begin(1, 100, 100);
    touchInput.begin(2, 110, 100);
    touchInput.begin(3, 400, 100);
    touchInput.end(2, 110, 100);
    touchInput.end(1, 100, 100);
    expect(since()).toBe('button start, other start, button end');
  });

  test('a node that is destroyed under the finger is silent, and its parents still hear the end', () => {
    const item = listener('item', { x: 0, y: 0 });
    root.addChild(listener('list', { children: [item] }));
    touchInput.begin(1, 100, 100);
    item.destroy();
    run(1 / 60);
    since();
    touchInput.end(1, 100, 100);
    expect(since()).toBe('list cancel');
    tap(100, 100);
    expect(since()).toBe('list start, list end');
  });

  test('listeners can be taken back by their target', () => {
    const node = root.addChild(listener('seat'));
    const owner = {};
    node.on('start', () => log.push('owner'), owner);
    node.offTarget(owner);
    tap(100, 100);
    expect(since()).toBe('seat start, seat end');
  });
});

describe('a tap means what lay there before', () => {
  const isHeard = () => {
    tap(100, 100);
    return since() !== '';
  };

  test('what stays reacts at once, however often it is tapped', () => {
    root.addChild(listener('bet'));
    root.addChild(listener('other bet', { x: 300 }));
    run(0.5);
    for (let taps = 0; taps < 3; taps++) {
      expect(isHeard()).toBe(true);
      tap(300, 100);
      expect(since()).toBe('other bet start, other bet end');
      run(0.05);
    }
  });

  test('so does what he has touched last, wherever it lands', () => {
    const tile = root.addChild(listener('tile', { x: 300 }));
    run(0.5);
    tap(300, 100);
    tile.x = 100;
    since();
    expect(isHeard()).toBe(true);
  });

  test('unless it was gone in the meantime', () => {
    const fold = root.addChild(listener('fold'));
    run(0.5);
    tap(100, 100);
    fold.active = false;
    run(5);
    fold.active = true;
    run(0.1);
    since();
    expect(isHeard()).toBe(false);
    run(0.4);
    expect(isHeard()).toBe(true);
  });

  test('so does what he has just uncovered with a tap elsewhere', () => {
    root.addChild(listener('below'));
    const dialog = root.addChild(listener('dialog', { x: 250, width: 400, children: [new Node()] }));
    run(0.5);
    tap(300, 100);
    dialog.destroy();
    run(0.1);
    since();
    expect(isHeard()).toBe(true);
  });

  test.each<[string, (cover: Node) => void]>([
    ['appeared', () => root.addChild(listener('window'))],
    ['moved there', () => root.getChild('other')!.setPosition(100, 100)],
    ['been uncovered', (cover) => cover.destroy()],
    ['changed its meaning', changeMeaning],
  ])('neither what has just %s hears it, nor what lies below', (_, change) => {
    root.addChild(listener('below'));
    const cover = root.addChild(listener('cover', { children: [new Node()] }));
    root.addChild(listener('other', { x: 300 }));
    run(0.5);
    change(cover);
    run(0.35);
    expect(isHeard()).toBe(false);
    run(0.15);
    expect(isHeard()).toBe(true);
  });

  test.each([
    ['a first tap', 1.2, true],
    ['a second tap at the same place', 0, false],
  ])('what has just slid in hears %s', (_, pause, hears) => {
    const button = listener('item', { x: 0, y: 0 });
    root.addChild(listener('menu'));
    run(0.5);
    tap(100, 100);
    run(pause);
    const panel = root.addChild(new Node({ x: 100, y: 700, scale: 0.5, children: [button] }));
    panel.run(together(moveTo(0.3, 100, 100), scaleTo(0.3, 1)));
    run(0.5);
    since();
    expect(isHeard()).toBe(hears);
    run(0.3);
    expect(isHeard()).toBe(true);
  });

  test('rows that a list moves or draws anew are known, but not for a second tap; a new list can be scrolled at once', () => {
    const content = new Node({ width: 100, height: 500, children: [listener('row', { x: 0, y: 0, height: 500 })] });
    const view = new ScrollView({ content });
    run(0.5);
    root.addChild(new Node({ x: 100, y: 100, width: 100, height: 100, components: [view], children: [content] }));
    run(0.1);
    drag(100, 100, 0, 60);
    expect(view.offset).toBeGreaterThan(40);
    expect(since()).toBe('');
    run(1);
    content.removeAllChildren();
    content.addChild(listener('new row', { x: 0, y: 0, height: 500 }));
    run(0.1);
    expect(isHeard()).toBe(true);
    content.removeAllChildren();
    content.addChild(listener('next row', { x: 0, y: 0, height: 500 }));
    run(0.2);
    expect(isHeard()).toBe(false);
    run(0.3);
    expect(isHeard()).toBe(true);
  });
});

describe('a button', () => {
  const click = () => log.push('click');

  test('clicks when it is released inside, and keeps the touch to itself even when it is switched off', () => {
    const button = new Button({ click });
    root.addChild(listener('cover', { children: [new Node({ width: 80, height: 80, components: [button] })] }));
    tap(100, 100);
    touchInput.begin(1, 100, 100);
    touchInput.end(1, 300, 100);
    button.interactable = false;
    tap(100, 100);
    expect(since()).toBe('click');
  });

  test('hears a finger at its edge, though it shrinks below it', () => {
    root.addChild(new Node({ x: 100, y: 100, width: 80, height: 80, components: [new Button({ click })] }));
    touchInput.begin(1, 138, 100);
    run(0.2);
    touchInput.end(1, 138, 100);
    expect(since()).toBe('click');
  });

  test('comes back to its own size, however it is released', () => {
    const node = root.addChild(
      new Node({ x: 100, y: 100, width: 80, height: 80, scale: 0.8, components: [new Button({ click })] }),
    );
    touchInput.begin(1, 100, 100);
    run(0.2);
    expect(node.scale).toBeCloseTo(0.72);
    touchInput.cancel(1);
    run(0.3);
    expect(node.scale).toBeCloseTo(0.8);
    expect(since()).toBe('');
  });
});
