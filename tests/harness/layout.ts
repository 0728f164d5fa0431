import { type Component, type ComponentClass, display, Label, Mask, type Node } from '../../src/engine';
import { allOf, isShown } from './nodes';

/** Edges, counted from the display's lower left corner. */
interface Area {
  left: number;
  right: number;
  bottom: number;
  top: number;
}

/** How much of a line's height letters fill. */
const INK = 0.6;

/** On which sides a node leaves a part of the page empty. */
export const emptySides = (node: Node): string[] => missing(areaOf(node), page(), 1);

/** What of a kind sticks out of the page, shadows apart. */
export function cutOff<C extends Component>(root: Node, kind: ComponentClass<C>): string[] {
  return standing(root, kind)
    .filter((node) => missing(page(), areaOf(node), 8).length > 0)
    .map(({ name }) => name);
}

/** Words that lie on each other. */
export function clashes(root: Node): string[] {
  const words = standing(root, Label).filter((node) => node.component(Label).text);
  const areas = words.map((node) => areaOf(node, INK));
  const lies = (a: Area, b: Area) =>
    overlap(a.left, a.right, b.left, b.right) && overlap(a.bottom, a.top, b.bottom, b.top);
  return areas.flatMap((area, i) =>
    words.filter((_, j) => j > i && lies(area, areas[j]!)).map((other) => `${wordsOf(words[i]!)} | ${wordsOf(other)}`),
  );
}

const wordsOf = (node: Node): string => node.component(Label).text;
const overlap = (from: number, to: number, otherFrom: number, otherTo: number): boolean =>
  Math.min(to, otherTo) - Math.max(from, otherFrom) > 1;

function areaOf(node: Node, ofHeight = 1): Area {
  const { width, height, anchorX, anchorY } = node;
  const margin = ((1 - ofHeight) / 2) * height;
  const from = node.toWorld({ x: -anchorX * width, y: margin - anchorY * height });
  const to = node.toWorld({ x: (1 - anchorX) * width, y: (1 - anchorY) * height - margin });
  return { left: from.x, right: to.x, bottom: from.y, top: to.y };
}

/** What may be seen. */
function page(): Area {
  const [beside, below] = [(display.page.width - display.width) / 2, (display.page.height - display.height) / 2];
  return { left: -beside, right: display.width + beside, bottom: -below, top: display.height + below };
}

/** Where the first area ends before the second one. */
function missing(one: Area, other: Area, tolerance: number): string[] {
  const gaps = {
    left: one.left - other.left,
    right: other.right - one.right,
    bottom: one.bottom - other.bottom,
    top: other.top - one.top,
  };
  return Object.entries(gaps).flatMap(([side, gap]) => (gap > tolerance ? [`${side} ${Math.round(gap)}`] : []));
}

/** All that is shown, but for lists: they are leafed through. */
function standing<C extends Component>(root: Node, kind: ComponentClass<C>): Node[] {
  const nodes = allOf(root, kind).map(({ node }) => node);
  return nodes.filter((node) => isShown(node) && !isLeafed(node));
}

const isLeafed = (node: Node): boolean =>
  node.getComponent(Mask) !== undefined || (node.parent !== null && isLeafed(node.parent));
