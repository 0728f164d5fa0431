import { Sprite as PixiSprite, type Texture } from 'pixi.js';

/**
 * A picture drawn at any size without scaling what hangs below it, so that a node with a picture costs one drawing
 * object only.
 */
export class PictureView extends PixiSprite {
  private drawnWidth = 0;
  private drawnHeight = 0;

  constructor() {
    super();
    this.allowChildren = true;
  }

  show(texture: Texture, width: number, height: number, anchorX: number, anchorY: number): void {
    this.drawnWidth = width;
    this.drawnHeight = height;
    if (this.texture !== texture) this.texture = texture;
    if (this.anchor.x !== anchorX || this.anchor.y !== 1 - anchorY) this.anchor.set(anchorX, 1 - anchorY);
    else this.onViewUpdate();
  }

  override get visualBounds() {
    const bounds = this['_visualBounds'] as { minX: number; maxX: number; minY: number; maxY: number };
    bounds.minX = -this.anchor.x * this.drawnWidth;
    bounds.maxX = bounds.minX + this.drawnWidth;
    bounds.minY = -this.anchor.y * this.drawnHeight;
    bounds.maxY = bounds.minY + this.drawnHeight;
    return bounds;
  }

  override updateBounds(): void {
    const { minX, maxX, minY, maxY } = this.visualBounds;
    const bounds = this['_bounds'] as { minX: number; maxX: number; minY: number; maxY: number };
    bounds.minX = minX;
    bounds.maxX = maxX;
    bounds.minY = minY;
    bounds.maxY = maxY;
  }
}
