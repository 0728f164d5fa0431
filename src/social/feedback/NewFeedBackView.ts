import { g } from '../../core/context';
import type { ScrollView } from '../../engine';
import { foldingRow } from '../../kit';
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
    NewFeedBackInfo[index]!.info.forEach(({ q, a }, i) => {
      const row = { name: 'NewFeedBackContentItem', width: content.width, isOpen: i === 0 };
      content.addChild(foldingRow({ ...row, title: q, content: a }));
    });
    questions.scrollToStart();
  }
}
