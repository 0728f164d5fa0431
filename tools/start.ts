import { buildPage } from './steps';

await buildPage();
await import('../server/main');
