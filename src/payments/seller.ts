import { g } from '../core/context';

/** The window that sells. */
export interface Seller {
  readonly isValid: boolean;
}

/**
 * For what takes the money: it never comes in the middle of the player's turn, and once the seller is closed nobody wants
 * it any more.
 */
export function whenWanted(seller: Seller, open: () => void): void {
  g.ui.window.whenInside(() => seller.isValid && open());
}
