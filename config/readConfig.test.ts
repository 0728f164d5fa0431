/*
 * Writes changed copies of the example configuration into temporary folders and has readConfig
 * read them back. The heading of the error it throws is cut off, and what follows becomes a list
 * of problems for the tests to search. Values that pass are filled in before a case makes its own
 * change, so that a case shows what this change brings about.
 */
import { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, onTestFinished, test } from 'vitest';
import type { ClientConfig, GameConfig } from '../src/shared/config';
import { readConfig } from './readConfig';

/**
 * The path is relative, so the tests have to run from the folder above config.
 */
const pattern: GameConfig = JSON.parse(readFileSync('config/release.example.json', 'utf8'));
/**
 * 101 different keys, as findProblems demands: the index in hexadecimal, filled up with zeros to
 * 32 digits, so that the one for 100 ends in 64.
 */
const hashKeys = Array.from({ length: 101 }, (_, i) => i.toString(16).padStart(32, '0'));

function folder(): string {
  const made = mkdtempSync(join(tmpdir(), 'config-'));
  onTestFinished(() => rmSync(made, { recursive: true }));
  return made;
}

/** What is said below the first line. */
function problemsOf(reading: () => unknown): string[] {
  try {
    reading();
  } catch (error) {
    // readConfig joins its problems with a line break and two spaces; splitting at the same mark
    // and dropping the heading leaves one entry for each.
    return (error as Error).message.split('\n  ').slice(1);
  }
  return [];
}

/** The pattern as an operator fills it in, but for some changes. */
function read(change: Partial<ClientConfig>): GameConfig {
  const keys = { hashKeys, reviewKey: hashKeys[0], cacheKey: 'k'.repeat(16), cacheMarker: 'm'.repeat(14) };
  // The change comes last so that it wins over the values filled in. A member changed to undefined
  // is left out by JSON.stringify, which is how a case makes pages go missing.
  const client = { ...pattern.client, ...keys, updatePublicKey: '', billingKeys: {}, ...change };
  const file = join(folder(), 'release.json');
  writeFileSync(file, JSON.stringify({ ...pattern, client }).replace(/example\.com/g, 'pasarmalam.id'));
  return readConfig(file);
}

test('the pattern serves once everything in it is the operator’s own, all of which is named at once', () => {
  expect(read({}).client.pages.vindle.fanPage).toBe('https://pasarmalam.id/vindle');
  const problems = problemsOf(() => readConfig('config/release.example.json'));
  const all = ['client.reviewKey', 'client.environments.release.baseUrl', 'client.pages.orvel.iosStore'];
  for (const place of all) expect(problems).toContainEqual(expect.stringMatching(`^${place} still says "`));
});

test.each([
  ['cacheKey still says "<16 characters>"; put your own in its place.', { cacheKey: pattern.client.cacheKey }],
  ['hashKeys has the same key twice.', { hashKeys: hashKeys.map(() => 'x'.repeat(32)) }],
  ['hashKeys must be keys of 32 hexadecimal digits.', { hashKeys: hashKeys.map((key) => `${key}0`) }],
  ['hashKeys has 100 entries, not 101.', { hashKeys: hashKeys.slice(1) }],
  ['packageName "com.kasturi.domino" has no edition in src/shared/packages.ts.', { packageName: 'com.kasturi.domino' }],
  ['baseUrlTest must end with "/".', { isReviewEnv: true, baseUrlTest: 'https://review.pasarmalam.id' }],
  ['environments.pub is missing.', { environment: 'pub' as const }],
  ['environments.inner is missing.', { environmentCommands: { inner: 'to the inner one' } }],
  ['pages is missing.', { pages: undefined }],
  ['versionCode must be a number.', { versionCode: '99' as never }],
  ['updatePublicKey must have 64 hexadecimal digits.', { updatePublicKey: 'MCowBQYDK2Vw' }],
])('%s', (problem, change) => {
  // Other problems may stand beside the expected one: 32 times x is a repeated key and not a
  // hexadecimal one either.
  expect(problemsOf(() => read(change))).toContain(`client.${problem}`);
});

test('a slip in the file is told with the file’s name', () => {
  const file = join(folder(), 'release.json');
  writeFileSync(file, '{ "client": { }');
  expect(() => readConfig(file)).toThrow(`${file} isn't JSON`);
});
