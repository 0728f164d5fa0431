import { mkdirSync, readFileSync, rmSync } from 'node:fs';
import { buildAssets, runTool } from './steps';

const REPORT = '.cache/tests.json';

interface Result {
  passed: number;
  failed: number;
}

const colors = process.stdout.isTTY ? 'force' : 'off';
const filters = process.argv.slice(2);
const results: Result[] = [];
await buildAssets();
if (!filters.length) {
  results.push(await check('Format and lint', '@biomejs/biome/bin/biome', 'ci', `--colors=${colors}`, '.'));
  results.push(await check('Types', 'typescript/bin/tsc', '-p', '.'));
}
results.push(await runTests());
report();

async function check(name: string, tool: string, ...args: string[]): Promise<Result> {
  const ok = (await runTool(tool, ...args)) === 0;
  console.log(`${name}: ${ok ? 'passed' : 'FAILED'}`);
  return { passed: Number(ok), failed: Number(!ok) };
}

async function runTests(): Promise<Result> {
  mkdirSync('.cache', { recursive: true });
  rmSync(REPORT, { force: true });
  const reporters = ['--reporter=default', '--reporter=json', `--outputFile.json=${REPORT}`];
  const code = await runTool('vitest/vitest.mjs', 'run', ...reporters, ...filters);
  const { numPassedTests: passed, numFailedTests: failed } = readReport();
  return { passed, failed: code === 0 ? failed : Math.max(1, failed) };
}

/** Without a report the run itself broke, which its exit code tells. */
function readReport(): { numPassedTests: number; numFailedTests: number } {
  try {
    return JSON.parse(readFileSync(REPORT, 'utf8'));
  } catch {
    return { numPassedTests: 0, numFailedTests: 0 };
  }
}

function report(): void {
  const sum = (of: keyof Result) => results.reduce((total, result) => total + result[of], 0);
  const failed = sum('failed');
  console.log(`\n${sum('passed')} passed, ${failed} failed`);
  process.exitCode = failed ? 1 : 0;
}
