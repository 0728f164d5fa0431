import { Container, WebGLRenderer } from 'pixi.js';
import { director } from './Director';
import { display, fitDisplay } from './display';
import { overlay } from './Overlay';
import { useCamera } from './photograph';
import { touchInput } from './touch/touchInput';

const LONGEST_FRAME = 0.25;

export interface StageOptions {
  parent: HTMLElement;
  /** Frames are stepped by hand, for pictures of a given moment. */
  still?: boolean;
}

/** The browser side of the scene layer: a canvas as large as its parent has room for, its fingers and its frames. */
export class Stage {
  private readonly renderer = new WebGLRenderer();
  private readonly view = new Container();
  /** Ends where the display ends: what waits beside it must not be seen in a window of another shape. */
  private readonly frame = document.createElement('div');
  private scale = 1;

  constructor(private readonly options: StageOptions) {}

  async open(): Promise<void> {
    const { parent } = this.options;
    const ratio = Math.min(globalThis.devicePixelRatio || 1, 2.5);
    fitDisplay(parent.clientWidth, parent.clientHeight, ratio);
    await this.renderer.init({
      canvas: parent.querySelector('canvas') ?? undefined,
      width: parent.clientWidth,
      height: parent.clientHeight,
      resolution: ratio,
      autoDensity: true,
      antialias: true,
      background: 0x16051f,
      // Touches, texts for screen readers and the like are our own: nothing more is fetched for them.
      skipExtensionImports: true,
    });
    Object.assign(this.frame.style, { position: 'absolute', inset: '0', margin: 'auto', overflow: 'hidden' });
    parent.appendChild(this.frame);
    this.frame.appendChild(this.canvas);
    useCamera(this.renderer);
    overlay.open(this.frame);
    this.view.addChild(director.root.view);
    director.start();
    this.fit();
    globalThis.addEventListener('resize', () => this.fit());
    this.listen(this.canvas);
    // Phones take the graphics card away from a page in the background. The renderer brings everything back but keeps
    // some of its beliefs about the old state of the card.
    this.canvas.addEventListener('webglcontextrestored', () => this.renderer.resetState());
    if (!this.options.still) this.run();
  }

  /** Draws the scene as it stands now. */
  draw(): void {
    overlay.follow();
    this.renderer.render(this.view);
  }

  get canvas(): HTMLCanvasElement {
    return this.renderer.canvas;
  }

  /** Screen pixels a design unit, for what is laid over the canvas. */
  get unit(): number {
    return this.scale;
  }

  /** A later resize scales the picture; nothing is laid out again. */
  private fit(): void {
    const { clientWidth, clientHeight } = this.options.parent;
    if (!clientWidth || !clientHeight) return;
    this.scale = Math.min(clientWidth / display.width, clientHeight / display.height);
    const width = Math.min(clientWidth, Math.ceil(display.width * this.scale));
    const height = Math.min(clientHeight, Math.ceil(display.height * this.scale));
    Object.assign(this.frame.style, { width: `${width}px`, height: `${height}px` });
    this.renderer.resize(width, height);
    director.root.view.scale.set(this.scale);
    director.root.view.position.set(0, height);
    this.draw();
  }

  private run(): void {
    let last = performance.now();
    const frame = (now: number) => {
      requestAnimationFrame(frame);
      const dt = Math.min(LONGEST_FRAME, Math.max(0, (now - last) / 1000));
      last = now;
      try {
        director.frame(dt);
      } finally {
        this.draw();
      }
    };
    requestAnimationFrame(frame);
  }

  private listen(canvas: HTMLCanvasElement): void {
    canvas.style.touchAction = 'none';
    const at = (event: PointerEvent): [number, number, number] => {
      const box = canvas.getBoundingClientRect();
      const { position } = director.root.view;
      const x = (event.clientX - box.left - position.x) / this.scale;
      const y = (position.y - (event.clientY - box.top)) / this.scale;
      return [event.pointerId, x, y];
    };
    canvas.addEventListener('pointerdown', (event) => {
      if (event.button > 0) return;
      canvas.setPointerCapture(event.pointerId);
      touchInput.begin(...at(event));
    });
    canvas.addEventListener('pointermove', (event) => touchInput.move(...at(event)));
    canvas.addEventListener('pointerup', (event) => touchInput.end(...at(event)));
    canvas.addEventListener('pointercancel', (event) => touchInput.cancel(event.pointerId));
    canvas.addEventListener(
      'wheel',
      (event) => {
        const [, x, y] = at(event as unknown as PointerEvent);
        touchInput.wheel(x, y, event.deltaY / this.scale);
      },
      { passive: true },
    );
    canvas.addEventListener('contextmenu', (event) => event.preventDefault());
  }
}
