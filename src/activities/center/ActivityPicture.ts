import { g } from '../../core/context';
import { Component, type LoadId, type Node, Sprite } from '../../engine';
import { picture } from '../../kit';
import { offerRetry, withdrawRetry } from '../../shell/loading/loadContent';
import { spinner } from '../../shell/loading/spinner';
import { PANEL } from './ActivityPanel';

/** The picture that the operator has drawn for an activity. */
export class ActivityPicture extends Component {
  private loading?: LoadId;
  private shown = '';

  constructor(private readonly miniLoading: Node) {
    super();
  }

  /** `shown` is called once the picture is there; without one the player is told. Where that is awaited he may ask again. */
  show(path: string, shown?: () => void): void {
    if (!path) {
      tellFailure();
      return;
    }
    // what lies on it was read anew
    if (path === this.shown) {
      shown?.();
      return;
    }
    withdrawRetry(this.miniLoading);
    this.miniLoading.active = true;
    this.loading = g.loader.loadPicture(
      path,
      (loaded) => {
        this.miniLoading.active = false;
        this.shown = path;
        this.node.component(Sprite).setPicture(loaded);
        shown?.();
      },
      false,
      () => {
        this.miniLoading.active = false;
        tellFailure();
        if (shown) offerRetry(this.miniLoading, () => this.show(path, shown));
      },
    );
  }

  override onDestroy(): void {
    g.loader.cancel(this.loading);
  }
}

export function activityPicture({ width, height } = PANEL): ActivityPicture {
  const miniLoading = spinner();
  const part = new ActivityPicture(miniLoading);
  picture('', { name: 'picture', width, height, components: [part], children: [miniLoading] });
  return part;
}

function tellFailure(): void {
  g.ui.showTopTip(g.lang.getContent('common.imageDownloadFailed'));
}
