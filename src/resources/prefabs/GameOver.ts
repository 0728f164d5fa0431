import { g } from '../../core/context';
import type { Prefab } from '../../engine';
import { drawing, heading, helpPage, paragraph } from '../../table/help/helpPage';

/** How a hand of dominoes ends. */
const prefab: Prefab = {
  create: () =>
    helpPage(
      'GameOver',
      heading(g.lang.getContent('help.gameOverPassTitle')),
      paragraph(g.lang.getContent('help.gameOverPassConten')),
      drawing('dead-end', [
        { text: 'titik : 6', x: -126, y: -76 },
        { text: 'jumlah titik : 12', x: 124, y: -76 },
      ]),
      heading(g.lang.getContent('help.gameOverNormalTitle')),
      paragraph(g.lang.getContent('help.gameOverNormalConten')),
      drawing('gone-out', [{ text: 'jumlah titik : 0', x: 196, y: -42 }]),
    ),
};
export default prefab;
