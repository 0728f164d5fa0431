import { Application, type Container, Sprite, type Texture } from 'pixi.js';
import { type GameKey, games } from '../../src/core/games';
import { director, type Stage } from '../../src/engine';
import { openStage } from '../../tests/harness/openStage';
import { toLobby } from '../../tests/harness/toLobby';
import { World } from '../../tests/harness/World';
import { countDraws } from './countDraws';
import { toNextTable } from './toNextTable';

const FRAME = 1 / 60;
const FRAMES = 120;
/** Seconds until everybody has cards and moves, or bets are being laid. */
const UNTIL_PLAY = 14;

export interface PlaceFigures {
  scene: string;
  /** Milliseconds of script for a frame: the middle one, and one of the slowest. */
  frame: number;
  slowFrame: number;
  drawCalls: number;
  /** What is drawn, and the milliseconds that the bare library takes for as many moving sprites. */
  pictures: number;
  bare: number;
}

/** What players look at most: the lobby, and each table in the middle of play. */
async function measure(): Promise<PlaceFigures[]> {
  const app = World.open(location.href);
  const stage = await openStage();
  director.loadScene('Login');
  await toLobby(app, { player: { name: 'Budi', gender: 'm' }, chips: 128_500_000 });
  await app.run(3);
  const figures = [await measureHere(app, stage)];
  for (const game of Object.keys(games) as GameKey[]) {
    await toNextTable(app, game);
    await app.run(UNTIL_PLAY);
    figures.push(await measureHere(app, stage));
  }
  return figures;
}

async function measureHere(app: World, stage: Stage): Promise<PlaceFigures> {
  const drawFrame = () => {
    director.frame(FRAME);
    stage.draw();
  };
  const { frame, slowFrame } = await time(drawFrame, () => app.clock.advance(FRAME * 1000));
  const drawCalls = countDraws(() => stage.draw());
  const textures = texturesIn(director.root.view);
  return {
    scene: director.sceneName!,
    frame,
    slowFrame,
    drawCalls,
    pictures: textures.length,
    bare: await timeBare(textures),
  };
}

/** Of everything that can be seen. */
function texturesIn({ visible, alpha, children, texture }: Container & { texture?: Texture }): Texture[] {
  if (!visible || alpha === 0) return [];
  return [...(texture?.orig ? [texture] : []), ...children.flatMap((child) => texturesIn(child))];
}

async function timeBare(textures: readonly Texture[]): Promise<number> {
  const app = new Application();
  await app.init({
    width: 960,
    height: 640,
    antialias: true,
    preference: 'webgl',
    autoStart: false,
    eventMode: 'none',
  });
  const sprites = textures.map((texture) => app.stage.addChild(new Sprite({ texture, anchor: 0.5 })));
  document.getElementById('game')!.replaceChildren(app.canvas);
  let frames = 0;
  const { frame } = await time(() => {
    frames++;
    sprites.forEach((sprite, i) => sprite.position.set((i * 37 + frames) % 960, (i * 53 + frames) % 640));
    app.render();
  });
  app.destroy();
  return frame;
}

async function time(drawFrame: () => void, between = () => {}): Promise<{ frame: number; slowFrame: number }> {
  const times: number[] = [];
  for (let i = 0; i < FRAMES; i++) {
    await new Promise(requestAnimationFrame);
    between();
    const start = performance.now();
    drawFrame();
    times.push(performance.now() - start);
  }
  times.sort((a, b) => a - b);
  return { frame: times[FRAMES / 2]!, slowFrame: times[Math.floor(FRAMES * 0.9)]! };
}

(globalThis as { figures?: Promise<PlaceFigures[]> }).figures = measure();
