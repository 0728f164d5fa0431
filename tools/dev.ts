import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { createServer as listen } from 'node:net';
import { createServer } from 'vite';
import { checkConfig, readConfig } from '../config/readConfig';
import { AssetWatch } from './AssetWatch';

checkConfig();

// The operator would move on to the next port, and the page talk to whoever holds this one.
const { host, port } = readConfig().server;
const probe = listen().listen(port, host);
await once(probe, 'listening').catch(() => {
  console.error(`Port ${port} is taken, maybe by another operator: end that one, or name another port in GAME_CONFIG.`);
  process.exit(1);
});
probe.close();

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
