/*
 * Draws a labelled grid of spine animations on a plain background. Each entry of the table becomes
 * one cell with its figure and name, filled row by row from the top left, and the clips all start
 * together.
 */
import { director, display, Node, Shape, Skeleton } from '../../src/engine';
import { text } from '../../src/kit';

export const at = 0.8;

const COLUMNS = 6;
/**
 * Paths are relative to spine/, and an entry without a scale is shown at full size. The same
 * skeleton may appear twice with different clips.
 */
const SHOWN: [path: string, clip: string, scale?: number][] = [
  ['LudraStartAnim/LudraStartAnim', 'play', 0.4],
  ['SitDownAnim/SitDownAnim', 'ludra1'],
  ['WinHeadLightAnim/WinHeadLightAnim', 'play1'],
  ['vindle/VindleHeadWinLights/VindleHeadWinLights', 'play'],
  ['AllInAnim/AllInAnim', 'play2'],
  ['AllInAnim/SeatAllInAnim', 'play'],
  ['Trust/Trust', 'play'],
  ['KorrinTableDealer/KorrinTableDealer', 'eye', 0.7],
  ['OrvelTableDealer/OrvelTableDealer', 'kiss', 0.7],
  ['KorrinCardType/KorrinCardType', 'SixDevil', 0.6],
  ['OrvelBigCardTypeAnim/specialCardTypeRoyalFlush/specialCardTypeRoyalFlush', 'play', 0.4],
  ['TotalAnim/TotalAnim', 'play1', 0.3],
  ['TotalAnim/TotalAnim', 'play2', 0.3],
  ['magic/Magic3/Magic3', 'boom'],
  ['magic/Magic12/Magic12', 'boom'],
  ['magic/Magic18/Magic18', 'boom'],
  ['vindle/RoomEffect/RoomEffect', 'bomb_2', 0.6],
  ['UserGuideFinger/UserGuideFinger', 'play'],
  ['KorrinAddBetArrow/KorrinAddBetArrow', 'play'],
  ['KorrinHundred/HundredPotAnim/HundredPotAnim', 'play2', 0.4],
  ['KorrinHundred/HundredWinRegionAnim/HundredWinRegionAnim', 'play', 0.6],
  ['RouletteLights/RouletteLights_1', 'play', 0.3],
  ['vindle/SpecialCardsAnim/SpecialCardsAnim', 'play1', 0.4],
  ['vindle/OddsAnim/OddsAnim', 'play'],
  ['RoomQuickPayIcon/RoomQuickPayIcon', 'play'],
];

/** The lights, bursts and calls that fly over the tables, all at one moment. */
export function show(): void {
  // The row count follows the table: 25 entries in 6 columns make 5 rows, the last with a single
  // figure.
  const [width, height] = [display.width / COLUMNS, display.height / Math.ceil(SHOWN.length / COLUMNS)];
  // The background goes in first so that the cells added later are drawn over it.
  director.root.addChild(
    new Node({
      x: display.width / 2,
      y: display.height / 2,
      components: [new Shape({ kind: 'rect', width: display.width, height: display.height, fill: 0x066755 })],
    }),
  );
  SHOWN.forEach(([path, clip, scale = 1], i) => {
    // Clips play once, so one shorter than `at` has already ended in the picture.
    const figure = new Node({ scale, components: [new Skeleton(`spine/${path}`, { clip, isLooped: false })] });
    const name = text(`${path.split('/').at(-1)} ${clip}`, { y: -height / 2 + 10, size: 11 });
    const [column, row] = [i % COLUMNS, Math.floor(i / COLUMNS)];
    // Rows count down from the top while y grows upwards: entry 7 is in column 1, row 1, at 1.5
    // widths and 1.5 heights below the top edge.
    const cell = new Node({ x: (column + 0.5) * width, y: display.height - (row + 0.5) * height });
    cell.addChild(figure);
    // The name hangs on the cell, not on the figure, whose scale would shrink it.
    cell.addChild(name.node);
    director.root.addChild(cell);
  });
}
