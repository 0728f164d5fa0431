import { g } from '../../src/core/context';
import { Label, type Node } from '../../src/engine';
import { Poker } from '../../src/table/cards/Poker';
import type { World } from './World';

const handsOn = (app: World, layer: string): Node[] =>
  app.find(layer).children.filter(({ name }) => name === 'VindleSeatPoker');

/** Everybody's cards: the own ones open, the others' as backs. */
export function readCards(app: World): string[] {
  const hands = [...handsOn(app, 'seat_layer'), ...handsOn(app, 'card_layer')];
  return hands.flatMap((hand) => hand.children.flatMap((card) => readCard(hand, card))).sort();
}

function readCard(hand: Node, card: Node): string[] {
  const poker = card.getComponent(Poker);
  if (!poker && card.name !== 'back') return [];
  const at = ({ x, y }: Node) => `${Math.round(x)} ${Math.round(y)}`;
  return [`${at(hand)}: ${poker?.getValue().toString(16) ?? `back ${Math.round(card.rotation)}`} ${at(card)}`];
}

export const ownCards = (app: World): Poker[] =>
  handsOn(app, 'card_layer').flatMap((hand) => hand.children.flatMap((card) => card.getComponent(Poker) ?? []));

/** Waits for the own turn. False when the hand ends before. */
export async function waitForTurn(app: World): Promise<boolean> {
  const isOver = () => app.visible('VindleResultView');
  await app.until(() => isOver() || app.visible('take_card_btn'), 120);
  return !isOver();
}

/** Waits for the own turn, in the next hand if this one is decided before. */
export async function comeToTurn(app: World): Promise<void> {
  while (!(await waitForTurn(app))) await app.tap('continue_btn');
}

/** Takes a card and throws what the game suggests. */
export async function takeAndThrow(app: World): Promise<void> {
  await app.tap('take_card_btn');
  await app.appears('play_card_btn');
  await app.run(1);
  await throwCard(app);
}

async function throwCard(app: World): Promise<void> {
  await app.tap('play_card_btn');
  await app.until(() => !app.visible('play_card_btn') || g.ui.window.getIsInside());
}

/** Plays himself again after an absence; the server may have taken a card for him. */
export async function takeOver(app: World): Promise<void> {
  if (app.visible('trust_btn')) await app.tap('trust_btn');
  await app.run(1);
  if (app.visible('play_card_btn')) await throwCard(app);
}

export const chipsOnSeats = (app: World): string[] =>
  app.find('seat_layer').children.flatMap((seat) => {
    const chips = seat.find('userinfo_node/label_chips');
    return seat.opacity > 0 && chips ? `${Math.round(seat.x)} ${chips.component(Label).text}` : [];
  });
