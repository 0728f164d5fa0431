import { director, type Stage } from '../../src/engine';
import { openStage } from '../../tests/harness/openStage';
import { World } from '../../tests/harness/World';
import { settledHeap } from './heap';

const FEW = 5;
const MANY = 50;

export interface VisitFigures {
  scene: string;
  few: { visits: number; bytes: number };
  many: { visits: number; bytes: number };
}

/** What stays in memory when a player comes to the same place again and again. */
async function measure(): Promise<VisitFigures> {
  const app = World.open(location.href);
  const stage = await openStage();
  const scene = 'Login';
  const visit = () => visitScene(app, stage, scene);
  for (let i = 0; i < FEW; i++) await visit();
  const few = { visits: FEW, bytes: await settledHeap() };
  for (let i = FEW; i < MANY; i++) await visit();
  return { scene, few, many: { visits: MANY, bytes: await settledHeap() } };
}

async function visitScene(app: World, stage: Stage, scene: string): Promise<void> {
  director.loadScene(scene);
  await app.run(1);
  stage.draw();
}

(globalThis as { figures?: Promise<VisitFigures> }).figures = measure();
