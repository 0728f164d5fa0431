import type { HtmlTagDescriptor, Plugin, Rollup } from 'vite';
import { pictureIndex, SCENE_WIDTHS } from '../src/engine/resources/manifest.ts';
import { MOMENTS } from '../src/resources/art/moments.ts';
import { editionOf } from '../src/shared/packages.ts';
import { readList } from './assets/files.ts';

const HEIGHT = 640;

/** What opens with the first screen, and what tells that something else could not be fetched. */
export const FIRST_CODE = /scenes.Login|prefabs.(WindowCover|TopTip)|spine.(Dealer|SceneLoadingAnim|LobbyBgAnim)/;

/**
 * Writes into the page what its first screen shows, so that a browser fetches it before the code can ask for it: letters
 * beside the code, and pictures, which weigh more, once the code is there (the page's own script sees to that).
 */
export function firstScreen(packageName: string): Plugin {
  return {
    name: 'first-screen',
    apply: 'build',
    transformIndexHtml: {
      order: 'post',
      handler: (_, { path, bundle }) =>
        path === '/index.html' ? [...findCode(Object.values(bundle!)), ...findPictures(packageName)] : undefined,
    },
  };
}

function findPictures(packageName: string): HtmlTagDescriptor[] {
  const manifest = readList();
  const frame = pictureIndex(manifest, './assets/');
  const edition = editionOf(packageName) ?? 'ludra';
  const logo = edition === 'ludra' ? 'login/logo' : `login/logo-${edition}`;
  const pictures = new Set(
    [...MOMENTS['sign-in']!, ...MOMENTS['first-controls']!, 'light/rays', logo].map((path) => frame(path)!.file),
  );
  return [
    ...manifest.fonts.map(([, , file]) => link({ rel: 'preload', href: `./assets/${file}`, as: 'font' })),
    ...[...pictures].map((file) => later(file)),
    ...SCENE_WIDTHS.map((width, i) => later(frame(`scene/market-${width}`)!.file, shapes(i))),
  ];
}

/** The scene's own modules are asked for one after another, though their code is in the first file. */
function findCode(files: Rollup.OutputBundle[string][]): HtmlTagDescriptor[] {
  const chunks = files.filter((file) => file.type === 'chunk' && FIRST_CODE.test(file.facadeModuleId ?? ''));
  return chunks.map(({ fileName }) => link({ rel: 'modulepreload', href: `./${fileName}` }));
}

/** The windows in which a scene's picture of this width is the nearest. */
function shapes(i: number): string {
  const border = (a: number, b: number) => `${(SCENE_WIDTHS[a]! + SCENE_WIDTHS[b]!) / 2}/${HEIGHT}`;
  return [
    '(orientation: landscape)',
    ...(i > 0 ? [`(min-aspect-ratio: ${border(i - 1, i)})`] : []),
    ...(i < SCENE_WIDTHS.length - 1 ? [`(max-aspect-ratio: ${border(i, i + 1)})`] : []),
  ].join(' and ');
}

/** Browsers pass over what they don't know. */
function later(href: string, media?: string): HtmlTagDescriptor {
  return link({ rel: 'later', href, as: 'fetch', ...(media && { media }) });
}

function link(attrs: Record<string, string>): HtmlTagDescriptor {
  return { tag: 'link', attrs: { ...attrs, crossorigin: true }, injectTo: 'head' };
}
