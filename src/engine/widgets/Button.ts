import type { Playing } from '../actions/Action';
import { easing } from '../actions/easing';
import { scaleTo } from '../actions/tweens';
import { Component } from '../Component';
import type { TouchEvent } from '../touch/TouchEvent';
import { changeMeaning } from '../touch/TouchMap';
import { Label } from './Label';
import { Sprite } from './Sprite';

export interface ButtonOptions {
  click?: () => void;
  /** Picture while a finger is on it. Without one the button shrinks a little. */
  pressed?: string;
  /** Picture while it can't be used. */
  disabled?: string;
  /** How far the label sinks with the pressed face. */
  sink?: number;
  pressScale?: number;
  interactable?: boolean;
  /** Hears when it can no longer be used, or can again, to change what lies on it. */
  usableChanged?: (button: Button) => void;
}

const PRESS_TIME = 0.06;
const RELEASE_TIME = 0.12;

/** Answers a tap. The touch ends here: nothing below or behind hears it. */
export class Button extends Component {
  /** Carries out every click of every button and switch; the app's click sound goes with those that make none. */
  static carryOut = (click: () => void): void => click();

  private readonly options: ButtonOptions;
  private usable: boolean;
  private shownUsable = true;
  private pressed = false;
  private normalPicture = '';
  private restScale = 1;
  private playing?: Playing;

  constructor(options: ButtonOptions | (() => void) = {}) {
    super();
    this.options = typeof options === 'function' ? { click: options } : options;
    this.usable = this.options.interactable ?? true;
  }

  /** The word on it, in a child called "label". */
  get label(): Label {
    return this.node.get('label').component(Label);
  }

  /** Whether it can be pressed; apart from being visible. */
  get interactable(): boolean {
    return this.usable;
  }
  set interactable(value: boolean) {
    if (value === this.usable) return;
    this.usable = value;
    if (!value) this.release();
    this.showUsable();
  }

  onClick(click: () => void): void {
    this.options.click = click;
  }

  /** Another face, for a button that changes its meaning. */
  usePictures(pictures: { normal: string; pressed?: string; disabled?: string }): void {
    if (pictures.normal !== this.normalPicture) changeMeaning(this.node);
    this.normalPicture = pictures.normal;
    this.options.pressed = pictures.pressed;
    this.options.disabled = pictures.disabled ?? this.options.disabled;
    this.node.getComponent(Sprite)?.setPicture(pictures.normal);
    this.showUsable();
  }

  /** Acts as if it had been tapped. */
  click(): void {
    Button.carryOut(() => this.options.click?.());
  }

  override onLoad(): void {
    // one that was dressed before it was first shown may wear its disabled picture by now
    this.normalPicture ||= this.node.getComponent(Sprite)?.picturePath ?? '';
    this.restScale = this.node.scale;
    this.showUsable();
    this.node.on('start', this.onTouchStart, this);
    this.node.on('move', this.onTouchMove, this);
    this.node.on('end', this.onTouchEnd, this);
    this.node.on('cancel', this.onTouchCancel, this);
  }

  override onDisable(): void {
    this.release();
  }

  private onTouchStart(event: TouchEvent): void {
    event.stop();
    if (!this.usable || this.pressed) return;
    this.pressed = true;
    this.showPressed(true);
  }

  private onTouchMove(event: TouchEvent): void {
    event.stop();
    if (event.dragged) this.release();
  }

  private onTouchEnd(event: TouchEvent): void {
    event.stop();
    const clicked = this.pressed && !event.dragged;
    this.release();
    if (clicked && this.usable) this.click();
  }

  private onTouchCancel(event: TouchEvent): void {
    event.stop();
    this.release();
  }

  private release(): void {
    if (!this.pressed) return;
    this.pressed = false;
    this.showPressed(false);
  }

  private showPressed(down: boolean): void {
    const { pressed, sink = 0, pressScale = 0.9 } = this.options;
    if (pressed) {
      this.node.getComponent(Sprite)?.setPicture(down ? pressed : this.normalPicture);
      for (const child of this.node.children) child.y += down ? -sink : sink;
      return;
    }
    // it may have been laid out anew since the last press
    if (down && this.playing?.done !== false) this.restScale = this.node.scale;
    this.node.stop(this.playing);
    if (!this.node.isLive) {
      this.node.scale = this.restScale;
      return;
    }
    this.playing = this.node.run(
      down
        ? scaleTo(PRESS_TIME, this.restScale * pressScale)
        : scaleTo(RELEASE_TIME, this.restScale).ease(easing.backOut),
    );
  }

  /** A disabled button shows its own picture for that, or a child named "shade". */
  private showUsable(): void {
    const { disabled } = this.options;
    if (disabled && this.normalPicture) {
      this.node.getComponent(Sprite)?.setPicture(this.usable ? this.normalPicture : disabled);
    }
    const shade = this.node.getChild('shade');
    if (shade) shade.active = !this.usable;
    if (this.usable === this.shownUsable) return;
    this.shownUsable = this.usable;
    this.options.usableChanged?.(this);
  }
}
