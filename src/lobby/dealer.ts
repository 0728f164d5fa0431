import { g } from '../core/context';
import { moveTo } from '../engine';
import { dealerPlaces } from '../shell/login/welcomingDealer';

const ARRIVING = 0.3;

/** To her place beside the entries, in the editions that have her in the lobby. */
export function bringDealer(): void {
  const dealer = g.dealerNode;
  if (!dealer) return;
  dealer.stopAllActions();
  const { exit } = dealerPlaces();
  if (dealer.x !== exit) dealer.run(moveTo(ARRIVING, exit, dealer.y));
}

/** Out of sight, or to where the login scene has her. */
export function sendDealerAway(seconds: number, isToLogin = false): void {
  const dealer = g.dealerNode;
  if (!dealer) return;
  dealer.stopAllActions();
  const { shown, hidden } = dealerPlaces();
  const x = isToLogin ? shown : hidden;
  if (seconds) dealer.run(moveTo(seconds, x, dealer.y));
  else dealer.x = x;
}
