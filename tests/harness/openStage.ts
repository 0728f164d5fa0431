import manifestFile from '../../generated/assets/manifest.json?url';
import { type Manifest, Stage } from '../../src/engine';
import { provideResources } from '../../src/resources';
import { loadFonts } from '../../src/resources/fonts';
import { silence } from './silence';

const ASSETS = '/assets/';

/** Gives an app driven by hand a real canvas: in a page, frame by frame. */
export async function openStage(): Promise<Stage> {
  const manifest = (await (await fetch(manifestFile)).json()) as Manifest;
  provideResources(manifest, ASSETS, { sounds: silence });
  await loadFonts(manifest.fonts, ASSETS);
  const stage = new Stage({ parent: document.getElementById('game')!, still: true });
  await stage.open();
  return stage;
}
