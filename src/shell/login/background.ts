import { g } from '../../core/context';
import { director, display, Node, Skeleton } from '../../engine';
import { Scenery } from '../scenery';
import { ASIDE, dealerPlaces, EYES, followsIntoLobby, welcomingDealer } from './welcomingDealer';

const BEHIND = -1;
const IN_FRONT = 1;

/** The lobby's icons hang where the login scene has lanterns. */
type Evening = 'play' | 'lobby';

/** The evening market behind login and lobby. Made once, it stays through every change between the two. */
export function showBackground(evening: Evening = 'play'): void {
  if (!g.bgNode) createBackground();
  const market = g.bgNode!;
  // the window may have changed since it was seen last
  market.setPosition(display.width / 2, display.height / 2);
  market.active = true;
  for (const [i, side] of market.get('bgAnimNode').children.entries()) {
    side.setPosition((i - 0.5) * display.width, display.height / 2);
    side.component(Skeleton).play(0, evening, true);
  }
  if (g.dealerNode) g.dealerNode.active = true;
}

/** In the login scene light falls from behind her; in the lobby she stands behind the buttons. */
export function bringDealerForward(isForward: boolean): void {
  if (g.dealerNode) g.dealerNode.z = isForward ? IN_FRONT : BEHIND;
}

function createBackground(): void {
  const sides = ['LobbyBgAnim', 'LobbyBgAnimRight'].map((name) => new Skeleton(`spine/LobbyBgAnim/${name}`));
  g.bgNode = new Node({ name: 'bgNode', components: [new Scenery('scene/market')] });
  g.bgNode.addChild(
    new Node({ name: 'bgAnimNode', children: sides.map((side) => new Node({ components: [side] })) }),
    BEHIND,
  );
  director.addPersistent(g.bgNode, BEHIND);
  if (followsIntoLobby()) createDealer();
}

function createDealer(): void {
  const figure = welcomingDealer();
  const dealer = new Node({
    name: 'dealerNode',
    x: dealerPlaces().hidden,
    children: [new Node({ name: 'figure', x: ASIDE, y: EYES, components: [figure] })],
  });
  g.dealerNode = dealer;
  director.addPersistent(dealer, BEHIND);
}

declare module '../../core/context' {
  interface Context {
    bgNode?: Node;
    dealerNode?: Node;
  }
}
