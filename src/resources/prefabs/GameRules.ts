import { g } from '../../core/context';
import type { Prefab } from '../../engine';
import { drawing, heading, helpPage, paragraph } from '../../table/help/helpPage';

/** How dominoes are played. */
const prefab: Prefab = {
  create: () =>
    helpPage(
      'GameRules',
      heading(g.lang.getContent('help.gameRulesMainMethodTitle')),
      paragraph(g.lang.getContent('help.gameRulesMainMethodConten')),
      heading(g.lang.getContent('help.gameRulesHandTitle')),
      paragraph(g.lang.getContent('help.gameRulesHandConten')),
      drawing('matching', [{ text: 'Ujung barisan: 2 dan 3', x: -110, y: -52 }]),
      heading(g.lang.getContent('help.gameRulesPassTitle')),
      paragraph(g.lang.getContent('help.gameRulesPassConten')),
      drawing('passing'),
    ),
};
export default prefab;
