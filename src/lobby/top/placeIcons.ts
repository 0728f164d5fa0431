export interface IconPlace {
  x: number;
  y: number;
  /** Below 1 where many icons share the room. */
  scale: number;
  /** Room for the name under it. */
  nameWidth: number;
}

interface Icon {
  /** Room it takes in a row. */
  width: number;
  /** Of its name. */
  nameWidth: number;
}

export interface IconRoom {
  /** A row from an edge of the display, or columns at the left. */
  pattern: 'fromLeft' | 'fromRight' | 'columns';
  displayWidth: number;
  /** What the far end of a row keeps free. */
  keepFree?: number;
}

const GAP = 20;
const BETWEEN_NAMES = 4;
const ROW_Y = 6;
/** How wide an icon's picture is. */
const FIGURE = 70;

const COLUMN_X = [54, 140, 226];
/** Before the dealer's hand there is room for a third column. */
const WIDE = 1300;
const FOUR_ROWS = [170, -154] as const;
/** From the player's plate down to the shop. */
const MORE_ROWS = [197, -172] as const;

/** Where the shown icons stand. Too many for the room move closer, until their names are equally far apart, and get smaller. */
export function placeIcons(icons: readonly Icon[], room: IconRoom): IconPlace[] {
  return room.pattern === 'columns' ? inColumns(icons.length, room) : inRow(icons, room);
}

function inRow(icons: readonly Icon[], { pattern, displayWidth, keepFree = GAP }: IconRoom): IconPlace[] {
  const room = displayWidth - keepFree;
  const squeeze = Math.min(1, room / sumOf(icons.map(({ width }) => width + GAP)));
  const scale = scaleFor(squeeze);
  const widths = icons.map(({ width, nameWidth }) => (squeeze < 1 ? Math.max(nameWidth, FIGURE * scale) : width));
  const gap = squeeze < 1 ? (room - sumOf(widths)) / icons.length : GAP;
  let used = 0;
  return widths.map((width) => {
    const place = used + gap + width / 2;
    used += gap + width;
    const x = pattern === 'fromLeft' ? place - displayWidth / 2 : displayWidth / 2 - place;
    return { x, y: ROW_Y, scale, nameWidth: width + gap - BETWEEN_NAMES };
  });
}

const sumOf = (widths: readonly number[]): number => widths.reduce((sum, width) => sum + width, 0);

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
