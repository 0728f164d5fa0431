export interface IconPlace {
  x: number;
  y: number;
  /** Below 1 where many icons share the room. */
  scale: number;
  hasLabel: boolean;
}

export interface IconRoom {
  /** A row from one edge of the display, or columns at the left. */
  pattern: 'fromLeft' | 'fromRight' | 'columns';
  displayWidth: number;
  /** What the far end of a row keeps free. */
  keepFree?: number;
}

const GAP = 20;
const ROW_Y = 6;
/** Narrower than this the names under the icons would run into each other. */
const LABEL_NEEDS = 0.68;

const COLUMN_X = [60, 150];
const COLUMN_TOP = 162;
const COLUMN_ROWS = 4;

/** Where the shown icons stand, given the room each one takes. Too many for the room move closer and get smaller. */
export function placeIcons(widths: readonly number[], room: IconRoom): IconPlace[] {
  return room.pattern === 'columns' ? inColumns(widths.length, room) : inRow(widths, room);
}

function inRow(widths: readonly number[], { pattern, displayWidth, keepFree = GAP }: IconRoom): IconPlace[] {
  const needed = widths.reduce((sum, width) => sum + width + GAP, 0);
  const squeeze = Math.min(1, (displayWidth - keepFree) / needed);
  const edge = pattern === 'fromRight' ? displayWidth / 2 : -displayWidth / 2;
  const inwards = pattern === 'fromRight' ? -1 : 1;
  let used = 0;
  return widths.map((width) => {
    const middle = used + GAP + width / 2;
    used += GAP + width;
    return { x: edge + inwards * middle * squeeze, y: ROW_Y, ...sizeFor(squeeze) };
  });
}

function inColumns(count: number, { displayWidth }: IconRoom): IconPlace[] {
  const rows = Math.max(COLUMN_ROWS, Math.ceil(count / COLUMN_X.length));
  const pitch = (2 * COLUMN_TOP) / (rows - 1);
  return Array.from({ length: count }, (_, i) => ({
    x: COLUMN_X[Math.floor(i / rows)]! - displayWidth / 2,
    y: COLUMN_TOP - (i % rows) * pitch,
    ...sizeFor((COLUMN_ROWS - 1) / (rows - 1)),
  }));
}

function sizeFor(squeeze: number): Pick<IconPlace, 'scale' | 'hasLabel'> {
  return { scale: Math.min(1, Math.max(0.7, squeeze * 1.2)), hasLabel: squeeze >= LABEL_NEEDS };
}
