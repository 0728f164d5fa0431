// the library writes no code at run time then, which strict pages forbid
import 'pixi.js/unsafe-eval';
import { Container, WebGLRenderer } from 'pixi.js';
import { director } from './Director';
import { display } from './display';
import { overlay } from './Overlay';
import { useCamera } from './photograph';
import { PictureFile } from './resources/PictureFile';
import { touchInput } from './touch/touchInput';
import { EditBox } from './widgets/EditBox';

const LONGEST_FRAME = 0.25;
/** Displays that show more than a hundred pictures a second get every other one: nobody sees more, and a phone grows hot. */
const SHORTEST_FRAME = 0.0095;
const SHARPEST = 2.5;
/** A window that is drawn larger changes in many steps. */
const WINDOW_RESTS_AFTER = 250;
const KEYBOARD_GONE_AFTER = 600;
/** What has to be fetched for it comes when it comes. */
const LONGEST_RETURN = 1500;

export interface StageOptions {
  parent: HTMLElement;
  /** Frames are stepped by hand, for pictures of a given moment. */
  still?: boolean;
}

/** The browser side of the scene layer: a canvas as large as its parent has room for, its fingers and its frames. */
export class Stage {
  private readonly renderer = new WebGLRenderer();
  private readonly view = new Container();
  /** Ends where what may be seen ends, also in a window of another shape. */
  private readonly frame = document.createElement('div');
  private scale = 1;
  /** What the picture was fitted for. */
  private fitted = '';
  private pageWidth = 0;
  /** How often the pictures are on their way back to the graphics card: it may get lost again meanwhile. */
  private returning = 0;
  private measuring?: ReturnType<typeof setTimeout>;

  constructor(private readonly options: StageOptions) {}

  async open(): Promise<void> {
    const { parent } = this.options;
    const { clientWidth: width, clientHeight: height } = parent;
    display.follow(width, height, pixelRatio());
    await this.renderer.init({
      canvas: parent.querySelector('canvas') ?? undefined,
      width,
      height,
      resolution: pixelRatio(),
      antialias: true,
      background: 0x16051f,
      // Touches, texts for screen readers and the like are our own: nothing more is fetched for them.
      skipExtensionImports: true,
    });
    Object.assign(this.frame.style, { position: 'absolute', overflow: 'hidden' });
    parent.appendChild(this.frame);
    this.frame.appendChild(this.canvas);
    useCamera(this.renderer);
    overlay.open(this.frame);
    this.view.addChild(director.root.view);
    director.start();
    this.draw();
    globalThis.addEventListener('resize', () => this.onResize());
    this.frame.addEventListener('focusout', () => this.measureIn(KEYBOARD_GONE_AFTER));
    this.listen(this.canvas);
    // Phones take the graphics card away from a page in the background. The renderer brings everything back but keeps
    // some of its beliefs about the old state of the card.
    this.canvas.addEventListener('webglcontextrestored', () => {
      this.renderer.resetState();
      this.returning++;
      const enough = new Promise((draw) => setTimeout(draw, LONGEST_RETURN));
      void Promise.race([PictureFile.unpackAgain(), enough]).then(() => this.returning--);
    });
    if (!this.options.still) this.run();
  }

  /** Draws the scene as it stands now. */
  draw(): void {
    if (this.fitted !== sizes()) this.fit();
    overlay.follow();
    if (!this.returning && !this.renderer.context.isLost) this.renderer.render(this.view);
  }

  get canvas(): HTMLCanvasElement {
    return this.renderer.canvas;
  }

  /** What stands is scaled at once; the display follows when the window rests. */
  private onResize(): void {
    // a keyboard that makes the page lower lies over the picture: the field in use is lifted above it
    if (EditBox.isEditing && this.options.parent.clientWidth === this.pageWidth) return;
    this.fit();
    this.draw();
    this.measureIn(WINDOW_RESTS_AFTER);
  }

  private measureIn(ms: number): void {
    clearTimeout(this.measuring);
    this.measuring = setTimeout(() => {
      const { clientWidth, clientHeight } = this.options.parent;
      if (EditBox.isEditing) return;
      display.follow(clientWidth, clientHeight, pixelRatio());
      this.fit();
    }, ms);
  }

  /** Shows all that may be seen in the middle of the page, as large as it goes. */
  private fit(): void {
    const { clientWidth, clientHeight } = this.options.parent;
    if (!clientWidth || !clientHeight) return;
    this.pageWidth = clientWidth;
    this.fitted = sizes();
    const shown = display.page;
    this.scale = Math.min(clientWidth / shown.width, clientHeight / shown.height);
    const width = Math.min(clientWidth, Math.ceil(shown.width * this.scale));
    const height = Math.min(clientHeight, Math.ceil(shown.height * this.scale));
    const place = { left: (clientWidth - width) / 2, top: (clientHeight - height) / 2, width, height };
    for (const [side, length] of Object.entries(place)) this.frame.style.setProperty(side, `${length}px`);
    const ratio = pixelRatio();
    this.renderer.resize(width, height, ratio);
    // the renderer would keep the old size of a canvas that has as many pixels as before, as when the browser zooms
    const { canvas } = this;
    canvas.style.width = `${canvas.width / ratio}px`;
    canvas.style.height = `${canvas.height / ratio}px`;
    director.root.view.scale.set(this.scale);
    const beside = ((shown.width - display.width) / 2) * this.scale;
    const below = ((shown.height - display.height) / 2) * this.scale;
    director.root.view.position.set(beside, height - below);
  }

  private run(): void {
    let last = performance.now();
    const frame = (now: number) => {
      requestAnimationFrame(frame);
      const passed = (now - last) / 1000;
      if (passed > 0 && passed < SHORTEST_FRAME) return;
      const dt = Math.min(LONGEST_FRAME, Math.max(0, passed));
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

const pixelRatio = (): number => Math.min(globalThis.devicePixelRatio || 1, SHARPEST);

const sizes = (): string =>
  [display.width, display.height, display.page.width, display.page.height, pixelRatio()].join();
