import {
  loader,
  type Manifest,
  type PictureFileLoader,
  pictureIndex,
  pictures,
  type SoundOutput,
  sounds,
} from '../engine';

type Modules = Record<string, () => Promise<unknown>>;

/** For runs without a screen or a loudspeaker. */
export interface Outputs {
  pictures?: PictureFileLoader;
  sounds?: SoundOutput;
}

/** Makes everything in this folder known under the path the code asks for. Nothing is loaded yet. */
export function provideResources(manifest: Manifest, assetFolder: string, outputs: Outputs = {}): void {
  loader.provide('scene', withoutFolder('./scenes/', import.meta.glob(['./scenes/**/*.ts', '!**/*.test.ts'])));
  loader.provide('prefab', withoutFolder('./', import.meta.glob(['./prefabs/**/*.ts', '!**/*.test.ts'])));
  loader.provide('skeleton', withoutFolder('./', import.meta.glob(['./spine/**/*.ts', '!**/*.test.ts'])));
  pictures.use(pictureIndex(manifest, assetFolder), outputs.pictures);
  sounds.use(manifest.sounds, assetFolder, outputs.sounds);
}

function withoutFolder(folder: string, modules: Modules): Modules {
  const entries = Object.entries(modules);
  return Object.fromEntries(entries.map(([file, open]) => [file.slice(folder.length, -'.ts'.length), open]));
}
