import { g } from '../../core/context';
import { type GameScene, gameOfScene } from '../../core/games';
import type { ListKey } from '../../core/lang/textKeys';
import type { HelpPage } from '../../resources/texts/textTypes';

/** A tab of the help window and the page behind it. */
export interface HelpTab {
  name: string;
  /** The page's prefab. */
  obj: string;
  /** For pages that only show a text. */
  content?: string;
  picture?: string;
}

const TEXT_PAGE = 'VindleHelpContentNode';

type HelpKey = ListKey & `help.${string}Help`;

/** At the tables; the domino pages are no list of texts. */
const LISTS: Record<GameScene, HelpKey | undefined> = {
  LudraGame: undefined,
  VindleGame: 'help.vindleHelp',
  KorrinGame: undefined,
  OrvelGame: 'help.orvelHelp',
  KorrinHundred: 'help.korrinHundredHelp',
  DiceHundred: 'help.diceHundredHelp',
};

/** What the help window shows: the rules of the table on the screen, elsewhere those of the edition's own game. */
export class HelpInfo {
  readonly ludraHelpInfo: readonly HelpTab[] = [
    { name: 'Aturan', obj: 'GameRules' },
    { name: 'Permainan terakhir', obj: 'GameOver' },
    { name: 'Perhitungan', obj: 'GameMultiple' },
    { name: 'Room Ganda', obj: 'DoubleFieldRules' },
  ];

  getTabs(): readonly HelpTab[] {
    const table = gameOfScene(g.curScene);
    const key = table ? LISTS[table.scene] : this.listOfEdition();
    if (!key) return this.ludraHelpInfo;
    const pages: readonly HelpPage[] = g.lang.getContent(key);
    return pages.map(({ title, content, obj = TEXT_PAGE, picture }) => ({ name: title, obj, content, picture }));
  }

  private listOfEdition(): HelpKey | undefined {
    if (g.packageConf.isOrvelApp()) return 'help.orvelHelp';
    return g.packageConf.isVindleApp() ? 'help.vindleHelp' : undefined;
  }
}

declare module '../../core/context' {
  interface Context {
    helpInfo: HelpInfo;
  }
}
