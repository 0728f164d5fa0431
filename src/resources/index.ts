import { loader, pictures } from '../engine';
import { type Manifest, pictureIndex } from '../engine/resources/manifest';
import type { PictureFileLoader } from '../engine/resources/pictures';

type Modules = Record<string, () => Promise<unknown>>;

/** Makes everything in this folder known to the loader under the path the code asks for. Nothing is loaded yet. */
export function provideResources(manifest: Manifest, assetFolder: string, loadFile?: PictureFileLoader): void {
  loader.provide('scene', withoutFolder('./scenes/', import.meta.glob(['./scenes/**/*.ts', '!**/*.test.ts'])));
  loader.provide('prefab', withoutFolder('./', import.meta.glob(['./prefabs/**/*.ts', '!**/*.test.ts'])));
  loader.provide('skeleton', withoutFolder('./', import.meta.glob(['./spine/**/*.ts', '!**/*.test.ts'])));
  pictures.use(pictureIndex(manifest, assetFolder), loadFile);
}

function withoutFolder(folder: string, modules: Modules): Modules {
  const entries = Object.entries(modules);
  return Object.fromEntries(entries.map(([file, open]) => [file.slice(folder.length, -'.ts'.length), open]));
}
