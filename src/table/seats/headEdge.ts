import type { Point } from '../../engine';

/** Seen from the seat. */
const HEAD = { y: 12, radius: 48 };

/** Where chips leave a player and arrive at him: at the edge of his head, never on his face. Wide ones stay `beyond` it. */
export function headEdge(seat: Point, towards: Point, beyond = 0): Point {
  const middle = { x: seat.x, y: seat.y + HEAD.y };
  const [x, y] = [towards.x - middle.x, towards.y - middle.y];
  const part = (HEAD.radius + beyond) / Math.hypot(x, y);
  return { x: middle.x + part * x, y: middle.y + part * y };
}
