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

/** Fields of the library that its own type keeps to itself. */
interface Turning {
  _rotation: number;
  _skew: { _x: number; _y: number };
  _cx: number;
  _sx: number;
  _cy: number;
  _sy: number;
}

/** Most pictures turn without being skewed: that takes half of the sines the library works out for every turn. */
function updateSkew(this: Turning): void {
  const { _rotation: rotation, _skew: skew } = this;
  this._cx = Math.cos(rotation + skew._y);
  this._sx = Math.sin(rotation + skew._y);
  const isSkewed = skew._x !== 0 || skew._y !== 0;
  this._cy = isSkewed ? -Math.sin(rotation - skew._x) : -this._sx;
  this._sy = isSkewed ? Math.cos(rotation - skew._x) : this._cx;
}
Object.defineProperty(PictureView.prototype, '_updateSkew', { value: updateSkew });
