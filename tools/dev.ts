import { spawn } from 'node:child_process';
import { createServer } from 'vite';
import { checkConfig } from '../config/readConfig';
import { AssetWatch } from './AssetWatch';

checkConfig();

// The operator starts again after every change of its code, the page reloads.
const operator = spawn(
  process.execPath,
  ['node_modules/tsx/dist/cli.mjs', 'watch', '--clear-screen=false', 'server/main.ts'],
  {
    stdio: 'inherit',
  },
);
process.on('exit', () => operator.kill());

const vite = await createServer({ plugins: [new AssetWatch().plugin] });
await vite.listen();
vite.printUrls();
