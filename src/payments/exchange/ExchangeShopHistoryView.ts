import { g } from '../../core/context';
import type { Node } from '../../engine';
import type { LongList } from '../../shell/lists/LongList';
import { loadContent } from '../../shell/loading/loadContent';
import { WindowView } from '../../shell/windows/WindowView';
import { type ExchangeRecord, exchangeHistory } from './exchangeRequests';

export interface ExchangeHistoryParts {
  head: Node;
  records: LongList<ExchangeRecord>;
  miniLoading: Node;
}

/** What the player has exchanged, the newest first. */
export class ExchangeShopHistoryView extends WindowView {
  constructor(private readonly parts: ExchangeHistoryParts) {
    super();
  }

  override onLoad(): void {
    const { head, records, miniLoading } = this.parts;
    head.active = false;
    loadContent(miniLoading, (show) =>
      exchangeHistory.send(
        { packageName: g.func.getPackage() },
        show(({ info }) => {
          head.active = info.length > 0;
          records.show(info);
        }),
      ),
    );
  }
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    ExchangeShopHistoryView: undefined;
  }
}
