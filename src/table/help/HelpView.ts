import { g } from '../../core/context';
import type { Node, ScrollView } from '../../engine';
import type { LeftList } from '../../shell/lists/LeftList';
import { loadPage } from '../../shell/loading/loadContent';
import { WindowView } from '../../shell/windows/WindowView';
import type { HelpTab } from './HelpInfo';
import { TextPage } from './TextPage';

export interface HelpParts {
  tabs: LeftList;
  scrollView: ScrollView;
  miniLoading: Node;
}

/** The rules of a game, a page for each tab. Pages are made when they are first looked at. */
export class HelpView extends WindowView {
  private tabs: readonly HelpTab[] = [];
  private readonly pages = new Map<number, Node>();

  constructor(private readonly parts: HelpParts) {
    super();
  }

  override onLoad(): void {
    this.tabs = g.helpInfo.getTabs();
    this.parts.tabs.show(this.tabs);
    this.switchRightPanel(0);
  }

  onLeftButtonClicked(index: number): void {
    g.audio.playSound('CLICK_BUTTON');
    this.switchRightPanel(index);
  }

  private switchRightPanel(index: number): void {
    this.parts.tabs.select(index);
    for (const [i, page] of this.pages) page.active = i === index;
    this.parts.scrollView.scrollToStart();
    const tab = this.tabs[index]!;
    const path = this.pages.has(index) ? undefined : `prefabs/${tab.obj}`;
    loadPage(this.parts.miniLoading, index, path, (page) => {
      page.getComponent(TextPage)?.setData(tab);
      this.pages.set(index, page);
      this.parts.scrollView.content.addChild(page);
    });
  }
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    HelpView: undefined;
  }
}
