import { g } from '../../core/context';
import type { ScrollView } from '../../engine';
import { FoldingRow, foldingRow } from '../../kit';
import type { LeftList } from '../../shell/lists/LeftList';
import { WindowView } from '../../shell/windows/WindowView';
import { NewFeedBackInfo } from './NewFeedBackInfo';

export interface NewFeedBackParts {
  tabs: LeftList;
  questions: ScrollView;
}

/** Answers to what players ask most, and the way to customer service. */
export class NewFeedBackView extends WindowView {
  constructor(private readonly parts: NewFeedBackParts) {
    super();
  }

  override onLoad(): void {
    this.parts.tabs.show(NewFeedBackInfo);
    this.show(0);
  }

  onTabClick(index: number): void {
    g.audio.playSound('CLICK_BUTTON');
    this.show(index);
  }

  onContactClick(): void {
    g.ui.showWindow('FeedbackView', { isParentShow: true });
  }

  private show(index: number): void {
    const { tabs, questions } = this.parts;
    const { content } = questions;
    tabs.select(index);
    content.removeAllChildren();
    const look = { name: 'NewFeedBackContentItem', width: content.width };
    const rows = NewFeedBackInfo[index]!.info.map(({ q, a }) => foldingRow({ ...look, title: q, content: a }));
    rows[0]!.component(FoldingRow).toggle();
    content.addChildren(rows);
    questions.scrollToStart();
  }
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    NewFeedBackView: undefined;
  }
}
