/*
 * Shows a sheet with one button for each way a purchase can end, and resolves with the answer that
 * was pressed. While it is open the page claims to be hidden, so that listeners to
 * `visibilitychange` act as they would under a real store window. Nothing but a button closes the
 * sheet; until then the promise stays pending.
 */
import type { StoreAnswer } from './SimulatedStores';

/**
 * The buttons appear in this order, and the style sheet paints the first one green.
 */
const CHOICES: readonly [StoreAnswer, string][] = [
  ['pay', 'Bayar'],
  ['cancel', 'Batalkan'],
  ['fail', 'Pembayaran ditolak'],
  ['silence', 'Toko tidak menjawab'],
  ['die', 'Bayar, lalu ponsel mati'],
];

const STYLE = `
.store-sheet { position: fixed; inset: 0; z-index: 9; display: grid; place-items: end center; background: #0008; }
.store-sheet div { box-sizing: border-box; width: min(100%, 460px); padding: 18px 22px; border-radius: 18px 18px 0 0;
  background: #fff; color: #222; font: 17px/1.4 Nunito, "Segoe UI", Roboto, sans-serif; }
.store-sheet p { margin: 0 0 10px; }
.store-sheet button { display: block; width: 100%; margin: 6px 0; padding: 9px; border: 0; border-radius: 20px;
  font: inherit; color: #222; background: #e8e8ec; cursor: pointer; }
.store-sheet button:first-of-type { color: #fff; background: #1a7f4b; }`;

/** The window that a phone's store would slide over the game. It takes no money, and every ending can be chosen. */
export function openStoreSheet(product: string): Promise<StoreAnswer> {
  return new Promise((answered) => {
    const sheet = Object.assign(document.createElement('div'), { className: 'store-sheet' });
    const style = Object.assign(document.createElement('style'), { textContent: STYLE });
    const content = document.createElement('div');
    const words = document.createElement('p');
    words.textContent = `Toko ponsel (uji coba): ${product}. Tidak ada uang sungguhan yang dibayar.`;
    const buttons = CHOICES.map(([answer, label]) => {
      const button = Object.assign(document.createElement('button'), { textContent: label });
      button.onclick = () => {
        // Listeners to `visibilitychange` run at once, but code awaiting the answer goes on only
        // after this handler, so the game is visible again before it learns the outcome.
        sheet.remove();
        uncoverGame();
        answered(answer);
      };
      return button;
    });
    content.append(words, ...buttons);
    sheet.append(style, content);
    document.body.append(sheet);
    coverGame();
  });
}

/** Below the store's window the game rests: phones tell its page that nobody sees it. */
function coverGame(): void {
  // An own property shadows the getter that `document` inherits. It must be configurable, or
  // `uncoverGame` couldn't delete it.
  Object.defineProperty(document, 'hidden', { configurable: true, value: true });
  document.dispatchEvent(new Event('visibilitychange'));
}

function uncoverGame(): void {
  // With the own property gone, the inherited getter shows again and tells the tab's real state,
  // which needn't be visible.
  Reflect.deleteProperty(document, 'hidden');
  document.dispatchEvent(new Event('visibilitychange'));
}
