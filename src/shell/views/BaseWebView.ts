import { g } from '../../core/context';
import { LobbyBeanEvent } from '../../core/events';
import type { WebView } from '../../engine';
import { WindowView } from '../windows/WindowView';

/** A web page over the app: payment channels that are paid on a page of their own. */
export class BaseWebView extends WindowView<{ url: string }> {
  constructor(private readonly page: WebView) {
    super();
  }

  override onLoad(): void {
    const { eventCenter } = g;
    eventCenter.emit(LobbyBeanEvent.REBATE_BUY_CLICK);
    for (const event of [LobbyBeanEvent.EVT_UPDATE_FIRSTFADA, LobbyBeanEvent.EVT_UPDATE_HAJRA] as const) {
      eventCenter.on(event, this.close, this);
      this.onEnd(() => eventCenter.off(event, this));
    }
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
