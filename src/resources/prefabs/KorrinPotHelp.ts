import type { Prefab } from '../../engine';
import { exampleHands } from '../../games/korrin/exampleHands';
import { helpPage } from '../../table/help/helpPage';
import { TextPage } from '../../table/help/TextPage';

/** The hands that open the jackpot, and what it is about. */
const prefab: Prefab = {
  create() {
    const page = helpPage('KorrinPotHelp', ...exampleHands());
    page.addComponent(new TextPage());
    return page;
  },
};
export default prefab;
