import { Container, NineSliceSprite, Texture } from 'pixi.js';
import { type LoadId, loader } from '../resources/Loader';
import { type Picture, pictures } from '../resources/pictures';
import { Content } from './Content';
import { PictureView } from './PictureView';

export type Insets = readonly [left: number, right: number, top: number, bottom: number];

export interface SpriteOptions {
  /** The node keeps its size and the picture is stretched to it; otherwise the node takes the picture's size. */
  fixedSize?: boolean;
  /** As large as it fits into that size: what people send has any shape. */
  keepsShape?: boolean;
  /** Corners that are not stretched; pictures made as frames bring their own. */
  insets?: Insets | 'none';
}

/** A picture: packaged ones by path, or any loaded one. */
export class Sprite extends Content {
  private path = '';
  private picture?: Picture;
  private readonly ownInsets?: Insets | 'none';
  private readonly keepsShape: boolean;
  /** Unknown until the sprite comes to its node: a node with a size keeps it. */
  private sizeIsFixed?: boolean;
  private loading?: LoadId;

  constructor(path = '', options: SpriteOptions = {}) {
    super();
    this.path = path;
    this.sizeIsFixed = options.fixedSize || undefined;
    this.ownInsets = options.insets;
    this.keepsShape = options.keepsShape ?? false;
  }

  override onAdded(): void {
    this.sizeIsFixed ??= this.node.width > 0 && this.node.height > 0;
    super.onAdded();
    if (this.path && !this.picture) this.setPicture(this.path);
  }

  /** The path of a packaged picture, a loaded picture, or nothing. */
  setPicture(next: string | Picture | undefined): void {
    loader.cancel(this.loading);
    this.loading = undefined;
    if (typeof next !== 'string') {
      this.path = '';
      this.show(next);
      return;
    }
    this.path = next;
    const ready = next ? pictures.get(next) : undefined;
    if (ready || !next) {
      this.show(ready);
      return;
    }
    const frame = pictures.frame(next);
    if (frame && !this.sizeIsFixed) this.node.setSize(frame.width, frame.height);
    this.loading = loader.load('picture', next, (picture) => {
      this.loading = undefined;
      if (!this.isValid) return;
      this.show(picture);
      const again = () => this.path === next && !this.picture && this.setPicture(next);
      if (frame && !picture) this.scheduleOnce(again, pictures.untilNextTry(frame));
    });
  }

  get picturePath(): string {
    return this.path;
  }

  /** What it shows at the moment, to show it elsewhere as well. */
  get shown(): Picture | undefined {
    return this.picture;
  }

  get insets(): Insets | undefined {
    return this.ownInsets === 'none' ? undefined : (this.ownInsets ?? this.picture?.insets);
  }

  refresh(): void {
    if (!this.canDraw) return;
    const { picture, node } = this;
    if (!picture) {
      if (this.content) this.content.visible = false;
      if (node.view instanceof PictureView) node.view.show(Texture.EMPTY, 0, 0, 0.5, 0.5);
      return;
    }
    if (this.insets) this.drawSliced(picture, this.insets);
    else if (node.color !== 0xffffff || this.content) this.drawApart(picture);
    else this.drawMerged(picture);
  }

  override onDestroy(): void {
    loader.cancel(this.loading);
    super.onDestroy();
  }

  override endLife(): void {
    super.endLife();
    this.picture?.file.leave();
    this.picture = undefined;
  }

  private show(picture: Picture | undefined): void {
    picture?.file.use();
    this.picture?.file.leave();
    this.picture = picture;
    if (picture && !this.sizeIsFixed) this.node.setSize(picture.width, picture.height);
    this.refresh();
  }

  /** The usual case: the node's own drawing object is the picture. */
  private drawMerged(picture: Picture): void {
    const { node } = this;
    if (!(node.view instanceof PictureView)) node.replaceView(new PictureView());
    this.fill(node.view as PictureView, picture);
  }

  /** A tint would colour the children too, so the picture becomes an object of its own. */
  private drawApart(picture: Picture): void {
    const { node } = this;
    this.leaveMerged();
    if (!(this.content instanceof PictureView)) this.setContent(new PictureView());
    const view = this.content as PictureView;
    view.visible = true;
    view.tint = node.color;
    this.fill(view, picture);
  }

  private fill(view: PictureView, picture: Picture): void {
    const { width, height, anchorX, anchorY } = this.node;
    const scale = this.keepsShape && Math.min(width / picture.width, height / picture.height);
    if (scale) view.show(picture.texture, picture.width * scale, picture.height * scale, anchorX, anchorY);
    else view.show(picture.texture, width, height, anchorX, anchorY);
  }

  private drawSliced(picture: Picture, insets: Insets): void {
    const { node } = this;
    this.leaveMerged();
    if (!(this.content instanceof NineSliceSprite)) this.setContent(new NineSliceSprite(picture.texture));
    const view = this.content as NineSliceSprite;
    const [left, right, top, bottom] = insets;
    view.visible = true;
    view.texture = picture.texture;
    view.leftWidth = left;
    view.rightWidth = right;
    view.topHeight = top;
    view.bottomHeight = bottom;
    view.width = node.width;
    view.height = node.height;
    view.tint = node.color;
    view.position.set(-node.anchorX * node.width, -(1 - node.anchorY) * node.height);
  }

  private leaveMerged(): void {
    if (this.node.view instanceof PictureView) this.node.replaceView(new Container());
  }
}
