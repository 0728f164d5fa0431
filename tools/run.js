// `node tools/run.js TASK` runs tools/TASK.ts, on a fresh clone too: it needs nothing installed and fetches the
// packages first when they are missing or differ from the lock file.
import { spawnSync } from 'node:child_process';
import { readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';

const OLDEST_NODE = [20, 19];

process.chdir(fileURLToPath(new URL('..', import.meta.url)));
const [task, ...options] = process.argv.slice(2);

checkNode();
if (!packagesMatchLock()) installPackages();
const { register } = await import('tsx/esm/api');
register();
process.argv = [process.argv[0], `tools/${task}.ts`, ...options];
await import(`./${task}.ts`);

function checkNode() {
  const [major, minor] = process.versions.node.split('.').map(Number);
  const [needed, neededMinor] = OLDEST_NODE;
  if (major > needed || (major === needed && minor >= neededMinor)) return;
  stop(`This needs Node.js ${OLDEST_NODE.join('.')} or newer; here runs ${process.versions.node}.`);
}

function packagesMatchLock() {
  const wanted = readPackages('package-lock.json');
  const installed = readPackages('node_modules/.package-lock.json');
  return Object.entries(wanted).every(
    ([path, { version, optional }]) => path === '' || optional || installed[path]?.version === version,
  );
}

function readPackages(file) {
  try {
    return JSON.parse(readFileSync(file, 'utf8')).packages;
  } catch {
    return {};
  }
}

function installPackages() {
  console.log('Installing packages ...');
  const { status } = spawnSync('npm', ['ci', '--include=dev', '--prefer-offline', '--no-audit', '--no-fund'], {
    stdio: 'inherit',
    shell: process.platform === 'win32',
  });
  if (status !== 0) stop('The packages could not be installed: "npm ci" says why above.');
}

function stop(message) {
  console.error(message);
  process.exit(1);
}
