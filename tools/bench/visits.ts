import { type GameKey, games } from '../../src/core/games';
import { director, type Stage } from '../../src/engine';
import { openStage } from '../../tests/harness/openStage';
import { toTable } from '../../tests/harness/toTable';
import { World } from '../../tests/harness/World';
import { settledHeap } from './heap';
import { toNextTable } from './toNextTable';

/** The first visits compile code and fill what is kept on purpose. */
const FIRST = 10;
const VISITS = 10;

export interface VisitFigures {
  scene: string;
  /** What ten more visits leave in memory. */
  bytes: number;
}

/** A player goes from the lobby to every kind of table, again and again. */
async function measure(): Promise<VisitFigures[]> {
  const app = World.open(location.href);
  const stage = await openStage();
  director.loadScene('Login');
  await toTable(app, 'ludra', { player: { name: 'Budi', gender: 'm' }, chips: 128_500_000 });
  const figures: VisitFigures[] = [];
  for (const game of Object.keys(games) as GameKey[]) {
    const visitOften = async (times: number) => {
      for (let i = 0; i < times; i++) await visit(app, stage, game);
      // the device in memory keeps a diary for tests
      app.host.requests.length = 0;
      for (const socket of app.host.sockets) socket.received.length = 0;
      return settledHeap();
    };
    const before = await visitOften(FIRST);
    figures.push({ scene: games[game].scene, bytes: (await visitOften(VISITS)) - before });
  }
  return figures;
}

async function visit(app: World, stage: Stage, game: GameKey): Promise<void> {
  await toNextTable(app, game);
  await app.run(0.5);
  stage.draw();
}

(globalThis as { figures?: Promise<VisitFigures[]> }).figures = measure();
