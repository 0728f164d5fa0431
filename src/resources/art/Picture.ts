/**
 * One picture of the game: a row in one of the files of pictures/. A file is a group, whose pictures lie in one atlas.
 * Look at a group with `npx tsx tools/assets/sheet.ts GROUP`.
 */
export interface Picture {
  /** What the code asks for. */
  path: string;
  /** Design units. */
  w: number;
  h: number;
  /** SVG text drawn around (0, 0) with the functions of lib/. */
  draw: () => string;
  /** Nine-slice insets in design units: left, right, top, bottom. */
  insets?: Insets;
  /** Pixels per design unit; 2 unless the picture is large and soft. */
  density?: number;
  /** Its own file, loaded when it is shown: for backgrounds and other large pictures. */
  alone?: boolean;
}

export type Insets = readonly [left: number, right: number, top: number, bottom: number];
