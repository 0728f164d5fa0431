import { openStage } from '../harness/openStage';
import { World } from '../harness/World';
import { openSituation } from './openSituation';

/** Shows what the address names as it looks at a given second, always the same, and says on the page when it's done. */
async function drawPicture(): Promise<void> {
  const query = new URLSearchParams(location.search);
  const app = World.open(location.href);
  const stage = await openStage();
  const situation = await openSituation(query.get('picture') ?? '', JSON.parse(query.get('params') ?? '{}'));
  await situation.show(app);
  await app.run(Number(query.get('at') ?? situation.at ?? 1));
  stage.draw();
}

function tell(result: string): void {
  document.documentElement.dataset['picture'] = result;
}

drawPicture().then(
  () => tell('drawn'),
  (error) => tell(error?.stack ?? String(error)),
);
