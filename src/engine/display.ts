/** The size every screen is designed for; all of it is always visible. */
export const DESIGN_WIDTH = 960;
export const DESIGN_HEIGHT = 640;

/** The visible size in design units, fixed at start-up. A later resize scales the picture. */
export const display = {
  width: DESIGN_WIDTH,
  height: DESIGN_HEIGHT,
  /** The window in drawn pixels, as operators like to know it. */
  resolution: `${DESIGN_WIDTH}x${DESIGN_HEIGHT}`,
  /** Pixels a unit, for texts drawn at run time. */
  textResolution: 2,
};

/**
 * Shows the whole design area; the longer side of the window shows more. Every screen lies: a phone that is held upright
 * gets the size it has once it is turned.
 */
export function fitDisplay(windowWidth: number, windowHeight: number, pixelRatio = 1): void {
  const width = Math.max(windowWidth, windowHeight);
  const height = Math.min(windowWidth, windowHeight);
  const scale = Math.min(width / DESIGN_WIDTH, height / DESIGN_HEIGHT);
  display.width = Math.round(width / scale);
  display.height = Math.round(height / scale);
  display.resolution = `${Math.round(windowWidth * pixelRatio)}x${Math.round(windowHeight * pixelRatio)}`;
  display.textResolution = Math.min(3, Math.max(1, Math.ceil(scale * pixelRatio * 2) / 2));
}
