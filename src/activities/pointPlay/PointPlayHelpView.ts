import { g } from '../../core/context';
import type { Layout, ScrollView, Sprite } from '../../engine';
import { WindowView } from '../../shell/windows/WindowView';

interface PointPlayHelpParams {
  /** How points are earned, drawn by the operator. */
  url: string;
}

/** The rules of the ranking. */
export class PointPlayHelpView extends WindowView<PointPlayHelpParams> {
  constructor(
    private readonly picture: Sprite,
    private readonly layout: Layout,
    private readonly rules: ScrollView,
  ) {
    super();
  }

  override setParams({ url }: PointPlayHelpParams): void {
    if (!url) return;
    const load = g.loader.loadPicture(url, (picture) => {
      const { node } = this.picture;
      this.picture.setPicture(picture);
      node.scale = Math.min(1, this.rules.content.width / node.width);
      this.layout.arrange();
      this.rules.fit();
    });
    this.onEnd(() => g.loader.cancel(load));
  }
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    PointPlayHelpView: PointPlayHelpParams;
  }
}
