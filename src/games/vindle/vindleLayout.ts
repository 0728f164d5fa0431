import { display, type Point } from '../../engine';
import type { TableLayout } from '../../table/seats/SeatRing';

/** Where things stand at a table of five, by the place at which a seat is drawn; 0 is the own player's. */
export interface VindleLayout extends TableLayout {
  alarm: readonly Point[];
  dealerIcon: readonly Point[];
  /** Hands: the first own card, the foot of the others' fans. */
  showCards: readonly Point[];
  specialShowCards: readonly Point[];
  giftShop: readonly Point[];
  /** Whether somebody was right to open; his cards stay free. */
  openAnimation: readonly Point[];
  /** Where chips that change hands can be read: beside whose they are, clear of his cards and the banker's mark. */
  chips: readonly Point[];
}

type Mirrored = [x: number, y: number];

/** Seats stand so far from the sides of the display. */
const EDGE = 103;
const OWN_SEAT = { x: -375, y: -238 };
/** Beside the chat button. */
const OWN_EDGE = 138;
const OWN_CARDS = { x: -75, y: -255 };
/** Six cards and their points, and the chest beside them. */
const OWN_CARDS_ROOM = 580;
const LOWER = -20;
const UPPER = 172;

/** The deck; cards come from there. */
export const LEFT_CARDS_POINT: Point = { x: 0, y: 190 };
export const TABLE_CENTER: Point = { x: 0, y: 64 };
/** On the rim: below it open hands and clocks need the room. */
export const ODDS_POINT: Point = { x: -134, y: 249 };
/** Beside the deck, where thrown cards are swept to. */
export const COLLECT_CARDS_POINT: Point = { x: 68, y: 190 };
/** The banker's mark while no banker sits there. */
export const DEALER_REST: Point = { x: 45, y: 215 };

export const isRight = (place: number): boolean => place >= 3;

/** Cards and effects beside a seat lie towards the middle of the table. */
export const inward = (place: number): 1 | -1 => (isRight(place) ? -1 : 1);

/** Amounts of any length begin beside their seat and run the same way. */
export const alignOf = (place: number): 'left' | 'right' => (isRight(place) ? 'right' : 'left');

export function VindleTableUIConfig(): VindleLayout {
  const side = display.width / 2 - EDGE;
  const own = { x: Math.max(OWN_SEAT.x, -display.width / 2 + OWN_EDGE), y: OWN_SEAT.y };
  /** One point for the own player, and one for the others, counted from their seats towards the middle. */
  const places = (atOwn: Point, [x, y]: Mirrored): readonly Point[] => [
    atOwn,
    { x: -side + x, y: LOWER + y },
    { x: -side + x, y: UPPER + y },
    { x: side - x, y: UPPER + y },
    { x: side - x, y: LOWER + y },
  ];
  return {
    seats: places(own, [0, 0]),
    turnsForward: isRight,
    stepTime: 0.13,
    alarm: places({ x: 0, y: -72 }, [186, 0]),
    dealerIcon: places({ x: own.x + 82, y: own.y + 34 }, [146, -50]),
    showCards: places({ x: Math.min(OWN_CARDS.x, display.width / 2 - OWN_CARDS_ROOM), y: OWN_CARDS.y }, [46, 0]),
    specialShowCards: places({ x: 18, y: -200 }, [186, 0]),
    giftShop: [-47, -47, -47, 47, 47].map((x) => ({ x, y: 0 })),
    openAnimation: places({ x: 0, y: -79 }, [165, -66]),
    chips: places({ x: own.x + 60, y: own.y - 18 }, [60, -79]),
  };
}
