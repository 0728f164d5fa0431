import { Label } from '../../engine';
import type { LongList } from '../../shell/lists/LongList';
import { WindowView } from '../../shell/windows/WindowView';
import type { TransferRecord } from './safeBox';

/** A prize of the draw that comes with a top-up. */
export interface DrawRecord {
  chips?: number;
  phoneBill?: number;
  /** Unix time in seconds. */
  time: number;
  icon: string;
}

type HistoryRequest = { transfers: TransferRecord[] } | { isFadaLottery: true; info: DrawRecord[] };

export interface TransferHistoryParts {
  transfers: LongList<TransferRecord>;
  draws: LongList<DrawRecord>;
}

const DRAW_TITLE = 'Catatan Hadiah';

/** What was sent from the safe box, or what was won in the top-up draw; the newest first. */
export class TransferHistory extends WindowView<HistoryRequest> {
  constructor(private readonly parts: TransferHistoryParts) {
    super();
  }

  override setParams(request: HistoryRequest): void {
    if ('isFadaLottery' in request) this.setLotteryHistory(request.info);
    else this.parts.transfers.show(request.transfers);
  }

  private setLotteryHistory(draws: readonly DrawRecord[]): void {
    this.frame.bg.get('title/label_title').component(Label).text = DRAW_TITLE;
    this.parts.draws.show(draws);
  }
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    TransferHistory: HistoryRequest;
  }
}
