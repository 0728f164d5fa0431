import { g } from '../../core/context';
import type { Label } from '../../engine';
import { WindowView } from '../../shell/windows/WindowView';

/** How to take part, or how the winner is drawn. */
export class LuckyFadaHelpView extends WindowView<{ isOut?: boolean }> {
  constructor(private readonly words: Label) {
    super();
  }

  override setParams({ isOut }: { isOut?: boolean }): void {
    this.words.text = g.lang.getContent(isOut ? 'luckyFada.outRuler' : 'luckyFada.luckFadaHelp');
  }
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    LuckyFadaHelpView: { isOut?: boolean };
  }
}
