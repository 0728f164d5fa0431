import { buildPage } from './steps';

await buildPage();
console.log('The page is in dist/.');
