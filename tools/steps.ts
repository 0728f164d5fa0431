import { spawn } from 'node:child_process';
import { cp } from 'node:fs/promises';
import { build } from 'vite';
import { checkConfig } from '../config/readConfig';
import { filesOf } from '../src/engine/resources/manifest';
import { ASSETS, readList } from './assets/files';

/** Runs a TypeScript program of the project by itself and answers with its exit code. */
export function runScript(file: string, ...args: string[]): Promise<number> {
  return runProgram(process.execPath, '--import', 'tsx', file, ...args);
}

/** Runs a command that one of the packages brings. */
export function runTool(file: string, ...args: string[]): Promise<number> {
  return runProgram(process.execPath, `node_modules/${file}`, ...args);
}

/** Pictures, sounds and fonts into generated/; only what changed is made again. */
export async function buildAssets(): Promise<void> {
  if ((await runScript('tools/assets/build.ts')) !== 0) throw new Error('The pictures could not be built.');
}

/** The page as players get it, into dist/. */
export async function buildPage(): Promise<void> {
  checkConfig();
  await buildAssets();
  await build({ logLevel: 'warn', build: { copyPublicDir: false } });
  // beside these some may lie that an earlier build has made
  await Promise.all(filesOf(readList()).map((file) => cp(ASSETS + file, `dist/assets/${file}`)));
}

function runProgram(program: string, ...args: string[]): Promise<number> {
  return new Promise((resolve, reject) => {
    const child = spawn(program, args, { stdio: 'inherit' });
    child.on('error', reject);
    child.on('exit', (code) => resolve(code ?? 1));
  });
}
