export interface IconPlace {
  x: number;
  y: number;
  /** Below 1 where many icons share the room. */
  scale: number;
  /** Room for the name under it. */
  nameWidth: number;
}

export interface IconRoom {
  /** A row from one edge of the display, or columns at the left. */
  pattern: 'fromLeft' | 'fromRight' | 'columns';
  displayWidth: number;
  /** What the far end of a row keeps free. */
  keepFree?: number;
}

const GAP = 20;
const BETWEEN_NAMES = 4;
const ROW_Y = 6;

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
    const nameWidth = (width + GAP) * squeeze - BETWEEN_NAMES;
    return { x: edge + inwards * middle * squeeze, y: ROW_Y, scale: scaleFor(squeeze), nameWidth };
  });
}

function inColumns(count: number, { displayWidth }: IconRoom): IconPlace[] {
  const rows = Math.max(COLUMN_ROWS, Math.ceil(count / COLUMN_X.length));
  const pitch = (2 * COLUMN_TOP) / (rows - 1);
  return Array.from({ length: count }, (_, i) => ({
    x: COLUMN_X[Math.floor(i / rows)]! - displayWidth / 2,
    y: COLUMN_TOP - (i % rows) * pitch,
    scale: scaleFor((COLUMN_ROWS - 1) / (rows - 1)),
    nameWidth: COLUMN_X[1]! - COLUMN_X[0]! - BETWEEN_NAMES,
  }));
}

function scaleFor(squeeze: number): number {
  return Math.min(1, Math.max(0.7, squeeze * 1.2));
}
