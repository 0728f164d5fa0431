import { createPrivateKey, createPublicKey, generateKeyPairSync, sign } from 'node:crypto';
import { readdirSync, readFileSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { md5 } from '../../src/shared/CrytoUtil';
import type { UpdateManifest } from '../../src/shell/update/manifest';

export type UpdateSettings = Omit<UpdateManifest, 'dirPaths' | 'fileInfoList'>;

/** The lists themselves, hidden files, and what only developers need. */
const NOT_LISTED = /^flist\.|(^|\/)\.|\.map$/;

/** Lists a folder as phones expect to find it on the update server. */
export function listFolder(folder: string, settings: UpdateSettings): UpdateManifest {
  const paths = readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .map((path) => path.replaceAll('\\', '/'))
    .filter((path) => !NOT_LISTED.test(path))
    .sort();
  const isFolder = (path: string) => statSync(join(folder, path)).isDirectory();
  return {
    ...settings,
    dirPaths: paths.filter(isFolder),
    fileInfoList: paths
      .filter((path) => !isFolder(path))
      .map((name) => ({ name, code: md5(readFileSync(join(folder, name))) })),
  };
}

/** The three files that say what an update consists of, by name. */
export function manifestFiles(manifest: UpdateManifest, privateKey: string): Record<string, string> {
  const text = JSON.stringify(manifest);
  return {
    'flist.json': text,
    'flist.md5': md5(text),
    'flist.sig': sign(null, Buffer.from(text), createPrivateKey(privateKey)).toString('hex'),
  };
}

export function newPrivateKey(): string {
  return generateKeyPairSync('ed25519').privateKey.export({ type: 'pkcs8', format: 'pem' }).toString();
}

/** The half that goes into the configuration file. */
export function publicHalf(privateKey: string): string {
  const { x } = createPublicKey(privateKey).export({ format: 'jwk' });
  return Buffer.from(x!, 'base64url').toString('hex');
}
