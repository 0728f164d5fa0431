import { g } from '../../core/context';
import { Component, type LoadId, type Picture, Sprite } from '../../engine';

/** Shows a picture from the content server on its node's sprite; until it is there, or without one, the default. */
export class RemotePicture extends Component {
  /** Shown, or on its way. */
  private path?: string;
  private shownDefault?: string;
  private loading?: LoadId;
  private isLoaded = false;

  constructor(
    private readonly defaultPicture = '',
    private readonly isRound = false,
  ) {
    super();
  }

  /** Path on the content server or full address; nothing gives the default back. What is there already stays. */
  show(path = '', defaultPicture = this.defaultPicture): void {
    if (path !== this.path) this.load(path);
    else if (this.isLoaded || defaultPicture === this.shownDefault) return;
    this.shownDefault = defaultPicture;
    if (defaultPicture) this.node.component(Sprite).setPicture(defaultPicture);
  }

  private load(path: string): void {
    g.loader.cancel(this.loading);
    this.path = path;
    this.isLoaded = false;
    if (!path) return;
    const show = (picture: Picture) => {
      if (!this.isValid) return;
      this.isLoaded = true;
      this.node.component(Sprite).setPicture(picture);
    };
    // whoever shows it once more tries again
    const failed = () => {
      this.path = undefined;
    };
    this.loading = g.loader.loadPicture(path, show, this.isRound, failed);
  }

  override onDestroy(): void {
    g.loader.cancel(this.loading);
  }
}
