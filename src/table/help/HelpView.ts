import { g } from '../../core/context';
import { loader, type Node, type ScrollView } from '../../engine';
import type { LeftList } from '../../shell/lists/LeftList';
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
  private current = 0;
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
    this.current = index;
    this.parts.tabs.select(index);
    for (const [i, page] of this.pages) page.active = i === index;
    this.parts.scrollView.scrollToStart();
    this.parts.miniLoading.active = !this.pages.has(index);
    if (!this.pages.has(index)) this.load(index);
  }

  private load(index: number): void {
    const tab = this.tabs[index]!;
    loader.load('prefab', `prefabs/${tab.obj}`, (prefab) => {
      if (!this.isValid || this.current !== index || this.pages.has(index)) return;
      this.parts.miniLoading.active = false;
      if (!prefab) return;
      const page = prefab.create();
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
