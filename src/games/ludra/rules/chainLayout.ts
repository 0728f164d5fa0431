import { bottomPips, isDouble, type LaidTile, type Tile, topPips, waysToLay } from '../../../shared/domino';

/** Where a tile lies, in the chain's own units, y upwards. Angles are clockwise. */
export interface PlacedTile extends LaidTile {
  x: number;
  y: number;
  angle: number;
  /** The centre line is 0; the head end climbs to the lines above, the tail end to those below. */
  line: number;
  /** For tiles in the upright part of a turn: how far the turn has come. */
  turn?: TurnStage;
}

type TurnStage = 101 | 131 | 202 | 232 | 262 | 333;

/** Half of a tile's long and short side. */
const LONG = 65.5;
const SHORT = 35.5;
const LINE_END = 710;

/** The way in which lines grow: 1 to the right, -1 to the left. On the centre line each end has its own. */
const LINE_DIRECTIONS: Record<number, number> = { 3: 1, 2: -1, 1: 1, [-1]: -1, [-2]: 1, [-3]: -1 };

const isLying = (angle: number): boolean => Math.abs(angle) === 90;
const halfLength = ({ angle }: { angle: number }): number => (isLying(angle) ? LONG : SHORT);
export const halfHeight = ({ angle }: { angle: number }): number => (isLying(angle) ? SHORT : LONG);

/** Up for the head end, down for the tail end. */
const climb = (pos: number): number => (pos === 0 ? 1 : -1);

function directionOf(line: number, pos: number): number {
  return line === 0 ? (pos === 0 ? -1 : 1) : (LINE_DIRECTIONS[line] ?? 0);
}

/** Lays a whole chain, tile by tile, in the order in which it was played. The result runs from head to tail. */
export function layChain(tiles: readonly LaidTile[]): PlacedTile[] {
  return tiles.reduce<PlacedTile[]>((chain, tile) => layTile(chain, tile), []);
}

export function layTile(chain: readonly PlacedTile[], tile: LaidTile): PlacedTile[] {
  if (chain.length === 0) return [firstTile(tile)];
  const placed = placeAt(chain, tile);
  return tile.pos === 0 ? [placed, ...chain] : [...chain, placed];
}

/** Where a tile would lie at its end of the chain. */
export function placeAt(chain: readonly PlacedTile[], tile: LaidTile): PlacedTile {
  if (chain.length === 0) return firstTile(tile);
  const end = tile.pos === 0 ? chain[0]! : chain.at(-1)!;
  if (end.turn) return afterTurn(end, end.turn, tile);
  const direction = directionOf(end.line, tile.pos);
  const room = LINE_END - halfLength(end) - end.x * direction;
  if (room > 202) return onLine(end, tile);
  return intoCorner(end, tile, room);
}

function firstTile(tile: LaidTile): PlacedTile {
  const angle = isDouble(tile.card) ? 0 : topPips(tile.card) < bottomPips(tile.card) ? -90 : 90;
  return { ...tile, x: 0, y: 0, angle, line: 0 };
}

function onLine(end: PlacedTile, tile: LaidTile): PlacedTile {
  const direction = directionOf(end.line, tile.pos);
  const isAcross = isDouble(tile.card);
  const distance = (isAcross ? SHORT : LONG) + halfLength(end);
  const angle = isAcross ? 0 : lyingAngle(tile, end.line);
  return { ...tile, x: end.x + direction * distance, y: end.y, angle, line: end.line };
}

/** The line is nearly full: the chain turns up or down, the earlier the longer the tile. */
function intoCorner(end: PlacedTile, tile: LaidTile, room: number): PlacedTile {
  const direction = directionOf(end.line, tile.pos);
  const isAcross = isDouble(tile.card);
  if (room > 131) return isAcross ? { ...onLine(end, tile), turn: 101 } : onLine(end, tile);
  if (room > 71) {
    if (isAcross) return { ...onLine(end, tile), turn: 101 };
    return upright(end, tile, 101 * direction, 30, 131);
  }
  return upright(end, tile, 30 * direction, 101, 202);
}

function afterTurn(end: PlacedTile, stage: TurnStage, tile: LaidTile): PlacedTile {
  const isAcross = isDouble(tile.card);
  if (stage === 101) return upright(end, tile, 0, 131, 232);
  if (stage === 131) {
    return isAcross ? { ...upright(end, tile, 0, 101, 202), angle: 90 } : upright(end, tile, 0, 131, 262);
  }
  const line = end.line + climb(tile.pos);
  const direction = directionOf(line, tile.pos);
  if (stage === 202 || stage === 232) {
    if (isAcross) return ontoNextLine(end, tile, 0, 101, line, 90);
    if (isDouble(end.card) && isLying(end.angle)) return upright(end, tile, 0, 101, 333);
    return ontoNextLine(end, tile, 30 * direction, 101, line, lyingAngle(tile, line));
  }
  return ontoNextLine(end, tile, 101 * direction, 30, line, isAcross ? 90 : lyingAngle(tile, line));
}

function upright(end: PlacedTile, tile: LaidTile, dx: number, rise: number, turn: TurnStage): PlacedTile {
  const angle = isDouble(tile.card) ? 0 : standingAngle(tile);
  return { ...tile, x: end.x + dx, y: end.y + rise * climb(tile.pos), angle, line: end.line, turn };
}

function ontoNextLine(
  end: PlacedTile,
  tile: LaidTile,
  dx: number,
  rise: number,
  line: number,
  angle: number,
): PlacedTile {
  return { ...tile, x: end.x + dx, y: end.y + rise * climb(tile.pos), angle, line };
}

/** The half that faces the chain's head lies towards it. */
function lyingAngle(tile: LaidTile, line: number): number {
  const isHeadRight = directionOf(line, tile.pos) * climb(tile.pos) > 0;
  const isHeadOnTop = topPips(tile.card) === tile.head;
  return isHeadRight === isHeadOnTop ? 90 : -90;
}

function standingAngle(tile: LaidTile): number {
  return topPips(tile.card) === tile.head ? 0 : 180;
}

/** The places a tile may go to: none, one, or one at each end. */
export function fittingPlaces(chain: readonly PlacedTile[], card: Tile): PlacedTile[] {
  const ends = chain.length === 0 ? undefined : { head: chain[0]!.head, tail: chain.at(-1)!.tail };
  return waysToLay(card, ends).map((laid) => placeAt(chain, laid));
}
