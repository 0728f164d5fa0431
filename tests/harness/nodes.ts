import {
  type Component,
  type ComponentClass,
  director,
  EditBox,
  Label,
  type Node,
  type Point,
  RichText,
} from '../../src/engine';

/** Where it lies on the display. */
export const middleOf = (node: Node): Point =>
  node.toWorld({ x: (0.5 - node.anchorX) * node.width, y: (0.5 - node.anchorY) * node.height });

/** Whether the node is switched on, with all it lies in; something may lie over it (see `isSeen`). */
export const isShown = (node: Node): boolean =>
  node.active && node.opacity > 0 && (!node.parent || node.parent === director.root || isShown(node.parent));

/** The first of the node and all below it that fits. Called every frame of a test, so it collects nothing. */
export function findNode(node: Node, fits: (node: Node) => boolean): Node | undefined {
  if (fits(node)) return node;
  for (const child of node.children) {
    const found = findNode(child, fits);
    if (found) return found;
  }
  return undefined;
}

/** The same among what is switched on. */
export function findShown(node: Node, fits: (node: Node) => boolean): Node | undefined {
  if (!node.active || node.opacity === 0) return undefined;
  if (fits(node)) return node;
  for (const child of node.children) {
    const found = findShown(child, fits);
    if (found) return found;
  }
  return undefined;
}

/** Every component of a class on the node and below it. */
export function allOf<C extends Component>(node: Node, kind: ComponentClass<C>): C[] {
  const own = node.getComponent(kind);
  const below = node.children.flatMap((child) => allOf(child, kind));
  return own ? [own, ...below] : below;
}

/** What the node itself says: a label, rich text or a field to type in. */
export const textOf = (node: Node): string | undefined =>
  (node.getComponent(Label) ?? node.getComponent(RichText) ?? node.getComponent(EditBox))?.text;

/** Everything that can be read on the node and below it. */
export const shownTexts = (node: Node): string[] => (isShown(node) ? textsIn(node) : []);

function textsIn(node: Node): string[] {
  if (!node.active || node.opacity === 0) return [];
  const own = textOf(node);
  const below = node.children.flatMap(textsIn);
  return own ? [own, ...below] : below;
}

/** Whether the node's names from there upwards are those of a path like "BaseWindow/btn_close". */
export function hasPath(node: Node, names: readonly string[]): boolean {
  let step: Node | null = node;
  for (let i = names.length - 1; i >= 0; i--) {
    if (step?.name !== names[i]) return false;
    step = step!.parent;
  }
  return true;
}
