import { type Manifest, Stage } from '../../src/engine';
import { provideResources } from '../../src/resources';
import { loadFonts } from '../../src/resources/fonts';
import { World } from '../harness/World';
import { openSituation } from './openSituation';

const ASSETS = '/assets/';

/** Shows what the address names as it looks at a given second, always the same, and says on the page when it's done. */
async function drawPicture(): Promise<void> {
  const query = new URLSearchParams(location.search);
  const app = World.open(location.href);
  const manifest = (await (await fetch(`${ASSETS}manifest.json`)).json()) as Manifest;
  provideResources(manifest, ASSETS);
  await loadFonts(manifest.fonts, ASSETS);
  const stage = new Stage({ parent: document.getElementById('game')!, still: true });
  await stage.open();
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
