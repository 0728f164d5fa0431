import { openStage } from '../harness/openStage';
import { World } from '../harness/World';
import { openSituation } from './openSituation';
import { Strip } from './Strip';

/**
 * Shows what the address names as it looks at a given second, always the same, and says on the page when it's done.
 * Several seconds make a strip: all their pictures side by side.
 */
async function drawPicture(): Promise<void> {
  const query = new URLSearchParams(location.search);
  const app = World.open(location.href);
  const stage = await openStage();
  const params = query.get('params');
  const situation = await openSituation(query.get('picture') ?? '', params ? JSON.parse(params) : undefined);
  await situation.show(app);
  const times = String(query.get('at') ?? situation.at ?? 1)
    .split(',')
    .map(Number);
  const strip = times.length > 1 ? new Strip(times.length) : undefined;
  let now = 0;
  for (const time of times) {
    await app.run(time - now);
    now = time;
    stage.draw();
    strip?.add(`${time} s`);
  }
}

function tell(result: string): void {
  document.documentElement.dataset['picture'] = result;
}

drawPicture().then(
  () => tell('drawn'),
  (error) => tell(error?.stack ?? String(error)),
);
