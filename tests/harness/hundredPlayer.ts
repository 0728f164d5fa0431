import { Label, type Node } from '../../src/engine';
import { HundredRegion } from '../../src/hundred/HundredRegion';
import type { World } from './World';

/** The regions of a table for a hundred, in the order in which they lie. */
export const regionsOf = (app: World): HundredRegion[] =>
  app.find('table_node').children.flatMap((node: Node) => node.getComponent(HundredRegion) ?? []);

/** What a pill on the felt says; nothing when it isn't there. */
export const shownText = (pill?: Node): string => (pill?.active ? pill.search('label')!.component(Label).text : '');

/** What the own player has on each region. */
export const ownBets = (app: World): string[] =>
  regionsOf(app).map(({ node }) => shownText(node.search('region_bet_num')));

export const takesBets = (app: World): boolean =>
  app.visible('bet_panel_bg/HundredBetButton') && !app.visible('bet_panel_bg/HundredBetButton/shade');

/** Taps regions as soon as bets are taken. */
export async function betOn(app: World, ...places: number[]): Promise<void> {
  await app.until(() => takesBets(app), 60);
  for (const place of places) {
    await app.tap(regionsOf(app)[place]!.node);
    await app.run(0.3);
  }
}
