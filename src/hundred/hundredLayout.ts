import { display, type Node, type Point } from '../engine';

/** So wide a display shows a table for a hundred as it was drawn. */
const TABLE_WIDTH = 1138;

/** Narrow displays show the table smaller. */
const tableScale = (): number => Math.min(1, display.width / TABLE_WIDTH);

export function fitToDisplay(layers: readonly Node[]): void {
  for (const layer of layers) layer.scale = tableScale();
}

/** So far from the display's upper edge, as the table's layers count. */
export const belowTop = (distance: number): number => (display.height / 2 - distance) / tableScale();
export const aboveBottom = (distance: number): number => -belowTop(distance);

/** Whoever is read beside the table is as large on every display, as the table's layers count. */
export const unscaled = (size: number): number => size / tableScale();

export const mirrored = (points: readonly Point[]): Point[] => points.map(({ x, y }) => ({ x: -x, y }));
