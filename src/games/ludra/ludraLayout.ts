import { display, type Point } from '../../engine';
import type { TableLayout } from '../../table/seats/SeatRing';

/** Points beside a seat, counted from it, by the place at which it is drawn. */
const beside = (...points: [x: number, y: number][]): readonly Point[] => points.map(([x, y]) => ({ x, y }));

/** So wide a display has room for missing numbers between a neighbour's face and the longest chain. */
const BESIDE_CHAIN = 1130;

/** What stands where at a Ludra table; the own player's place is 0, at the lower left. */
export const BESIDE_SEAT = {
  dealerIcon: beside([-83, 61], [86, 50], [-86, 50], [-86, 50]),
  /** Clear of a long chain and of a full hand. */
  tiles: beside([86, -34], [86, -75], [-86, -8], [-86, -8]),
  /** The first of the tiles that are laid open when nobody could go on. */
  openTiles: beside([90, -34], [90, -75], [-90, -37], [-90, -37]),
  /** On the head's outer shoulder, where neither chain nor tiles come. */
  passCount: beside([-38, 44], [-38, 44], [38, 44], [38, 44]),
  /** Clear of a long chain. Where there is room, the left one's are away from the button above him. */
  get passedPips() {
    const left: [number, number] = display.width < BESIDE_CHAIN ? [6, 122] : [62, -8];
    return beside([100, 48], left, [42, 106], [42, 106]);
  },
  /** At the edge of the felt: a neighbour's clock must not hide the end of the chain. */
  alarm: beside([90, 125], [20, 66], [-20, 66], [-20, 66]),
  /** Clear of the clock and of what the pass costs. */
  passBubble: beside([0, 152], [112, 106], [-112, 106], [-116, 14]),
  /** At the neighbours' outer side: a long chain reaches their heads. */
  gift: beside([41, 0], [-41, 0], [41, 0], [41, 0]),
};

/** The neighbours' clocks are smaller than the own. */
export const NEIGHBOUR_ALARM_SCALE = 0.8;

export const OWN_SEAT: Point = { x: -320, y: -227 };
const FIRST_TILE = 125;
const TILE_STEP = 78;
const HAND_Y = -206;

/** The place of a tile in the own hand. */
export const handSlot = (index: number): Point => ({ x: OWN_SEAT.x + FIRST_TILE + TILE_STEP * index, y: HAND_Y });

/** Where such a thing lies on the table, for whoever sits at that place. */
export function pointBeside(place: number, thing: keyof typeof BESIDE_SEAT): Point {
  const [seat, beside] = [LudraTableUIConfig().seats[place]!, BESIDE_SEAT[thing][place]!];
  return { x: seat.x + beside.x, y: seat.y + beside.y };
}

export const LudraTableUIConfig = (): TableLayout => {
  const edge = display.width / 2 - 20;
  const side = edge - 60;
  return {
    seats: [OWN_SEAT, { x: -side, y: 63 }, { x: side, y: 128 }, { x: side, y: -102 }],
    searchLight: beside([-335, -227], [-edge, 63], [edge, 128], [edge, -102]),
    turnsForward: (place) => place >= 2,
    stepTime: 0.13,
  };
};
