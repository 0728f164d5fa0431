import type { Point } from '../../engine';

/** How high the middle of a head is above its seat's. */
export const HEAD_Y = 12;
const RADIUS = 48;

/** Where chips leave a player and arrive at him: at the edge of his head, never on his face. Wide ones stay `beyond` it. */
export function headEdge(seat: Point, towards: Point, beyond = 0): Point {
  const middle = { x: seat.x, y: seat.y + HEAD_Y };
  const [x, y] = [towards.x - middle.x, towards.y - middle.y];
  const part = (RADIUS + beyond) / Math.hypot(x, y);
  return { x: middle.x + part * x, y: middle.y + part * y };
}
