import { Sprite as PixiSprite, type Texture } from 'pixi.js';

/**
 * A picture drawn at any size without scaling what hangs below it, so that a node with a picture costs one drawing
 * object only.
 */
export class PictureView extends PixiSprite {
  constructor() {
    super();
    this.allowChildren = true;
  }

  show(texture: Texture, width: number, height: number, anchorX: number, anchorY: number): void {
    const bounds = this.visualBounds;
    bounds.minX = -anchorX * width;
    bounds.maxX = bounds.minX + width;
    bounds.minY = (anchorY - 1) * height;
    bounds.maxY = bounds.minY + height;
    this.texture = texture;
    this.onViewUpdate();
  }

  /** Asked for in every frame: `show` has worked them out. */
  override get visualBounds() {
    return this['_visualBounds'] as { minX: number; maxX: number; minY: number; maxY: number };
  }

  override updateBounds(): void {
    Object.assign(this['_bounds'], this.visualBounds);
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
