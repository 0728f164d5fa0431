/*
 * Checks how a node lives, dies and finds its place, mostly through probe components that write
 * each hook they receive into one shared log. Every test gets a new scene root and a new log,
 * builds its nodes, and steps time forward with `run`. Reading the log also empties it, so a bare
 * read before the step under test discards what the setup logged.
 */
import { beforeEach, describe, expect, test } from 'vitest';
import { openScene, run } from '../../tests/harness/scene';
import { Component, Label, moveBy, Node, Sprite } from '.';

let root: Node;
let log: string[];

class Probe extends Component {
  constructor(readonly name: string) {
    super();
  }
  override onLoad(): void {
    log.push(`${this.name} load`);
  }
  override onEnable(): void {
    log.push(`${this.name} enable`);
  }
  override start(): void {
    log.push(`${this.name} start`);
  }
  override update(): void {
    log.push(`${this.name} update`);
  }
  override onDisable(): void {
    log.push(`${this.name} disable`);
  }
  override onDestroy(): void {
    log.push(`${this.name} destroy`);
  }
}

/**
 * The node is built outside the scene, so no hook runs until it is added below a live parent.
 */
const probed = (name: string, ...children: Node[]) => new Node({ name, components: [new Probe(name)], children });

/** What has been logged since the last look. */
const since = () => log.splice(0);

beforeEach(() => {
  root = openScene();
  log = [];
});

describe('life cycle', () => {
  test('loads and enables at once, all start before anybody updates, ends in reverse', () => {
    const parent = probed('parent', probed('child'));
    expect(since()).toEqual([]);
    root.addChild(parent);
    expect(since()).toEqual(['parent load', 'child load', 'parent enable', 'child enable']);
    // Two frames: start comes once, in the first, while both frames bring updates.
    run(2 / 60);
    expect(since()).toEqual([
      ...['parent start', 'child start', 'parent update', 'child update'],
      ...['parent update', 'child update'],
    ]);
    // Destroying only queues the node, so both probes still update in the coming frame. Disabling
    // and ending then go children first, the reverse of waking.
    parent.destroy();
    run(1 / 60);
    expect(since()).toEqual([
      ...['parent update', 'child update'],
      ...['child disable', 'parent disable', 'child destroy', 'parent destroy'],
    ]);
  });

  test('follows the active flag of any ancestor; what starts inactive loads when it is first switched on', () => {
    const sleeper = probed('sleeper');
    sleeper.active = false;
    const parent = new Node({ children: [sleeper] });
    root.addChild(parent);
    expect(since()).toEqual([]);
    // The setter wakes the node at once, without a frame in between.
    sleeper.active = true;
    expect(since()).toEqual(['sleeper load', 'sleeper enable']);
    // The child's own flag stays true, so it sleeps and wakes with its parent; loading is not
    // repeated.
    parent.active = false;
    run(1 / 60);
    expect(since()).toEqual(['sleeper disable']);
    parent.active = true;
    expect(since()).toEqual(['sleeper enable']);
  });

  test('moving to another parent wakes and sleeps only where the new place differs', () => {
    const [awake, asleep, nowhere] = [new Node(), new Node({ active: false }), new Node()];
    root.addChild(awake);
    root.addChild(asleep);
    const node = probed('node');
    awake.addChild(node);
    since();
    // Each step names the new parent and the hooks expected from the move. From `awake` to the
    // root both places are live, so nothing is heard; `nowhere` was never added to the scene and
    // counts as asleep.
    const steps: [Node, string[]][] = [
      [root, []],
      [asleep, ['node disable']],
      [awake, ['node enable']],
      [nowhere, ['node disable']],
    ];
    for (const [parent, heard] of steps) {
      parent.addChild(node);
      expect(since()).toEqual(heard);
    }
    // The node was loaded and enabled but ends up asleep before any frame ran, so not even its
    // start comes.
    run(1 / 60);
    expect(since()).toEqual([]);
  });

  test('a component that switches its own node off while loading is not enabled', () => {
    class Shy extends Probe {
      override onLoad(): void {
        super.onLoad();
        // Loading and enabling are two passes over the tree. Going inactive in the first clears
        // the live flag, and the second skips the node.
        this.node.active = false;
      }
    }
    root.addChild(new Node({ components: [new Shy('shy')] }));
    expect(since()).toEqual(['shy load']);
  });

  test('an error in one component stops neither the others nor the frame, and is still raised', () => {
    class Broken extends Component {
      override update(): void {
        throw new Error('broken');
      }
    }
    const mover = new Node();
    root.addChild(new Node({ components: [new Broken()] }));
    root.addChild(probed('healthy'));
    root.addChild(mover).run(moveBy(0, 10, 0));
    since();
    // The error surfaces from `run`, yet the healthy node has started and updated in that same
    // frame.
    expect(() => run(1 / 60)).toThrow('broken');
    expect(since()).toEqual(['healthy start', 'healthy update']);
    expect(mover.x).toBe(10);
  });
});

