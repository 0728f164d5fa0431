import manifestFile from '../generated/assets/manifest.json?url';
import { addressOption } from './core/configuration/pageAddress';
import { director, type Manifest, Stage } from './engine';
import { useHost } from './platform/host';
import { openHost } from './platform/openHost';
import { provideResources } from './resources';
import { loadFonts } from './resources/fonts';

const ASSETS = 'assets/';

useHost(await openHost());
const manifest = (await (await fetch(manifestFile)).json()) as Manifest;
provideResources(manifest, ASSETS);
const stage = new Stage({ parent: document.getElementById('game')! });
await Promise.all([loadFonts(manifest.fonts, ASSETS), stage.open()]);

const first = addressOption('scene') ?? 'Login';
director.preloadScene(first, (isThere) => {
  if (!isThere) throw new Error(`The game can't begin without its scene "${first}"`);
  director.loadScene(first, () => document.getElementById('loading')?.remove());
});
