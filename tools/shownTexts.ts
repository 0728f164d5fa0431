import type { Plugin } from 'vite';

const CHINESE = /^\s*\w+_chs:\s*(['"`])(?:\\.|(?!\1)[^\\])*\1,\n/gm;

/** Leaves the texts' Chinese twins out of the build: they are for us, and players are never shown one. */
export const shownTexts: Plugin = {
  name: 'shown-texts',
  apply: 'build',
  enforce: 'pre',
  transform: {
    filter: { id: /src.resources.texts/ },
    handler: (code) => ({ code: code.replace(CHINESE, ''), map: null }),
  },
};
