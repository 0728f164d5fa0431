import { g } from '../../core/context';
import type { Node } from '../../engine';
import type { LongList } from '../../shell/lists/LongList';
import { whileLoading } from '../../shell/loading/whileLoading';
import { WindowView } from '../../shell/windows/WindowView';
import type { LuckyWinner, PastPeriod } from '../LuckyFadaInfo';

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
    g.luckyFadaInfo.requestLuckyFadaHistory(
      whileLoading(miniLoading, ({ info }) =>
        winners.show(
          info.toReversed().flatMap((period) => period.lotteryInfo.map((winner): PastWin => ({ period, winner }))),
        ),
      ),
    );
  }

  override onDestroy(): void {
    g.luckyFadaInfo.cancelLuckyFadaHistory();
  }
}
