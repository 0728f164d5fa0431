/*
 * Lays six cards in a row and turns them over in steps, with a highlight on the first and a cover
 * on the third.
 */
import { g } from '../../src/core/context';
import { director, display, Node } from '../../src/engine';
import { startApp } from '../../src/start/startApp';
import { poker } from '../../src/table/cards/Poker';

export const at = 0.7;

const CARDS = [0x4e, 0x1c, 0x2a, 0x3d, 0x12, 0x47];

/** Playing cards turn over, one after another. */
export function show(): void {
  startApp();
  g.isBackGround = true;
  const cards = CARDS.map((byte, i) => {
    // Counting from 2.5 centres the row: six cards run from -240 to 240.
    const card = poker({ x: (i - 2.5) * 96 });
    card.bindData(byte);
    return card;
  });
  director.root.addChild(new Node({ x: display.width / 2, y: display.height / 2, children: cards }));
  // The sixth card gets 5 * 0.15 = 0.75, just past `at`.
  cards.forEach((card, i) => card.turnOverPoker(undefined, i * 0.15));
  cards[0]!.showHightLight();
  cards[2]!.showPokerCover();
}
