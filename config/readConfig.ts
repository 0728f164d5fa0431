import { existsSync, readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import type { ClientConfig, GameConfig } from '../src/shared/config';
import { editionOf } from '../src/shared/packages.ts';

/** How the pattern marks what an operator has to put in place of it. */
const PLACEHOLDER = /^<.*>$|\bexample\.com\b/;
const KEYS = 101;
const CACHE_KEY = 16;

/** Reads the configuration file: the one that GAME_CONFIG names, else the development set. */
export function readConfig(file = process.env['GAME_CONFIG'] || developmentFile()): GameConfig {
  const config = parse(file);
  const problems = findProblems(config);
  if (problems.length > 0) throw new Error([`${file} can't be used:`, ...problems].join('\n  '));
  return config;
}

/** For commands that take a while: a file that nobody can build with is told of at once, without a trace. */
export function checkConfig(): void {
  try {
    readConfig();
  } catch (error) {
    console.error((error as Error).message);
    process.exit(1);
  }
}

function developmentFile(): string {
  return fileURLToPath(new URL('./development.json', import.meta.url));
}

function patternFile(): string {
  return fileURLToPath(new URL('./release.example.json', import.meta.url));
}

function parse(file: string): GameConfig {
  if (!existsSync(file)) throw new Error(`There is no configuration file "${file}"`);
  const text = readFileSync(file, 'utf8');
  try {
    return JSON.parse(text);
  } catch (error) {
    throw new Error(`${file} isn't JSON: ${(error as Error).message}`);
  }
}

/**
 * Everything that would otherwise show up as a sign-in that fails for no visible reason, as an update that never comes,
 * or as a stranger's page.
 */
function findProblems({ client, server }: GameConfig): string[] {
  if (!client || !server) return ['It needs a "client" and a "server" half.'];
  const open = texts(client, 'client').filter(([, text]) => PLACEHOLDER.test(text));
  const problems = open.map(([place, text]) => `${place} still says "${text}"; put your own in its place.`);
  const pattern = patternFor(client);
  const gaps = [...findGaps(pattern.client, client, 'client'), ...findGaps(pattern.server, server, 'server')];
  if (gaps.length > 0) return [...gaps, ...problems];
  const demand = (member: string, isMet: unknown, words: string) => {
    const place = `client.${member}`;
    if (!isMet && !open.some(([at]) => `${at}.`.startsWith(`${place}.`))) problems.push(`${place} ${words}.`);
  };
  const isHex = (text: string, digits: number) => new RegExp(`^[0-9a-f]{${digits}}$`, 'i').test(text);
  const { hashKeys, packageName, updatePublicKey, cacheKey, environments } = client;
  demand('packageName', editionOf(packageName), `"${packageName}" has no edition in src/shared/packages.ts`);
  demand('hashKeys', hashKeys.length === KEYS, `has ${hashKeys.length} entries, not ${KEYS}`);
  demand('hashKeys', new Set(hashKeys).size === hashKeys.length, 'has the same key twice');
  const areKeys = hashKeys.every((key) => isHex(key, 32));
  demand('hashKeys', areKeys, 'must be keys of 32 hexadecimal digits');
  demand('reviewKey', isHex(client.reviewKey, 32), 'must have 32 hexadecimal digits');
  demand('cacheKey', !cacheKey || cacheKey.length === CACHE_KEY, `must have ${CACHE_KEY} characters`);
  demand('updatePublicKey', !updatePublicKey || isHex(updatePublicKey, 64), 'must have 64 hexadecimal digits');
  const addresses = Object.entries(environments).flatMap(([name, { baseUrl, updateBaseDomain }]) => [
    [`environments.${name}.baseUrl`, baseUrl],
    [`environments.${name}.updateBaseDomain`, updateBaseDomain],
  ]);
  if (client.isReviewEnv) addresses.push(['baseUrlTest', client.baseUrlTest]);
  for (const [place, address] of addresses) demand(place!, address?.endsWith('/'), 'must end with "/"');
  return problems;
}

/** Only the environment that the build begins in has to be described, and those that a command leads to. */
function patternFor({ environment, environmentCommands = {} }: ClientConfig): GameConfig {
  const pattern = parse(patternFile());
  const commanded = Object.entries(environmentCommands).flatMap(([name, command]) => (command ? [name] : []));
  const described = Object.values(pattern.client.environments)[0];
  pattern.client.environments = Object.fromEntries([environment, ...commanded].map((name) => [name, described]));
  return pattern;
}

/** What the pattern has and this value lacks, or has in another form. */
function findGaps(pattern: unknown, value: unknown, place: string): string[] {
  const form = formOf(pattern);
  if (value === undefined) return [`${place} is missing.`];
  if (formOf(value) !== form) return [`${place} must be ${form}.`];
  if (form !== 'an object' || place === 'client.billingKeys') return [];
  const members = value as Record<string, unknown>;
  return Object.entries(pattern as object).flatMap(([name, part]) => findGaps(part, members[name], `${place}.${name}`));
}

function formOf(value: unknown): string {
  if (Array.isArray(value)) return 'a list';
  if (typeof value === 'object') return value ? 'an object' : 'null';
  return typeof value === 'boolean' ? 'true or false' : `a ${typeof value}`;
}

/** Every text below a value, with the way to it. */
function texts(value: unknown, path: string): [path: string, text: string][] {
  if (typeof value === 'string') return [[path, value]];
  if (typeof value !== 'object' || value === null) return [];
  return Object.entries(value).flatMap(([name, member]) => texts(member, `${path}.${name}`));
}
