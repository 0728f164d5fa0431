import { Component } from '../Component';
import { overlay, units } from '../Overlay';
import type { TouchEvent } from '../touch/TouchEvent';
import { touchInput } from '../touch/touchInput';
import type { Label } from './Label';

export interface EditBoxOptions {
  /** Shows the text while nobody types; lies in the box's node. */
  label: Label;
  placeholder?: string;
  maxLength?: number;
  /** Shows dots. */
  isPassword?: boolean;
  isMultiline?: boolean;
  /** The phone's number keys. */
  isNumeric?: boolean;
  began?: () => void;
  changed?: (text: string) => void;
  ended?: (text: string) => void;
  /** The enter key of a one-line box. */
  submitted?: (text: string) => void;
}

const HINT = 0x8a5438;
/** How browsers mark a key that a composing keyboard keeps to itself, for a sign of several strokes. */
const COMPOSING = 229;

type Field = HTMLInputElement | HTMLTextAreaElement;

/** A text that the player writes. While he does, a real text field of the page lies over it. */
export class EditBox extends Component {
  private static current?: EditBox;
  /** All on the display, in the order they came. */
  private static readonly shown = new Set<EditBox>();

  /** Whether anything is being typed just now. */
  static get isEditing(): boolean {
    return EditBox.current !== undefined;
  }

  /** Puts the keyboard away; tells whether there was one. */
  static endEditing(): boolean {
    const { current } = EditBox;
    current?.blur();
    return current !== undefined;
  }

  private value = '';
  private field?: Field;
  private readonly textColor: number;

  constructor(private readonly options: EditBoxOptions) {
    super();
    this.textColor = options.label.color;
  }

  get text(): string {
    return this.value;
  }
  set text(text: string) {
    this.value = this.limited(text);
    if (this.field) this.field.value = this.value;
    this.draw();
  }

  get placeholder(): string {
    return this.options.placeholder ?? '';
  }
  set placeholder(text: string) {
    this.options.placeholder = text;
    if (this.field) this.field.placeholder = text;
    this.draw();
  }

  get isFocused(): boolean {
    return EditBox.current === this;
  }

  listen(events: Pick<EditBoxOptions, 'began' | 'changed' | 'ended' | 'submitted'>): void {
    Object.assign(this.options, events);
  }

  override onLoad(): void {
    this.node.on('start', (event) => event.stop(), this);
    this.node.on('end', this.onTouchEnd, this);
    this.draw();
  }

  override onEnable(): void {
    EditBox.shown.add(this);
  }

  override onDisable(): void {
    EditBox.shown.delete(this);
    this.blur();
  }

  focus(): void {
    if (this.isFocused) return;
    EditBox.endEditing();
    EditBox.current = this;
    if (overlay.isThere) this.openField();
    this.draw();
    this.options.began?.();
  }

  blur(): void {
    if (!this.isFocused) return;
    EditBox.current = undefined;
    this.closeField();
    this.draw();
    this.options.ended?.(this.value);
  }

  /** What a keyboard does. */
  type(text: string): void {
    this.focus();
    this.text = this.value + text;
    this.options.changed?.(this.value);
  }

  submit(): void {
    this.blur();
    this.options.submitted?.(this.value);
  }

  /** To the next field that a finger reaches, or the one before; after the last comes the first. */
  focusNext(isBack = false): void {
    const boxes = [...EditBox.shown].filter((box) => box === this || box.isInReach);
    const step = isBack ? boxes.length - 1 : 1;
    boxes[(boxes.indexOf(this) + step) % boxes.length]!.focus();
  }

  private get isInReach(): boolean {
    const { node } = this;
    const { x, y } = node.toWorld({ x: (0.5 - node.anchorX) * node.width, y: (0.5 - node.anchorY) * node.height });
    return touchInput.targetAt(x, y) === node;
  }

  private onTouchEnd(event: TouchEvent): void {
    event.stop();
    if (!event.dragged) this.focus();
  }

  private limited(text: string): string {
    const line = this.options.isMultiline ? text : text.replace(/[\r\n]+/g, ' ');
    return [...line].slice(0, this.options.maxLength).join('');
  }

  private draw(): void {
    const { label, placeholder = '', isPassword } = this.options;
    label.node.active = !this.field;
    label.color = this.value ? this.textColor : HINT;
    label.text = this.value ? (isPassword ? '•'.repeat([...this.value].length) : this.value) : placeholder;
  }

  private openField(): void {
    const { isMultiline, isPassword, isNumeric, maxLength, placeholder = '', label } = this.options;
    const field: Field = document.createElement(isMultiline ? 'textarea' : 'input');
    if (field instanceof HTMLInputElement) {
      field.type = isPassword ? 'password' : 'text';
      field.enterKeyHint = 'done';
    }
    if (isNumeric) field.inputMode = 'numeric';
    if (maxLength) field.maxLength = maxLength;
    field.placeholder = placeholder;
    field.value = this.value;
    field.autocomplete = 'off';
    field.spellcheck = false;
    Object.assign(field.style, {
      border: '0',
      outline: '0',
      resize: 'none',
      background: 'transparent',
      padding: `${units(isMultiline ? 12 : 0)} ${units(16)}`,
      textAlign: label.align ?? 'center',
      font: `800 ${units(label.size)}/1.25 Nunito, sans-serif`,
      color: `#${this.textColor.toString(16).padStart(6, '0')}`,
    });
    field.addEventListener('input', () => {
      this.value = this.limited(field.value);
      if (field.value !== this.value) field.value = this.value;
      this.options.changed?.(this.value);
    });
    field.addEventListener('blur', () => this.blur());
    field.addEventListener('keydown', (event) => {
      const { key, keyCode, shiftKey } = event as KeyboardEvent;
      if (keyCode === COMPOSING) return;
      if (key === 'Enter' && !isMultiline) this.submit();
      if (key !== 'Tab') return;
      event.preventDefault();
      this.focusNext(shiftKey);
    });
    this.field = field;
    overlay.put(field, this.node);
    field.focus();
  }

  private closeField(): void {
    const { field } = this;
    this.field = undefined;
    if (field) overlay.remove(field);
  }
}
