import { g } from '../../core/context';
import type { Node, Picture, Sprite } from '../../engine';
import { loadContent } from '../loading/loadContent';
import { WindowView } from '../windows/WindowView';

export interface PreviewParams {
  url?: string;
  /** A file on the phone. */
  isLocal?: boolean;
}

/** One picture, large. */
export class PreviewView extends WindowView<PreviewParams> {
  constructor(
    private readonly sprite: Sprite,
    private readonly miniLoading: Node,
  ) {
    super();
  }

  override setParams({ url, isLocal }: PreviewParams): void {
    if (!url) return;
    loadContent(this.miniLoading, (show) => {
      const { done, failed } = show((picture: Picture) => this.sprite.setPicture(picture));
      const load = isLocal
        ? g.loader.loadFile(url, done, false, failed)
        : g.loader.loadPicture(url, done, false, failed);
      this.onEnd(() => g.loader.cancel(load));
    });
  }
}

declare module '../windows/Windows' {
  interface Windows {
    PreviewView: PreviewParams;
  }
}