describe('destroying', () => {
  test('takes effect at the end of the frame; until then the node counts as there', () => {
    const node = root.addChild(new Node({ name: 'window' }));
    node.destroy();
    expect([node.isValid, root.getChild('window')]).toEqual([true, node]);
    run(1 / 60);
    expect([node.isValid, root.getChild('window')]).toEqual([false, undefined]);
  });

  test('ends what the component started', () => {
    const probe = new Probe('owner');
    const node = root.addChild(new Node({ components: [probe] }));
    // Due at 0.1 seconds, within the 0.2 that run below; the node is gone after the first frame,
    // so it never fires.
    probe.scheduleOnce(() => log.push('late timer'), 0.1);
    probe.onEnd(() => log.push('undone'));
    node.destroy();
    run(0.2);
    expect(probe.isValid).toBe(false);
    expect(since().filter((line) => /late|undone/.test(line))).toEqual(['undone']);
  });

  test('goes through to the end, whatever a hook on the way does', () => {
    class Broken extends Component {
      override onDisable(): void {
        throw new Error('broken');
      }
    }
    const window = root.addChild(
      new Node({ components: [new Broken(), new Probe('frame')], children: [probed('list')] }),
    );
    since();
    window.destroy();
    // Each component's disable and end is guarded separately, so the throw is kept for later and
    // the remaining hooks still run.
    expect(() => run(1 / 60)).toThrow('broken');
    expect(since().filter((line) => line.endsWith('destroy'))).toEqual(['list destroy', 'frame destroy']);
    expect(root.children).toEqual([]);
    // The error is raised once only; a second frame finds nothing left over.
    expect(() => run(1 / 60)).not.toThrow();
  });

  test('a late answer that still writes to the node harms nobody', () => {
    const label = new Label({ text: 'waiting' });
    const sprite = new Sprite();
    const node = root.addChild(new Node({ components: [label] }));
    const child = node.addChild(new Node({ components: [sprite] }));
    node.destroy();
    run(1 / 60);
    // After disposal the node and its child share one leftover drawing object, which takes these
    // writes. A child added to a dead node joins its list but is not drawn, and stays asleep.
    label.text = 'late';
    sprite.setPicture(undefined);
    node.setPosition(3, 4);
    child.opacity = 0;
    node.addChild(new Node()).active = false;
    node.run(moveBy(1, 5, 5));
    expect(() => run(0.1)).not.toThrow();
  });
});

describe('place and order', () => {
  test('children are ordered by z, then by arrival, also when z changes later', () => {
    const names = () => root.children.map(({ name }) => name).join(' ');
    for (const [name, z] of [
      ['a', 0],
      ['b', 5],
      ['c', 0],
      ['d', -1],
      ['e', 5],
    ] as const)
      root.addChild(new Node({ name, z }));
    expect(names()).toBe('d a c b e');
    // A new z keeps the old arrival: `a` came before `b` and `e`, so among the fives it goes
    // first.
    root.get('a').z = 5;
    expect(names()).toBe('d c a b e');
    expect(root.view.children).toEqual(root.children.map(({ view }) => view));
  });

  test('points go from node to node through scale, turn and mirror, counted from the anchors', () => {
    const table = root.addChild(new Node({ x: 480, y: 320 }));
    // The point (0, 40) shrinks to (0, 20), turns to (20, 0), and lands at 480 + 100 + 20 = 600
    // and 320 + 50 = 370. The anchor moves no points, since coordinates already count from it.
    const hand = table.addChild(new Node({ x: 100, y: 50, scale: 0.5, rotation: 90, anchorY: -0.6 }));
    const mirrored = table.addChild(new Node({ x: -100, scaleX: -1 }));
    // clockwise by 90 degrees: the node's up points right on the screen
    expect(hand.toWorld({ x: 0, y: 40 })).toEqual({ x: 600, y: expect.closeTo(370) });
    // The hand's origin is (100, 50) in the table, 200 to the right of the mirrored node, whose
    // flipped x makes that -200.
    expect(mirrored.from(hand)).toEqual({ x: -200, y: 50 });
  });

  test('a rotation is kept as given', () => {
    // The view stores radians, so reading converts back and rounds to six decimals; full turns are
    // not reduced.
    const node = new Node({ rotation: 2160 });
    expect(node.rotation).toBe(2160);
  });
});
