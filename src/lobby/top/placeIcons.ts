export interface IconPlace {
  x: number;
  y: number;
  /** Below 1 where many icons share the room. */
  scale: number;
  /** Room for the name under it. */
  nameWidth: number;
}

export interface IconRoom {
  /** A row in the middle or from the right edge of the display, or columns at the left. */
  pattern: 'middle' | 'fromRight' | 'columns';
  displayWidth: number;
  /** What the far end of a row keeps free. */
  keepFree?: number;
}

const GAP = 20;
const BETWEEN_NAMES = 4;
const ROW_Y = 6;

const COLUMN_X = [54, 140, 226];
/** Before the dealer's hand there is room for a third column. */
const WIDE = 1300;
const FOUR_ROWS = [170, -154] as const;
/** From the player's plate down to the shop. */
const MORE_ROWS = [204, -172] as const;

/** Where the shown icons stand, given the room each one takes. Too many for the room move closer and get smaller. */
export function placeIcons(widths: readonly number[], room: IconRoom): IconPlace[] {
  return room.pattern === 'columns' ? inColumns(widths.length, room) : inRow(widths, room);
}

function inRow(widths: readonly number[], { pattern, displayWidth, keepFree = GAP }: IconRoom): IconPlace[] {
  const needed = widths.reduce((sum, width) => sum + width + GAP, 0);
  const squeeze = Math.min(1, (displayWidth - keepFree) / needed);
  let used = 0;
  return widths.map((width) => {
    const place = (used + GAP + width / 2) * squeeze;
    used += GAP + width;
    const x = pattern === 'middle' ? place - ((needed + GAP) / 2) * squeeze : displayWidth / 2 - place;
    const nameWidth = (width + GAP) * squeeze - BETWEEN_NAMES;
    return { x, y: ROW_Y, scale: scaleFor(squeeze), nameWidth };
  });
}

function inColumns(count: number, { displayWidth }: IconRoom): IconPlace[] {
  const columns = displayWidth < WIDE ? COLUMN_X.length - 1 : COLUMN_X.length;
  const rows = Math.max(4, Math.ceil(count / columns));
  const [top, bottom] = rows > 4 ? MORE_ROWS : FOUR_ROWS;
  const pitch = (top - bottom) / (rows - 1);
  return Array.from({ length: count }, (_, i) => ({
    x: COLUMN_X[Math.floor(i / rows)]! - displayWidth / 2,
    y: top - (i % rows) * pitch,
    scale: scaleFor(3 / (rows - 1)),
    nameWidth: COLUMN_X[1]! - COLUMN_X[0]! - BETWEEN_NAMES,
  }));
}

function scaleFor(squeeze: number): number {
  return Math.min(1, Math.max(0.7, squeeze * 1.2));
}
