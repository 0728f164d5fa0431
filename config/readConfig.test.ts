import { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, onTestFinished, test } from 'vitest';
import type { ClientConfig, GameConfig } from '../src/shared/config';
import { readConfig } from './readConfig';

const pattern: GameConfig = JSON.parse(readFileSync('config/release.example.json', 'utf8'));
const hashKeys = Array.from({ length: 101 }, (_, i) => i.toString(16).padStart(32, '0'));

/** The pattern as an operator fills it in, but for some changes. */
function read(change: Partial<ClientConfig>): GameConfig {
  const folder = mkdtempSync(join(tmpdir(), 'config-'));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  const keys = { hashKeys, reviewKey: hashKeys[0], cacheKey: 'k'.repeat(16), cacheMarker: 'm'.repeat(14) };
  const client = { ...pattern.client, ...keys, updatePublicKey: '', billingKeys: {}, ...change };
  const file = join(folder, 'release.json');
  writeFileSync(file, JSON.stringify({ ...pattern, client }).replace(/example\.com/g, 'pasarmalam.id'));
  return readConfig(file);
}

test('the pattern serves once everything in it is the operator’s own', () => {
  expect(read({}).client.pages.vindle.fanPage).toBe('https://pasarmalam.id/vindle');
  expect(() => readConfig('config/release.example.json')).toThrow(
    /^config\/release.example.json: client\..* still says/,
  );
});

test.each([
  [{ cacheKey: pattern.client.cacheKey }, 'client.cacheKey still says "<16 characters>"; put your own in its place.'],
  [{ hashKeys: hashKeys.map(() => 'x'.repeat(32)) }, 'client.hashKeys has the same key twice.'],
  [{ hashKeys: hashKeys.map((key) => `${key}0`) }, '32 hexadecimal digits'],
  [{ hashKeys: hashKeys.slice(1) }, 'client.hashKeys has 100 entries, not 101.'],
])('%o is refused', (change, problem) => {
  expect(() => read(change)).toThrow(problem);
});
