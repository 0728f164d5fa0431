/*
 * Takes a phone number typed twice and an operator, and passes them on once the number passes
 * `phoneProblem`. The button and submitting the second box both lead to `onTariffeConfirmBtn`,
 * which either tells the player what is wrong or calls `confirmed`. `phoneForm` builds the boxes,
 * the operator list and the node around them, and returns the component.
 */
import { g } from '../../core/context';
import { Component, type EditBox, Node, type NodeOptions } from '../../engine';
import { button, input, text } from '../../kit';
import { type FoldingChoice, foldingChoice } from '../choice/FoldingChoice';
import { PHONE_OPERATORS, type PhoneOperator } from './operators';
import { phoneProblem, plainNumber } from './phoneNumber';

export interface PhoneFormOptions extends NodeOptions {
  /**
   * Counted without blanks and dashes, but a leading plus counts.
   */
  shortest: number;
  /** The number is all right. */
  confirmed: (number: string, operator: PhoneOperator) => void;
}

/**
 * 20 characters leave room for blanks and dashes: "+62 812-3456-7890" is 17 as typed and 14 once
 * stripped.
 */
const INPUT = { x: 92, width: 330, isNumeric: true, maxLength: 20 };
const LABEL = { x: -260, size: 21, align: 'left' } as const;
/**
 * Heights of the number, its repetition and the operator, in that order.
 */
const ROWS = [106, 50, -6];

/** Where phone credit is to go: a number, typed twice, and its company. */
export class PhoneForm extends Component {
  constructor(
    private readonly options: PhoneFormOptions,
    private readonly boxes: readonly [EditBox, EditBox],
    private readonly operators: FoldingChoice<PhoneOperator>,
  ) {
    super();
  }

  override onLoad(): void {
    this.node.on('start', () => this.operators.close(), this);
    // Must come before any confirmation, which takes it for granted that an operator is chosen.
    this.operators.show(PHONE_OPERATORS);
  }

  onTariffeConfirmBtn(): void {
    const [first, second] = this.boxes;
    for (const box of this.boxes) box.blur();
    const problem = phoneProblem(first.text, second.text, this.options.shortest);
    // Only the first problem found is told, and `confirmed` isn't called then.
    if (problem) g.tell(problem);
    else this.options.confirmed(plainNumber(first.text), this.operators.chosen!);
  }

  /** Nobody who takes the phone next finds the number. */
  clear(): void {
    // The chosen operator stays as it is.
    for (const box of this.boxes) box.text = '';
  }
}

export function phoneForm(options: PhoneFormOptions): PhoneForm {
  const words = (
    key: 'phoneCodeLabel' | 'confirmPhoneCodeLabel' | 'enterPhoneCodePlaceholder' | 'confirmPhoneCodePlaceholder',
  ) => g.lang.getContent(`exchangeShop.${key}`).trim();
  const first = input({ ...INPUT, name: 'phone_edit', y: ROWS[0], placeholder: words('enterPhoneCodePlaceholder') });
  const second = input({
    ...{ ...INPUT, name: 'copy_phone_edit', y: ROWS[1], placeholder: words('confirmPhoneCodePlaceholder') },
    // `form` is declared further down; that works because this runs only on submission, when it
    // has long been set.
    submitted: () => form.onTariffeConfirmBtn(),
  });
  const operators = foldingChoice<PhoneOperator>({
    ...{ name: 'operators', x: INPUT.x, y: ROWS[2], width: INPUT.width },
    look: (label) => ({ label }),
  });
  const form = new PhoneForm(options, [first, second], operators);
  // The caller's options come after the defaults and may replace the name and size, but not the
  // components or children, which follow them.
  new Node({
    ...{ name: 'exchange_tariffe_node', width: 600, height: 350, ...options },
    components: [form],
    children: [
      text(words('phoneCodeLabel'), { ...LABEL, y: ROWS[0] }),
      text(words('confirmPhoneCodeLabel'), { ...LABEL, y: ROWS[1] }),
      text('Operator', { ...LABEL, y: ROWS[2] }),
      first,
      second,
      operators,
      button({
        name: 'btn_phone',
        label: 'Tegaskan',
        x: INPUT.x,
        y: -96,
        width: 220,
        click: () => form.onTariffeConfirmBtn(),
      }),
    ],
  });
  return form;
}
