import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Plugin } from 'vite';

/** The innermost package that a module belongs to, with its folder. */
const PACKAGE = /^.*\/node_modules\/((?:@[^/]+\/)?[^/]+)(?=\/)/;
const LICENCE = /(^|-)(licen[cs]e|OFL)\b/i;
const ART = ['src/resources/art/fonts', 'src/resources/art/lib'];

/** Writes the licences of what others made into the build, since they ask for it in every copy. */
export const licences: Plugin = {
  name: 'licences',
  apply: 'build',
  generateBundle(_, bundle) {
    const modules = Object.values(bundle).flatMap((file) => (file.type === 'chunk' ? file.moduleIds : []));
    const packages = new Map(modules.flatMap((id) => readPackage(id.replaceAll('\\', '/'))));
    const texts = [...packages].sort().flatMap(([name, folder]) => {
      const found = licencesIn(folder);
      if (found.length === 0) this.error(`The package ${name} has no licence text`);
      return found.map((text) => `${name}\n\n${text}`);
    });
    const source = [...ART.flatMap(licencesIn), ...texts].join(`\n\n${'-'.repeat(80)}\n\n`);
    this.emitFile({ type: 'asset', fileName: 'licences.txt', source });
  },
};

function readPackage(module: string): [name: string, folder: string][] {
  const [folder, name] = PACKAGE.exec(module) ?? [];
  return folder && name ? [[name, folder]] : [];
}

function licencesIn(folder: string): string[] {
  const files = readdirSync(folder).filter((file) => LICENCE.test(file));
  return files.map((file) => readFileSync(join(folder, file), 'utf8').trim());
}
