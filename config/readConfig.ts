import { readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import type { GameConfig } from '../src/shared/config';

/** How the pattern marks what an operator has to put in place of it. */
const PLACEHOLDER = /^<.*>$|\bexample\.com\b/;
const KEY = /^[0-9a-f]{32}$/i;
const KEYS = 101;

/** Reads the configuration file: the one that GAME_CONFIG names, else the development set. */
export function readConfig(file = process.env['GAME_CONFIG'] || developmentFile()): GameConfig {
  const config = JSON.parse(readFileSync(file, 'utf8')) as GameConfig;
  const problem = findProblem(config);
  if (problem) throw new Error(`${file}: ${problem}.`);
  return config;
}

/** For commands that take a while: a file that nobody can build with is told of at once, in one sentence. */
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

/** Mistakes that would otherwise show up as a sign-in that fails for no visible reason, or as a stranger's page. */
function findProblem({ client, server }: GameConfig): string | undefined {
  if (!client || !server) return 'needs a "client" and a "server" half';
  const [place, left] = texts(client, 'client').find(([, text]) => PLACEHOLDER.test(text)) ?? [];
  if (place) return `${place} still says "${left}"; put your own in its place`;
  if (client.hashKeys?.length !== KEYS) return `client.hashKeys has ${client.hashKeys?.length} entries, not ${KEYS}`;
  if (new Set(client.hashKeys).size !== KEYS) return 'client.hashKeys has the same key twice';
  if (![...client.hashKeys, client.reviewKey].every((key) => KEY.test(key)))
    return 'client.hashKeys and client.reviewKey must be keys of 32 hexadecimal digits';
  if (!client.environments[client.environment]) return `client.environment "${client.environment}" is not described`;
  for (const [name, { baseUrl, updateBaseDomain }] of Object.entries(client.environments)) {
    if (!baseUrl.endsWith('/') || !updateBaseDomain.endsWith('/'))
      return `the addresses of "${name}" must end with "/"`;
  }
  return undefined;
}

/** Every text below a value, with the way to it. */
function texts(value: unknown, path: string): [path: string, text: string][] {
  if (typeof value === 'string') return [[path, value]];
  if (typeof value !== 'object' || value === null) return [];
  return Object.entries(value).flatMap(([name, member]) => texts(member, `${path}.${name}`));
}
