import { Container, Graphics } from 'pixi.js';
import { Content } from './Content';

/** Coordinates count from the node's anchor, y upwards; angles are degrees clockwise from the top. */
export type ShapeSpec =
  | { kind: 'rect'; width: number; height: number; x?: number; y?: number; radius?: number; fill?: Paint; line?: Line }
  | { kind: 'circle'; radius: number; x?: number; y?: number; fill?: Paint; line?: Line }
  | { kind: 'arc'; radius: number; from: number; to: number; x?: number; y?: number; line: Line }
  | { kind: 'path'; points: readonly number[]; closed?: boolean; fill?: Paint; line?: Line };

export type Paint = number | { color: number; alpha: number };
export interface Line {
  width: number;
  color: number;
  alpha?: number;
}

/** Plain shapes drawn by code: dimming covers, clock rings, lines. */
export class Shape extends Content {
  private specs: readonly ShapeSpec[];

  constructor(...specs: ShapeSpec[]) {
    super();
    this.specs = specs;
  }

  draw(...specs: ShapeSpec[]): void {
    this.specs = specs;
    if (!this.canDraw) return;
    this.redraw();
    // what changes its shape again and again would have everything around it sorted anew each time
    this.content!.enableRenderGroup();
  }

  refresh(): void {
    if (!this.content) this.redraw();
    this.content!.tint = this.node.color;
  }

  private redraw(): void {
    // the pen itself as a drawing group would be faded and tinted twice
    if (!this.content) this.setContent(new Container({ children: [new Graphics()] }));
    const pen = this.content!.children[0] as Graphics;
    pen.clear();
    for (const spec of this.specs) {
      trace(pen, spec);
      if ('fill' in spec && spec.fill !== undefined) pen.fill(spec.fill);
      if (spec.line) pen.stroke({ ...spec.line, cap: 'round', join: 'round' });
    }
  }
}

function trace(pen: Graphics, spec: ShapeSpec): void {
  if (spec.kind === 'path') {
    pen.poly(
      spec.points.map((value, i) => (i % 2 ? -value : value)),
      spec.closed ?? true,
    );
    return;
  }
  const { x = 0, y = 0 } = spec;
  if (spec.kind === 'rect') {
    pen.roundRect(x - spec.width / 2, -y - spec.height / 2, spec.width, spec.height, spec.radius ?? 0);
  } else if (spec.kind === 'circle') {
    pen.circle(x, -y, spec.radius);
  } else {
    const from = ((spec.from - 90) * Math.PI) / 180;
    const to = ((spec.to - 90) * Math.PI) / 180;
    pen.moveTo(x + Math.cos(from) * spec.radius, -y + Math.sin(from) * spec.radius);
    pen.arc(x, -y, spec.radius, from, to);
  }
}
