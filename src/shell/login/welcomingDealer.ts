import { g } from '../../core/context';
import { Component, display, Skeleton } from '../../engine';

/** She and the game's name stand no further apart than on a display so wide. */
const stage = (): number => Math.min(display.width, 1200);

/** Where the game's name and the buttons below it stand, from the display's middle. */
export const nameX = (): number => stage() / 2 - 210;

/** x positions in the login scene; she goes out of it at the side, or stays near the middle to follow into the lobby. */
export function dealerPlaces(): { shown: number; hidden: number; exit: number } {
  const shown = -0.229 * stage();
  if (followsIntoLobby()) return { shown: display.width / 2 + shown, hidden: -260, exit: 310 * g.scaleX };
  const hidden = -display.width / 2 - 260;
  return { shown, hidden, exit: hidden };
}

/** How high her eyes are when she stands on the display's lower edge. */
export const EYES = 457;

/** Where she follows into the lobby she stands beside her place: her hand keeps clear of the offers, her hair of the player's plate. */
export const ASIDE = 68;

/** In two editions the dealer stands in the lobby too. */
export function followsIntoLobby(): boolean {
  return g.packageConf.isVindleApp() || g.packageConf.isOrvelApp();
}

/** She shows what is played here: tiles, or cards. */
export function welcomingDealer(): Skeleton {
  return new Skeleton(followsIntoLobby() ? 'spine/Dealer/Dealer2' : 'spine/Dealer/Dealer1', { clip: 'play' });
}

/** The same where the scene is made before anybody knows which edition runs. */
export class WelcomingDealer extends Component {
  override onLoad(): void {
    this.node.addComponent(welcomingDealer());
  }
}
