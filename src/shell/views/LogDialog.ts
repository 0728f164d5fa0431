import { g } from '../../core/context';
import type { ScrollView } from '../../engine';
import { COLOR, text } from '../../kit';
import { WindowView } from '../windows/WindowView';

/** Shows the errors that were caught, for testers. */
export class LogDialog extends WindowView {
  constructor(
    private readonly list: ScrollView,
    private readonly width: number,
  ) {
    super();
  }

  override start(): void {
    const entries = g.func.isNativePlatform() ? [g.logMgr.getInnerLog()] : g.errList;
    this.fill(entries.map((entry, i) => `${i} ${entry}`));
  }

  onClearClick(): void {
    if (g.func.isNativePlatform()) g.logMgr.removeInnerLog();
    else g.errList.length = 0;
    this.fill([]);
  }

  private fill(entries: string[]): void {
    const { content } = this.list;
    for (const child of content.children) child.destroy();
    let height = 0;
    for (const entry of entries) {
      const label = text(entry, { size: 16, weight: '700', color: COLOR.ink, align: 'left', wrapWidth: this.width });
      label.node.setAnchor(0, 1);
      label.node.setPosition(-this.width / 2, -height);
      height += label.node.height;
      content.addChild(label.node);
    }
    content.height = height;
    this.list.scrollToStart();
  }
}
