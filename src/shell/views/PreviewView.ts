import { g } from '../../core/context';
import type { Node, Picture, Sprite } from '../../engine';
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
    this.miniLoading.active = true;
    const show = (picture: Picture) => {
      this.miniLoading.active = false;
      this.sprite.setPicture(picture);
    };
    const load = isLocal ? g.loader.loadFile(url, show) : g.loader.loadPicture(url, show);
    this.onEnd(() => g.loader.cancel(load));
  }
}

declare module '../windows/Windows' {
  interface Windows {
    PreviewView: PreviewParams;
  }
}
