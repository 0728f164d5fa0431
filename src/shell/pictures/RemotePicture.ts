import { g } from '../../core/context';
import { Component, type LoadId, Sprite } from '../../engine';

/** Shows a picture from the content server on its node's sprite; until it is there, or without one, the default. */
export class RemotePicture extends Component {
  private loading?: LoadId;
  private isLoaded = false;

  constructor(
    private readonly defaultPicture = '',
    private readonly isRound = false,
  ) {
    super();
  }

  /** Path on the content server or full address; nothing gives the default back. */
  show(path: string | undefined, defaultPicture = this.defaultPicture): void {
    g.loader.cancel(this.loading);
    this.isLoaded = false;
    const sprite = this.node.component(Sprite);
    if (defaultPicture) sprite.setPicture(defaultPicture);
    if (!path) return;
    this.loading = g.loader.loadPicture(
      path,
      (picture) => {
        if (!this.isValid) return;
        this.isLoaded = true;
        sprite.setPicture(picture);
      },
      this.isRound,
    );
  }

  /** Another default; the player's own picture stays. */
  changeDefault(defaultPicture: string): void {
    if (!this.isLoaded) this.node.component(Sprite).setPicture(defaultPicture);
  }

  override onDestroy(): void {
    g.loader.cancel(this.loading);
  }
}
