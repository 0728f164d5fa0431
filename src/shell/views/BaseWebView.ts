import { g } from '../../core/context';
import { LobbyBeanEvent } from '../../core/events';
import { hear } from '../../core/events/hear';
import type { WebView } from '../../engine';
import { WindowView } from '../windows/WindowView';

/** A web page over the app: payment channels that are paid on a page of their own. */
export class BaseWebView extends WindowView<{ url: string }> {
  constructor(private readonly page: WebView) {
    super();
  }

  override onLoad(): void {
    g.eventCenter.emit(LobbyBeanEvent.REBATE_BUY_CLICK);
    const close = () => this.close();
    hear(this, {
      [LobbyBeanEvent.EVT_UPDATE_FIRSTFADA]: close,
      [LobbyBeanEvent.EVT_UPDATE_HAJRA]: close,
    });
  }

  /** What he has to read would stay hidden beneath. */
  override update(): void {
    this.page.isCovered = g.ui.window.top !== this.node;
  }

  override setParams({ url }: { url: string }): void {
    this.page.url = url;
  }
}

declare module '../windows/Windows' {
  interface Windows {
    BaseWebView: { url: string };
  }
}
