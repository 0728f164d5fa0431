import { addressOption } from './core/pageAddress';
import { director, type Manifest, Stage } from './engine';
import { useHost } from './platform/host';
import { openHost } from './platform/openHost';
import { provideResources } from './resources';
import { loadFonts } from './resources/fonts';

const ASSETS = 'assets/';

useHost(await openHost());
const manifest = (await (await fetch(`${ASSETS}manifest.json`)).json()) as Manifest;
provideResources(manifest, ASSETS);
await loadFonts(manifest.fonts, ASSETS);
await new Stage({ parent: document.getElementById('game')! }).open();
director.loadScene(addressOption('scene') ?? 'Login');
