import { buildPage } from './steps';

await buildPage();
const { address } = await import('../server/main');
console.log(`The game is at ${address}`);
console.log(`Everything it is made of: ${address}?scene=Gallery`);
