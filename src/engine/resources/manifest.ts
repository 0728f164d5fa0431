import type { PictureFrame, PictureIndex } from './pictures';

/**
 * What the asset build made: generated/assets/manifest.json. The files it names lie in generated/public/assets/.
 *
 * A picture is found by the path the code asks for: `pictureIndex(manifest, 'assets/')('kit/button-green')` gives its
 * file, its pixels in it, its size in design units and its nine-slice insets. Scenes drawn for several display widths
 * are asked for by `nearestWidth`. A sound is found by its key.
 */
export interface Manifest {
  pictures: PictureFile[];
  sounds: Record<string, SoundEntry>;
  fonts: FontEntry[];
}

/** One atlas or single picture. It is part of the first download, so frames are bare numbers. */
export interface PictureFile {
  file: string;
  /** Pixels per design unit. */
  scale: number;
  frames: Record<string, FrameEntry>;
}

/** Place in pixels, size in design units; then the insets, if it is a nine-slice: left, right, top, bottom. */
export type FrameEntry =
  | [x: number, y: number, width: number, height: number]
  | [x: number, y: number, width: number, height: number, left: number, right: number, top: number, bottom: number];

/** The third value marks a sound that goes round. Loops are seamless from 0.0512 s on for `seconds`. */
export type SoundEntry = [file: string, seconds: number, loop?: 1];

export type FontEntry = [family: string, weight: number, file: string];

/** Finds the place of any packaged picture; `base` is the address of the folder that holds the files. */
export function pictureIndex({ pictures }: Manifest, base: string): PictureIndex {
  const frames = new Map<string, PictureFrame>();
  for (const { file, scale, frames: entries } of pictures) {
    for (const [path, [x, y, width, height, ...insets]] of Object.entries(entries)) {
      frames.set(path, {
        file: base + file,
        x,
        y,
        w: Math.ceil(width * scale),
        h: Math.ceil(height * scale),
        width,
        height,
        ...(insets.length === 4 && { insets }),
      });
    }
  }
  return Object.assign((path: string) => frames.get(path), { paths: [...frames.keys()] });
}

/** All that the app may ask for. */
export const filesOf = ({ pictures, sounds, fonts }: Manifest): string[] => [
  ...pictures.map(({ file }) => file),
  ...Object.values(sounds).map(([file]) => file),
  ...fonts.map(([, , file]) => file),
];

/** The widest usual display: a phone's browser with its address bar. */
export const WIDEST = 1684;
/** Widths of display for which scenes that reach from edge to edge are drawn. */
export const SCENE_WIDTHS = [960, 1050, 1138, 1260, 1386, WIDEST] as const;

/** The path of a scene's picture for this display: `nearestWidth('scene/market', 1136)` is "scene/market-1138". */
export function nearestWidth(path: string, displayWidth: number): string {
  const distance = (width: number) => Math.abs(width - displayWidth);
  return `${path}-${SCENE_WIDTHS.reduce((best, width) => (distance(width) < distance(best) ? width : best))}`;
}
