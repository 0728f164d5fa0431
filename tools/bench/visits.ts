import { director } from '../../src/engine';
import { openStage } from '../../tests/harness/openStage';
import { World } from '../../tests/harness/World';
import { comeAndGo, type VisitFigures } from './comeAndGo';

async function measure(): Promise<VisitFigures> {
  const app = World.open(location.href);
  const stage = await openStage();
  return comeAndGo(app, 'Login', async () => {
    director.loadScene('Login');
    await app.run(1);
    stage.draw();
  });
}

(globalThis as { figures?: Promise<VisitFigures> }).figures = measure();
