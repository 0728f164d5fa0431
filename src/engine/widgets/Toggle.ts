import { Component } from '../Component';
import type { TouchEvent } from '../touch/TouchEvent';
import { Button } from './Button';
import { Sprite } from './Sprite';

export interface ToggleOptions {
  on: string;
  off: string;
  isChecked?: boolean;
  changed?: (isChecked: boolean) => void;
}

/** A switch or check box: two pictures, changed by a tap. Setting it by code calls nobody. */
export class Toggle extends Component {
  private checked: boolean;

  constructor(private readonly options: ToggleOptions) {
    super();
    this.checked = options.isChecked ?? false;
  }

  get isChecked(): boolean {
    return this.checked;
  }
  set isChecked(value: boolean) {
    this.checked = value;
    this.draw();
  }

  onChanged(changed: (isChecked: boolean) => void): void {
    this.options.changed = changed;
  }

  override onLoad(): void {
    this.draw();
    this.node.on('start', (event) => event.stop(), this);
    this.node.on('end', this.onTouchEnd, this);
  }

  private onTouchEnd(event: TouchEvent): void {
    event.stop();
    if (!event.dragged) Button.carryOut(() => this.flip());
  }

  /** As a tap on it does, for whatever else may be tapped in its place. */
  flip(): void {
    this.isChecked = !this.checked;
    this.options.changed?.(this.checked);
  }

  private draw(): void {
    this.node.getComponent(Sprite)?.setPicture(this.checked ? this.options.on : this.options.off);
  }
}
