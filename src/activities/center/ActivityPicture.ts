import { g } from '../../core/context';
import { Component, type LoadId, type Node, Sprite } from '../../engine';
import { picture } from '../../kit';
import { offerRetry, withdrawRetry } from '../../shell/loading/loadContent';
import { spinner } from '../../shell/loading/spinner';
import { PANEL } from './ActivityPanel';

/** The picture that the operator has drawn for an activity. */
export class ActivityPicture extends Component {
  private loading?: LoadId;
  /** Of what is shown, or on its way. */
  private path = '';
  private shown?: () => void;

  constructor(private readonly miniLoading: Node) {
    super();
  }

  /** `shown` is called once the picture is there; without one the player is told. Where that is awaited he may ask again. */
  show(path: string, shown?: () => void): void {
    if (!path) {
      tellFailure();
      return;
    }
    this.shown = shown;
    if (path !== this.path) this.load(path);
    // what lies on it was read anew
    else if (!this.miniLoading.active) shown?.();
  }

  private load(path: string): void {
    const { miniLoading } = this;
    this.path = path;
    withdrawRetry(miniLoading);
    miniLoading.active = true;
    g.loader.cancel(this.loading);
    this.loading = g.loader.loadPicture(
      path,
      (loaded) => {
        miniLoading.active = false;
        this.node.component(Sprite).setPicture(loaded);
        this.shown?.();
      },
      false,
      () => {
        miniLoading.active = false;
        this.path = '';
        tellFailure();
        if (this.shown) offerRetry(miniLoading, () => this.load(path));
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
  g.tell('common.imageDownloadFailed');
}
