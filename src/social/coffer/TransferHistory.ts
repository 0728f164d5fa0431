import { g } from '../../core/context';
import { DataBeanEvent } from '../../core/events';
import { hear } from '../../core/events/hear';
import { Label } from '../../engine';
import { clock } from '../../shared/clock';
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

/** With the draws those are shown, otherwise what was sent from the safe box. */
interface HistoryRequest {
  isFadaLottery?: true;
  info?: DrawRecord[];
}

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

  override setParams({ info }: HistoryRequest): void {
    const { transfers, draws } = this.parts;
    transfers.node.active = !info;
    draws.node.active = Boolean(info);
    if (info) {
      this.setLotteryHistory(info);
      return;
    }
    const show = () => transfers.show(g.user.safeBox?.transferHistory ?? []);
    show();
    // a transfer is written down once its chips are gone
    hear(this, { [DataBeanEvent.EVT_USER_BOX_CHIPS_VARY]: () => clock.after(0, () => this.isValid && show()) });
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
