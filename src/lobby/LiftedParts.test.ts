import { expect, test } from 'vitest';
import { Node } from '../engine';
import { LiftedParts } from './LiftedParts';

test('a lifted part stays where it stands, and finds its place again', () => {
  const room = new Node({ x: 30, y: -20 });
  const list = new Node({ x: 100, y: 40, children: [room] });
  const overlay = new Node({ x: -15, y: 5 });
  new Node({ children: [list, overlay] });
  const lifted = new LiftedParts();
  const place = room.toWorld();
  lifted.lift(room, overlay);
  expect(room.parent).toBe(overlay);
  expect(room.toWorld()).toEqual(place);
  lifted.putBack(room);
  expect([room.parent, room.x, room.y]).toEqual([list, 30, -20]);
});
