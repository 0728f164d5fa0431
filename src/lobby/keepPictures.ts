import { type Node, type Picture, Sprite } from '../engine';

let kept = new Set<Picture['file']>();

/** He comes back to the lobby after every table, and it has to stand at once: what it has shown stays until then. */
export function keepPictures(lobby: Node): void {
  const before = kept;
  kept = new Set(filesBelow(lobby));
  for (const file of kept) file.use();
  for (const file of before) file.leave();
}

function filesBelow(node: Node): Picture['file'][] {
  const shown = node.getComponent(Sprite)?.shown;
  return [...(shown ? [shown.file] : []), ...node.children.flatMap(filesBelow)];
}
