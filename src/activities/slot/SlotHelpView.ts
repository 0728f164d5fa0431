import type { Node } from '../../engine';
import { WindowView } from '../../shell/windows/WindowView';
import { slotHelpItem } from './slotHelpItem';
import type { SlotHelp } from './slotRequests';

const COLUMNS = 3;
const PITCH = { x: 260, y: 97 };

/** What the slot machine pays for which pictures. */
export class SlotHelpView extends WindowView<SlotHelp> {
  constructor(private readonly list: Node) {
    super();
  }

  override setParams({ odds }: SlotHelp): void {
    // the last line is what pays nothing
    for (const [i, line] of odds.slice(0, -1).entries()) {
      const item = slotHelpItem(line, i === 0);
      item.setPosition(((i % COLUMNS) - 1) * PITCH.x, -Math.floor(i / COLUMNS) * PITCH.y);
      this.list.addChild(item);
    }
  }
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    SlotHelpView: SlotHelp;
  }
}
