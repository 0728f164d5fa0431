import { g } from '../../core/context';
import type { Prefab } from '../../engine';
import { example, helpPage } from '../../table/help/helpPage';

const ENDS = ['Pass', 'Double', 'Triple', 'Quartet', 'Quintet'] as const;

/** What the last tile multiplies the stake by. */
const prefab: Prefab = {
  create: () =>
    helpPage(
      'GameMultiple',
      ...ENDS.map((end, i) =>
        example(
          `last-${i + 1}`,
          g.lang.getContent(`help.gameMultiple${end}Title`),
          g.lang.getContent(`help.gameMultiple${end}Conten`),
        ),
      ),
    ),
};
export default prefab;
