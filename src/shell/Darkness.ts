import { call, director, display, fadeOut, Node, Shape, type ShapeSpec, sequence } from '../engine';
import { COLOR } from '../kit';

const DAWN = 0.12;

/**
 * Dims the whole page and gives its node that size, also while the page changes its shape. When it goes, a shadow that
 * takes no taps fades after it.
 */
export class Darkness extends Shape {
  private static shadow?: Node;

  constructor(private readonly alpha: number) {
    super();
  }

  /** It isn't twice as dark between two of them. */
  override onEnable(): void {
    Darkness.shadow?.destroy();
    this.update();
  }

  override onDisable(): void {
    const { node } = this;
    const { width, height, opacity } = node;
    let branch: Node | null = node;
    while (branch && branch.parent !== director.root) branch = branch.parent;
    if (!branch) return;
    const { x, y } = node.toWorld({ x: 0, y: 0 });
    const shadow = new Node({ name: 'shadow', x, y, opacity, components: [new Shape(this.look(width, height))] });
    director.root.addChild(shadow, branch.z);
    shadow.run(
      sequence(
        fadeOut(DAWN),
        call(() => shadow.destroy()),
      ),
    );
    Darkness.shadow = shadow;
  }

  override update(): void {
    const { width, height } = display.page;
    if (width === this.node.width && height === this.node.height) return;
    this.node.setSize(width, height);
    this.draw(this.look(width, height));
  }

  private look(width: number, height: number): ShapeSpec {
    return { kind: 'rect', width, height, fill: { color: COLOR.night, alpha: this.alpha } };
  }
}
