import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { parseArgs } from 'node:util';
import { listFolder, manifestFiles, newPrivateKey, publicHalf, type UpdateSettings } from './update/manifestFiles';

const HELP = `npm run update -- --new-key KEY.pem
    makes the key that signs your updates and prints its public half for the configuration file
npm run update -- FOLDER --key KEY.pem --version 1.0.1 --app 99 [--shown "1.0.1 Lebaran"] [--title T --content C]
    lists and signs the files of FOLDER, which then goes to the edition's folder on the update server;
    --app is the version code of the app that the files belong to; with a --title players of older ones are invited to
    the store`;

const OPTIONS = {
  'new-key': { type: 'string' },
  key: { type: 'string' },
  version: { type: 'string' },
  app: { type: 'string' },
  shown: { type: 'string' },
  title: { type: 'string' },
  content: { type: 'string', default: '' },
} as const;

try {
  run();
} catch (error) {
  console.error((error as Error).message);
  process.exitCode = 1;
}

function run(): void {
  const { values, positionals } = parseArgs({ allowPositionals: true, options: OPTIONS });
  const [folder] = positionals;
  const { key, version, app, shown, title, content } = values;
  if (values['new-key']) makeKey(values['new-key']);
  else if (folder && key && version && Number(app) > 0) {
    const updateTips = title ? { title, content } : undefined;
    writeLists(folder, key, { appVersion: Number(app), version, descVersion: shown ?? version, updateTips });
  } else console.log(HELP);
}

function makeKey(file: string): void {
  if (existsSync(file)) throw new Error(`${file} exists; a lost key can't update the apps that trust it`);
  const privateKey = newPrivateKey();
  writeFileSync(file, privateKey, { mode: 0o600 });
  console.log(`"updatePublicKey": "${publicHalf(privateKey)}"`);
}

function writeLists(folder: string, keyFile: string, settings: UpdateSettings): void {
  for (const named of [folder, keyFile]) if (!existsSync(named)) throw new Error(`There is no "${named}"`);
  const privateKey = readFileSync(keyFile, 'utf8');
  if (!privateKey.includes('PRIVATE KEY')) throw new Error(`${keyFile} holds no private key`);
  const manifest = listFolder(folder, settings);
  for (const [name, text] of Object.entries(manifestFiles(manifest, privateKey))) {
    writeFileSync(join(folder, name), text);
  }
  console.log(`Version ${settings.version}: ${manifest.fileInfoList.length} files in ${folder}`);
}
