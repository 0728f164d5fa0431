import { readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import type { GameConfig } from '../src/shared/config';

/** Reads the configuration file: the one that GAME_CONFIG names, else the development set. */
export function readConfig(file = process.env['GAME_CONFIG'] || developmentFile()): GameConfig {
  const config = JSON.parse(readFileSync(file, 'utf8')) as GameConfig;
  const problem = findProblem(config);
  if (problem) throw new Error(`${file}: ${problem}`);
  return config;
}

function developmentFile(): string {
  return fileURLToPath(new URL('./development.json', import.meta.url));
}

/** Mistakes that would otherwise show up as a sign-in that fails for no visible reason. */
function findProblem({ client, server }: GameConfig): string | undefined {
  if (!client || !server) return 'needs a "client" and a "server" half';
  if (client.hashKeys?.length !== 101) return `client.hashKeys has ${client.hashKeys?.length} entries instead of 101`;
  if (!client.environments[client.environment]) return `client.environment "${client.environment}" is not described`;
  for (const [name, { baseUrl, updateBaseDomain }] of Object.entries(client.environments)) {
    if (!baseUrl.endsWith('/') || !updateBaseDomain.endsWith('/'))
      return `the addresses of "${name}" must end with "/"`;
  }
  return undefined;
}
