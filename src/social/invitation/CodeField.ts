import { Component, type Label } from '../../engine';
import { COLOR } from '../../kit';
import type { Key } from '../KeyBoardButton';

export const CODE_LENGTH = 8;

/** Takes the digits of a friend's code from the keypad. */
export class CodeField extends Component {
  private typed = '';

  constructor(
    private readonly label: Label,
    private readonly prompt: string,
  ) {
    super();
  }

  get code(): string {
    return this.typed;
  }

  override onLoad(): void {
    this.draw();
  }

  type(key: Key): void {
    if (key === 'clear') this.typed = '';
    else if (key === 'back') this.typed = this.typed.slice(0, -1);
    else if (this.typed.length < CODE_LENGTH) this.typed += key;
    this.draw();
  }

  private draw(): void {
    this.label.text = this.typed || this.prompt;
    this.label.color = this.typed ? COLOR.amount : COLOR.inkSoft;
  }
}
