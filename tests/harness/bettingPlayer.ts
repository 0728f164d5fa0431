import { g } from '../../src/core/context';
import { director, Label, type Node } from '../../src/engine';
import { BettingTable } from '../../src/table/betting/BettingTable';
import { ChipPot } from '../../src/table/betting/ChipPot';
import { TurnRing } from '../../src/table/betting/TurnRing';
import { DominoCard } from '../../src/table/cards/DominoCard';
import { Poker } from '../../src/table/cards/Poker';
import { allOf, isShown, shownTexts } from './nodes';
import type { World } from './World';

const GLANCE = 0.25;
const LONGEST_HAND = 180;
/** Whatever holds cards. */
const HANDS = ['KorrinSeatCard', 'SeatPoker', 'CommPoker'];
/** Of other people's hands the lowest has no name for who comes to the table. */
const UNNAMED = 'High Card';

/** Looks at the table every now and then: hands are long. */
export async function watch(app: World, isSo: () => boolean): Promise<void> {
  for (let left = LONGEST_HAND; !isSo(); left -= GLANCE) {
    if (left <= 0) throw new Error(`Still not so: ${isSo}`);
    await app.run(GLANCE);
  }
}

/** Waits for the own turn. False when tiles are to be arranged first. */
export async function waitForBet(app: World): Promise<boolean> {
  await watch(app, () => app.visible('btn_fold') || app.visible('ConfirmBtn'));
  return app.visible('btn_fold');
}

/** The same for who may have lost his seat in the meantime: he takes it again. */
export async function comeToBet(app: World): Promise<void> {
  await watch(app, () => ['btn_fold', 'ConfirmBtn', 'btn_sit_down'].some((name) => app.visible(name)));
  if (app.visible('btn_sit_down')) await app.tap('btn_sit_down');
  await waitForBet(app);
}

/** Stays in as cheaply as possible until everybody has bet. */
export async function stayIn(app: World): Promise<void> {
  while (await waitForBet(app)) {
    await app.tap('btn_call');
    await app.run(0.5);
  }
}

/** The own tiles in the order they lie. */
export function ownTiles(app: World): DominoCard[] {
  const hands = app.find('card_layer').children.filter(({ name }) => name === 'KorrinSeatCard');
  const own = hands.map((hand) => allOf(hand, DominoCard)).find(([first]) => first!.value > 0 && isShown(first!.node));
  return (own ?? []).sort((a, b) => a.node.x - b.node.x);
}

/** What somebody reads off the table, without what moves or counts down. */
export function readTable(app: World) {
  const chips = allOf(app.find('card_layer'), ChipPot).filter(({ value, node }) => value > 0 && node.active);
  return {
    seats: app.find('seat_layer').children.flatMap((seat) => (seat.name.startsWith('seat') ? readSeat(seat) : [])),
    hands: app.find('card_layer').children.flatMap(readHand),
    values: app
      .find('card_layer')
      .children.filter(({ name }) => HANDS.includes(name))
      .flatMap(shownTexts)
      .filter((value) => value !== UNNAMED),
    chips: chips.map(({ node, value }) => `${value} ${at(node)}`).sort(),
    total: shownTexts(app.find('total_pot_value')),
    banker: at(app.find('dealer_icon')),
    isWaiting: shownTexts(app.find('await_start')).length > 0 || isHostedBesideHand(),
    buttons: shownTexts(app.find('control_panel')),
  };
}

/** He waits, too; the button to play himself lies where that is written. */
function isHostedBesideHand(): boolean {
  return g.user.trustStatus === 1 && director.root.componentInTree(BettingTable)?.hand.isSelfDealtIn === false;
}

/** What everybody did last, as it stands over his head. Of who is on turn a snapshot doesn't tell it. */
export const readTitles = (app: World): string[] =>
  app
    .find('seat_layer')
    .children.filter((seat) => !allOf(seat, TurnRing).some(({ node }) => node.active))
    .map((seat) => shownTexts(seat.find('title') ?? seat).join());

/** Place, name, chips and whether he is out. */
function readSeat(seat: Node): string {
  const read = (name: string) => seat.find(name)?.component(Label).text;
  const isOut = seat.find('userinfo_node/head/head_node/seat_cover')?.active;
  return [at(seat), read('userinfo_node/label_name'), read('userinfo_node/label_chips'), isOut && 'out'].join();
}

/** Folded cards are gone. */
function readHand(hand: Node): string[] {
  if (!HANDS.includes(hand.name) || !isShown(hand)) return [];
  const cards = [
    ...allOf(hand, DominoCard),
    ...allOf(hand, Poker).map((card) => ({ node: card.node, value: card.isOpen ? card.getValue() : 0 })),
  ].filter(({ node }) => node.active);
  return cards.length > 0 ? [[at(hand), ...cards.map(readCard)].join(' | ')] : [];
}

/** The best cards stand a little higher until somebody looks at the table anew. */
function readCard({ node, value }: { node: Node; value: number }): string {
  return `${value.toString(16)} ${Math.round(node.x)} ${Math.round(node.rotation)}`;
}

const at = ({ x, y }: Node): string => `${Math.round(x)} ${Math.round(y)}`;
