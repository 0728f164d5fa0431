import { spawn } from 'node:child_process';
import { createServer } from 'vite';

// The operator starts again after every change of its code, the page reloads.
const operator = spawn(
  process.execPath,
  ['node_modules/tsx/dist/cli.mjs', 'watch', '--clear-screen=false', 'server/main.ts'],
  {
    stdio: 'inherit',
  },
);
process.on('exit', () => operator.kill());

const vite = await createServer();
await vite.listen();
vite.printUrls();
