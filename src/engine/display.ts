/** The size every screen is designed for; all of it is always visible. */
export const DESIGN_WIDTH = 960;
export const DESIGN_HEIGHT = 640;

/** Differences that nobody sees are not worth a new scene. */
const TOLERANCE = 0.02;

/** In design units. */
interface Size {
  readonly width: number;
  readonly height: number;
}

export interface DisplaySize extends Size {
  /** Pixels a unit, for texts drawn at run time. */
  readonly textResolution: number;
}

/**
 * The visible size, for which everything is laid out once, when it is built. The window may change at any time: what
 * stands is scaled then, and the next scene gets the new size. Who outlives scenes looks here whenever he shows himself.
 */
export class Display implements DisplaySize {
  /** Of all that is built now. */
  now: DisplaySize = { width: DESIGN_WIDTH, height: DESIGN_HEIGHT, textResolution: 2 };
  /** Of the next scene. */
  next = this.now;
  /** The window in drawn pixels, as operators like to know it. */
  resolution = `${DESIGN_WIDTH}x${DESIGN_HEIGHT}`;
  private hasWindow = false;

  get width(): number {
    return this.now.width;
  }
  get height(): number {
    return this.now.height;
  }
  get textResolution(): number {
    return this.now.textResolution;
  }

  /** The window has this size, in the page's pixels. */
  follow(width: number, height: number, pixelRatio = 1): void {
    this.resolution = `${Math.round(width * pixelRatio)}x${Math.round(height * pixelRatio)}`;
    // a phone that is turned upright comes back as it was, a window on a desk stays; a page that nobody sees has no size
    const isTurned = this.hasWindow && height > width && !hasMouse();
    if (isTurned || width * height === 0) return;
    this.hasWindow = true;
    this.next = sizeFor(width, height, pixelRatio);
  }

  /** The scene that stands leaves a part of the window empty, or could be sharper. */
  get isOutgrown(): boolean {
    const { now, next } = this;
    const differs = (side: 'width' | 'height') => Math.abs(next[side] / now[side] - 1) > TOLERANCE;
    return differs('width') || differs('height') || next.textResolution > now.textResolution;
  }

  /** The page in the units of what is built now: larger than the display from a change of the window to the next scene. */
  get page(): Size {
    const { now, next } = this;
    const scale = Math.max(now.width / next.width, now.height / next.height);
    return { width: next.width * scale, height: next.height * scale };
  }

  /** Builds something for a display of this size. */
  during<Built>(size: DisplaySize, build: () => Built): Built {
    const { now } = this;
    this.now = size;
    try {
      return build();
    } finally {
      this.now = now;
    }
  }
}

export const display = new Display();

const hasMouse = (): boolean => !!globalThis.matchMedia?.('(pointer: fine)').matches;

/**
 * Shows the whole design area; the longer side of the window shows more. Every screen lies: a phone that is held upright
 * gets the size it has once it is turned.
 */
function sizeFor(windowWidth: number, windowHeight: number, pixelRatio: number): DisplaySize {
  const width = Math.max(windowWidth, windowHeight);
  const height = Math.min(windowWidth, windowHeight);
  const scale = Math.min(width / DESIGN_WIDTH, height / DESIGN_HEIGHT);
  return {
    width: Math.round(width / scale),
    height: Math.round(height / scale),
    textResolution: Math.min(3, Math.max(1, Math.ceil(scale * pixelRatio * 2) / 2)),
  };
}
