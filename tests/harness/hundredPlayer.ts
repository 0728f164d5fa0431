import type { Node } from '../../src/engine';
import { HundredRegion } from '../../src/hundred/HundredRegion';
import type { World } from './World';

/** The regions of a table for a hundred, in the order in which they lie. */
export const regionsOf = (app: World): HundredRegion[] =>
  app.find('table_node').children.flatMap((node: Node) => node.getComponent(HundredRegion) ?? []);

export const takesBets = (app: World): boolean => app.visible('room_alarm/clock');

/** Taps regions as soon as bets are taken. */
export async function betOn(app: World, ...places: number[]): Promise<void> {
  await app.until(() => takesBets(app), 60);
  for (const place of places) {
    await app.tap(regionsOf(app)[place]!.node);
    await app.run(0.3);
  }
}
