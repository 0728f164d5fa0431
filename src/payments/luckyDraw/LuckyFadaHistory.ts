import type { Node } from '../../engine';
import type { LongList } from '../../shell/lists/LongList';
import { loadContent } from '../../shell/loading/loadContent';
import { WindowView } from '../../shell/windows/WindowView';
import { type LuckyWinner, type PastPeriod, pastPeriods } from './luckyDrawRequests';

export interface PastWin {
  period: PastPeriod;
  winner: LuckyWinner;
}

/** Who has won so far; the operator names the newest period last. */
export class LuckyFadaHistory extends WindowView {
  constructor(private readonly parts: { winners: LongList<PastWin>; miniLoading: Node }) {
    super();
  }

  override onLoad(): void {
    const { winners, miniLoading } = this.parts;
    const winsOf = (period: PastPeriod) => period.lotteryInfo.map((winner): PastWin => ({ period, winner }));
    loadContent(miniLoading, (show) =>
      pastPeriods.send(
        {},
        show(({ info }) => winners.show([...info].reverse().flatMap(winsOf))),
      ),
    );
  }
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    LuckyFadaHistory: undefined;
  }
}
