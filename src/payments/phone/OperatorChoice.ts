/*
 * Shows the chosen phone company on top of a list that unfolds and folds again. The order of
 * `operators` is the whole choice: picking a row moves that company to the front, rebuilds the
 * rows and toggles the list. Rows are shown or hidden at once, while the background and the arrow
 * move there gradually. `operatorChoice` assembles the nodes and returns the component, whose
 * `chosen` callers can read.
 */
import { Button, Component, Node, type NodeOptions, progress, rotateTo, Shape } from '../../engine';
import { CHEVRON, FRAME_ROOM, frame } from '../../kit';
import { exchangeShopOperatorsItem } from './exchangeShopOperatorsItem';

export const PHONE_OPERATORS = ['Telkomsel', 'Indosat', 'XL', '3 Three'] as const;
export type PhoneOperator = (typeof PHONE_OPERATORS)[number];

const ROW = 46;
const UNFOLDING = 0.12;
const TURN = 0.3;

/** A list that folds down to the phone company that was chosen; that one always stands on top. */
export class OperatorChoice extends Component {
  /**
   * The first entry is the chosen one. The list is replaced, never emptied, so `chosen` has a
   * value from the start.
   */
  private operators: readonly PhoneOperator[] = PHONE_OPERATORS;
  private isOpen = false;

  constructor(
    private readonly back: Node,
    private readonly rows: Node,
    private readonly arrow: Node,
  ) {
    super();
  }

  get chosen(): PhoneOperator {
    return this.operators[0]!;
  }

  override onLoad(): void {
    this.build();
  }

  /**
   * Stops running movements first, so that a fold and an unfold don't both set the height.
   */
  toggle(): void {
    const { back, arrow } = this;
    this.isOpen = !this.isOpen;
    back.stopAllActions();
    arrow.stopAllActions();
    // Starts from the present height; a toggle halfway through goes on from there without a jump.
    const from = back.height;
    const to = this.heightOf(this.isOpen ? this.operators.length : 1);
    const fold = progress(UNFOLDING, (part) => {
      back.height = from + (to - from) * part;
      // Moves the centre down by half the growth, which holds the top edge still: four rows are
      // 138 taller than one, so y ends at -69.
      back.y = (this.heightOf(1) - back.height) / 2;
    });
    back.run(fold);
    arrow.run(rotateTo(TURN, this.isOpen ? 180 : 0));
    this.showRows();
  }

  close(): void {
    if (this.isOpen) this.toggle();
  }

  private choose(operator: PhoneOperator): void {
    // Choosing XL first gives XL, Telkomsel, Indosat, 3 Three; the others keep their order.
    this.operators = [operator, ...this.operators.filter((one) => one !== operator)];
    this.build();
    // Folds an open list. When it is folded only the top row can be clicked, and the same call
    // then unfolds it.
    this.toggle();
  }

  private build(): void {
    const { width } = this.node;
    this.rows.removeAllChildren();
    for (const [i, operator] of this.operators.entries()) {
      const row = exchangeShopOperatorsItem({ operator, isChosen: i === 0, width, click: () => this.choose(operator) });
      row.y = -i * ROW;
      this.rows.addChild(row);
    }
    this.showRows();
  }

  private showRows(): void {
    // The top row is the one at y 0, so `build` has to place the chosen company there.
    for (const row of this.rows.children) row.active = this.isOpen || row.y === 0;
  }

  private heightOf(rows: number): number {
    return rows * ROW + 2 * FRAME_ROOM;
  }
}

export function operatorChoice({ width, ...place }: NodeOptions & { width: number }): OperatorChoice {
  const back = frame('well', width, ROW).node;
  const rows = new Node({ name: 'operator_bg' });
  const arrow = new Node({ name: 'perator_dowm_arrow', x: width / 2 - 26, components: [new Shape(CHEVRON)] });
  const choice = new OperatorChoice(back, rows, arrow);
  const click = () => choice.toggle();
  const arrowButton = new Node({
    ...{ name: 'perator_dowm_arrow_btn', x: width / 2 - 26, width: 52, height: ROW },
    components: [new Button({ click, pressScale: 1 })],
  });
  new Node({
    ...{ name: 'operators', width, height: ROW, z: 1 },
    ...place,
    components: [choice],
    children: [back, rows, arrow, arrowButton],
  });
  return choice;
}
