import { director, type Manifest, Stage } from './engine';
import { BrowserHost } from './platform/BrowserHost';
import { useHost } from './platform/host';
import { provideResources } from './resources';
import { loadFonts } from './resources/fonts';

const ASSETS = 'assets/';

useHost(new BrowserHost());
const manifest = (await (await fetch(`${ASSETS}manifest.json`)).json()) as Manifest;
provideResources(manifest, ASSETS);
await loadFonts(manifest.fonts, ASSETS);
await new Stage({ parent: document.getElementById('game')! }).open();
director.loadScene('Login');
