/** How often something makes the graphics card draw. */
export function countDraws(draw: () => void): number {
  const prototype = WebGL2RenderingContext.prototype;
  const { drawElements } = prototype;
  let draws = 0;
  prototype.drawElements = function (...args) {
    draws++;
    drawElements.apply(this, args);
  };
  draw();
  prototype.drawElements = drawElements;
  return draws;
}
