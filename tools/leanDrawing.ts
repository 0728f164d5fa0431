import type { Plugin } from 'vite';

/** Modules of the drawing library that cost every start something, by the end of their path, and what does instead. */
const INSTEAD: Record<string, string> = {
  // Brings touches, filters and a screen reader's tree, none of which the scene layer uses.
  'environment-browser/browserExt.mjs':
    "export const browserExt = { extension: { type: 'environment', name: 'browser' }, test: () => false };",
  // Opens a second canvas on the graphics card to learn what is true of every card since WebGL 2.
  'program/getMaxFragmentPrecision.mjs': "export const getMaxFragmentPrecision = () => 'highp';",
  // Filters, which texts and blend modes may need, too: without this line they work.
  'lib/filters/init.mjs': '',
  // Sheets of the library's own kind, drawings and films, none of which the game has.
  'lib/spritesheet/init.mjs': '',
  'svg/SVGParser.mjs': 'export const SVGParser = () => {};',
  'sources/VideoSource.mjs':
    "export const VideoSource = { extension: { type: 'texture-source', priority: 10 }, test: () => false };",
};

export const leanDrawing: Plugin = {
  name: 'lean-drawing',
  load(id) {
    const path = id.split('?')[0]!;
    const [, code] = path.includes('pixi.js')
      ? (Object.entries(INSTEAD).find(([end]) => path.endsWith(end)) ?? [])
      : [];
    return code;
  },
};
