import { Application, Container, Sprite as PixiSprite, type Texture } from 'pixi.js';
import {
  director,
  display,
  fadeTo,
  type Manifest,
  moveTo,
  Node,
  type Picture,
  pictureIndex,
  pictures,
  repeatForever,
  rotateBy,
  Sprite,
  Stage,
  sequence,
} from '../../src/engine';
import { countDraws } from './countDraws';
import { usedHeap } from './heap';

const PIECES = 1000;
const FRAME = 1 / 60;
/** Each way is measured after each other one: what ran before leaves its traces in the processor's memory. */
const ORDERS = [
  [0, 1, 2],
  [2, 1, 0],
  [1, 2, 0],
  [0, 2, 1],
  [2, 0, 1],
  [1, 0, 2],
];
const ROUNDS = 4 * ORDERS.length;
const FRAMES_A_ROUND = 20;
const ASSETS = '/assets/';
const PICTURES = ['green', 'amber', 'red', 'blue', 'plum', 'grey'].map((tone) => `kit/button-${tone}`);

export interface FrameFigures {
  /** Milliseconds of script a frame, the middle of all rounds. */
  bare: number;
  byHand: number;
  byActions: number;
  /** Middle of the ratios of rounds that ran side by side. */
  byHandRatio: number;
  byActionsRatio: number;
  drawCalls: { bare: number; nodes: number };
  /** Bytes that stay after this many frames. */
  heapGrowth: { bytes: number; frames: number };
}

/** One way of moving the same thousand pictures. */
interface Runner {
  canvas: HTMLCanvasElement;
  frame(): void;
}

/** Where piece `i` is after so many seconds. */
function pose(i: number, seconds: number) {
  const swing = Math.abs(((seconds + i * 0.01) % 2) - 1);
  return {
    x: (i % 40) * 24 + swing * 60,
    y: Math.floor(i / 40) * 25 + swing * 30,
    rotation: (i * 7 + seconds * 90) % 360,
    alpha: 0.4 + 0.6 * swing,
  };
}

async function bareSprites(textures: Texture[]): Promise<Runner> {
  const app = new Application();
  const game = document.getElementById('game')!;
  const { clientWidth: width, clientHeight: height } = game;
  await app.init({ width, height, antialias: true, preference: 'webgl', autoStart: false, eventMode: 'none' });
  game.appendChild(app.canvas);
  // as deep in the tree as the nodes are
  const scene = app.stage.addChild(new Container({ scale: width / display.width }));
  const layer = scene.addChild(new Container());
  const sprites = Array.from({ length: PIECES }, (_, i) => {
    const sprite = new PixiSprite({ texture: textures[i % textures.length], anchor: 0.5, scale: 0.2 });
    return layer.addChild(sprite);
  });
  let seconds = 0;
  return {
    canvas: app.canvas,
    frame() {
      seconds += FRAME;
      for (let i = 0; i < sprites.length; i++) {
        const { x, y, rotation, alpha } = pose(i, seconds);
        const sprite = sprites[i]!;
        sprite.position.set(x, y);
        sprite.angle = rotation;
        sprite.alpha = alpha;
      }
      app.render();
    },
  };
}

function makeNodes(): Node[] {
  return Array.from({ length: PIECES }, (_, i) => {
    const sprite = new Sprite(PICTURES[i % PICTURES.length], { insets: 'none' });
    return new Node({ scale: 0.2, components: [sprite] });
  });
}

function nodesByHand(stage: Stage, layer: Node): Runner {
  const nodes = makeNodes();
  for (const node of nodes) layer.addChild(node);
  let seconds = 0;
  return {
    canvas: stage.canvas,
    frame() {
      seconds += FRAME;
      for (let i = 0; i < nodes.length; i++) {
        const { x, y, rotation, alpha } = pose(i, seconds);
        const node = nodes[i]!;
        node.setPosition(x, y);
        node.rotation = rotation;
        node.opacity = alpha * 255;
      }
      director.frame(FRAME);
      stage.draw();
    },
  };
}

