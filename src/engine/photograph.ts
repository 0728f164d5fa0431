import { Rectangle, type Renderer } from 'pixi.js';
import type { Node } from './Node';
import { picturesBelow } from './resources/Loader';
import { pictures } from './resources/pictures';

const QUALITY = 0.9;

let camera: Renderer | undefined;

/** The stage lends what it draws with. */
export function useCamera(renderer: Renderer): void {
  camera = renderer;
}

/**
 * A node and what hangs on it as a JPEG file, the node in its middle, once its pictures are there; nothing without them or
 * without a stage.
 */
export async function photograph(node: Node, width: number, height: number): Promise<Uint8Array | undefined> {
  const coming = picturesBelow(node).map((path) => new Promise((came) => pictures.load(path, came)));
  if (!(await Promise.all(coming)).every(Boolean)) return undefined;
  const frame = new Rectangle(-width / 2, -height / 2, width, height);
  const picture = camera?.extract.canvas({ target: node.view, frame, resolution: 1 }) as HTMLCanvasElement | undefined;
  const file = await new Promise<Blob | null>((made) => {
    if (picture) picture.toBlob(made, 'image/jpeg', QUALITY);
    else made(null);
  });
  return file ? new Uint8Array(await file.arrayBuffer()) : undefined;
}
