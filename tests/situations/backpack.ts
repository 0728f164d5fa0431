/*
 * Buys five gifts one after another from the lobby, then opens the backpack.
 */
import { g } from '../../src/core/context';
import type { World } from '../harness/World';
import { openLobby } from './lobby';

export const at = 1.2;

const OWNED = [207, 101, 102, 301, 303];

export async function show(app: World): Promise<void> {
  await openLobby(app, {});
  for (const giftId of OWNED) {
    let isBought = false;
    g.giftInfo.getGiftShopBuyData({ giftId }, () => {
      isBought = true;
    });
    // Each purchase has to be answered before the next is sent or the window opens.
    await app.until(() => isBought);
  }
  g.ui.showWindow('BackpackView');
  await app.appears('GiftItem');
}
