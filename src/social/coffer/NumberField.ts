/*
 * Draws a field for typed text with a prompt, a blinking cursor and a clear button. It takes no
 * keys itself: its owner sets `text` and `isSelected`, and each setter redraws the label, the
 * button and the cursor's place. `numberField` builds the nodes, wires the touches to the owner's
 * callbacks and returns the component rather than its node.
 */
import {
  Button,
  Component,
  delay,
  fadeIn,
  fadeOut,
  type Label,
  Node,
  repeatForever,
  Shape,
  sequence,
} from '../../engine';
import { COLOR, frame, title } from '../../kit';

interface NumberFieldParts {
  label: Label;
  cursor: Node;
  clear: Node;
  prompt: string;
}

const PADDING = 18;
const CLEAR = 56;
const CURSOR_GAP = 5;
const BLINK = { fade: 0.1, stay: 0.5 };

/** Shows what is typed on the keypad below it, and with a blinking cursor that the next digit comes here. */
export class NumberField extends Component {
  /**
   * What the owner reads back; the label may be showing the prompt instead.
   */
  private typed = '';
  private isChosen = false;

  constructor(private readonly parts: NumberFieldParts) {
    super();
  }

  get text(): string {
    return this.typed;
  }
  set text(text: string) {
    this.typed = text;
    this.draw();
  }

  get isSelected(): boolean {
    return this.isChosen;
  }
  /**
   * The old blink is stopped and the opacity reset, because it may have been halted in mid-fade.
   * One blink takes 0.1 + 0.5 + 0.1 + 0.5 = 1.2 seconds.
   */
  set isSelected(isSelected: boolean) {
    this.isChosen = isSelected;
    const { cursor } = this.parts;
    cursor.stopAllActions();
    cursor.active = isSelected;
    cursor.opacity = 255;
    const { fade, stay } = BLINK;
    if (isSelected) cursor.run(repeatForever(sequence(fadeOut(fade), delay(stay), fadeIn(fade), delay(stay))));
    this.draw();
  }

  /**
   * The label's text is set before the cursor is placed, as the place depends on the label's
   * width: a label at -132 that is 90 wide puts the cursor at -37. Without typed text the width is
   * left out, so a prompt doesn't push the cursor away.
   */
  private draw(): void {
    const { label, cursor, clear, prompt } = this.parts;
    clear.active = this.typed !== '';
    label.text = this.typed || (this.isChosen ? '' : prompt);
    label.color = this.typed ? COLOR.amount : COLOR.inkSoft;
    cursor.x = label.node.x + (this.typed ? label.node.width : 0) + CURSOR_GAP;
  }
}

export interface NumberFieldOptions {
  name: string;
  x: number;
  y: number;
  width: number;
  prompt?: string;
  /** A finger wants to type here. */
  chosen?: () => void;
  /**
   * The clear button only calls this; emptying the text is up to the owner.
   */
  cleared: () => void;
}

/**
 * Positions count from the middle of the field. At a width of 300 the text starts at -132 and may
 * be 226 wide, and the clear button is centred at 122, so long text stops short of the button.
 */
export function numberField({ name, width, prompt = '', chosen, cleared, ...place }: NumberFieldOptions): NumberField {
  const height = 54;
  const left = -width / 2 + PADDING;
  const label = title('', { x: left, size: 29, align: 'left', maxWidth: width - PADDING - CLEAR });
  const stroke = new Shape({ kind: 'rect', width: 3, height: 32, radius: 1, fill: COLOR.inkSoft });
  const cursor = new Node({ name: 'edit_cursor', x: left, active: false, components: [stroke] });
  const cross = new Shape(
    { kind: 'circle', radius: 14, fill: 0xb98d5c },
    { kind: 'path', points: [-5, -5, 5, 5], line: { width: 3.5, color: 0xfffaec } },
    { kind: 'path', points: [-5, 5, 5, -5], line: { width: 3.5, color: 0xfffaec } },
  );
  const clear = new Node({
    name: 'btn_clear',
    x: width / 2 - CLEAR / 2,
    width: CLEAR,
    height: CLEAR,
    active: false,
    components: [cross, new Button({ click: cleared })],
  });
  const field = new NumberField({ label, cursor, clear, prompt });
  const node = new Node({
    name,
    ...place,
    width,
    height,
    components: [field],
    children: [frame('well', width, height), label, cursor, clear],
  });
  if (chosen) node.on('start', chosen);
  return field;
}
