import { Component } from '../Component';
import type { Node } from '../Node';
import type { TouchEvent } from '../touch/TouchEvent';

export interface SliderOptions {
  knob: Node;
  /** The way of the knob: along x, or y for an upright slider. */
  length: number;
  upright?: boolean;
  progress?: number;
  /** Follows every change, also by code, for the looks. */
  moved?: (progress: number) => void;
  slid?: (progress: number) => void;
}

/** A knob on a rail, 0 to 1. Setting it by code calls nobody, not even from its own event. */
export class Slider extends Component {
  private value: number;

  constructor(private readonly options: SliderOptions) {
    super();
    this.value = options.progress ?? 0;
  }

  get progress(): number {
    return this.value;
  }
  set progress(value: number) {
    this.value = Math.min(1, Math.max(0, value));
    this.placeKnob();
  }

  onSlid(slid: (progress: number) => void): void {
    this.options.slid = slid;
  }

  override onAdded(): void {
    this.placeKnob();
  }

  override onLoad(): void {
    this.node.on('start', this.onTouch, this);
    this.node.on('move', this.onTouch, this);
    for (const kind of ['end', 'cancel'] as const) this.node.on(kind, (event) => event.stop(), this);
  }

  private onTouch(event: TouchEvent): void {
    event.stop();
    const { upright, length, slid } = this.options;
    const point = this.node.toLocal(event);
    this.progress = (upright ? point.y : point.x) / length + 0.5;
    slid?.(this.value);
  }

  private placeKnob(): void {
    const { knob, length, upright } = this.options;
    const way = (this.value - 0.5) * length;
    if (upright) knob.y = way;
    else knob.x = way;
    this.options.moved?.(this.value);
  }
}
