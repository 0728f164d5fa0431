import { g } from '../../core/context';
import type { Layout, Node, Picture, ScrollView, Sprite } from '../../engine';
import { loadContent } from '../../shell/loading/loadContent';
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
    private readonly miniLoading: Node,
  ) {
    super();
  }

  override setParams({ url }: PointPlayHelpParams): void {
    if (!url) return;
    loadContent(this.miniLoading, (show) => {
      const { done, failed } = show((picture: Picture) => this.show(picture));
      const load = g.loader.loadPicture(url, done, false, failed);
      this.onEnd(() => g.loader.cancel(load));
    });
  }

  private show(picture: Picture): void {
    const { node } = this.picture;
    this.picture.setPicture(picture);
    node.scale = Math.min(1, this.rules.content.width / node.width);
    this.layout.arrange();
    this.rules.fit();
  }
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    PointPlayHelpView: PointPlayHelpParams;
  }
}