function nodesByActions(stage: Stage, layer: Node): Runner {
  makeNodes().forEach((node, i) => {
    const { x, y } = pose(i, 0);
    node.setPosition(x, y);
    layer.addChild(node);
    node.run(repeatForever(sequence(moveTo(1, x + 60, y + 30), moveTo(1, x, y))));
    node.run(repeatForever(sequence(fadeTo(1, 100), fadeTo(1, 255))));
    node.run(repeatForever(rotateBy(4, 360)));
  });
  return {
    canvas: stage.canvas,
    frame() {
      director.frame(FRAME);
      stage.draw();
    },
  };
}

async function measure(): Promise<FrameFigures> {
  const manifest = (await (await fetch(`${ASSETS}manifest.json`)).json()) as Manifest;
  pictures.use(pictureIndex(manifest, ASSETS));
  const loaded = await Promise.all(
    PICTURES.map((path) => new Promise<Picture>((ready) => pictures.load(path, (picture) => ready(picture!)))),
  );
  const stage = new Stage({ parent: document.getElementById('game')!, still: true });
  await stage.open();

  const byHandLayer = new Node('by hand');
  const byActionsLayer = new Node('by actions');
  director.root.addChild(byHandLayer);
  director.root.addChild(byActionsLayer);
  const bare = await bareSprites(loaded.map(({ texture }) => texture));
  const byHand = inLayer(byHandLayer, nodesByHand(stage, byHandLayer));
  const byActions = inLayer(byActionsLayer, nodesByActions(stage, byActionsLayer));

  const times = await sideBySide([bare, byHand, byActions]);
  const ratios = (runner: number) => middle(times.map((round) => round[runner]! / round[0]!));
  return {
    bare: middle(times.map((round) => round[0]!)),
    byHand: middle(times.map((round) => round[1]!)),
    byActions: middle(times.map((round) => round[2]!)),
    byHandRatio: ratios(1),
    byActionsRatio: ratios(2),
    drawCalls: { bare: countDraws(() => bare.frame()), nodes: countDraws(() => byActions.frame()) },
    heapGrowth: heapGrowth(byActions, 1200),
  };
}

/** Only the layer being measured is alive. */
function inLayer(layer: Node, runner: Runner): Runner {
  layer.active = false;
  return {
    canvas: runner.canvas,
    frame() {
      if (!layer.active) for (const other of director.root.children) other.active = other === layer;
      runner.frame();
    },
  };
}

async function sideBySide(runners: Runner[]): Promise<number[][]> {
  for (const runner of runners) await round(runner);
  const rounds: number[][] = [];
  for (let i = 0; i < ROUNDS; i++) {
    const times: number[] = [];
    for (const runner of ORDERS[i % ORDERS.length]!) times[runner] = await round(runners[runner]!);
    rounds.push(times);
  }
  return rounds;
}

/** Script time only: between frames the drawing process gets the time it needs. */
async function round(runner: Runner): Promise<number> {
  showOnly(runner.canvas);
  runner.frame();
  const times: number[] = [];
  for (let frame = 0; frame < FRAMES_A_ROUND; frame++) {
    await new Promise(requestAnimationFrame);
    const start = performance.now();
    runner.frame();
    times.push(performance.now() - start);
  }
  // without the frames in which another program had the processor
  const undisturbed = times.sort((a, b) => a - b).slice(0, FRAMES_A_ROUND * 0.8);
  return undisturbed.reduce((sum, time) => sum + time) / undisturbed.length;
}

/** A canvas that is really shown costs more than one that isn't: each runner is measured on the page. */
function showOnly(shown: HTMLCanvasElement): void {
  for (const canvas of document.querySelectorAll('canvas')) canvas.style.display = canvas === shown ? '' : 'none';
}

function heapGrowth(runner: Runner, frames: number): FrameFigures['heapGrowth'] {
  const run = () => {
    for (let frame = 0; frame < frames; frame++) runner.frame();
    return usedHeap();
  };
  const before = run();
  return { bytes: run() - before, frames };
}

function middle(values: number[]): number {
  const sorted = [...values].sort((a, b) => a - b);
  return sorted[Math.floor(sorted.length / 2)]!;
}

(globalThis as { figures?: Promise<FrameFigures> }).figures = measure();
