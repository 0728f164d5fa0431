/*
 * Builds one clickable row of the operator list, highlighted when its company is the chosen one.
 */
import { Button, Node, Shape } from '../../engine';
import { COLOR, text } from '../../kit';
import type { PhoneOperator } from './OperatorChoice';

const HEIGHT = 38;
const CHOSEN = 0xffe6a8;

export interface OperatorRow {
  operator: PhoneOperator;
  isChosen: boolean;
  width: number;
  click: () => void;
}

/** One phone company in the list. */
export function exchangeShopOperatorsItem({ operator, isChosen, width, click }: OperatorRow): Node {
  // 12 narrower than the list, and at 38 high it leaves 8 free in the list's step of 46.
  const size = { width: width - 12, height: HEIGHT };
  // Each row has this ground; for those not chosen it is fully transparent.
  const ground = new Shape({ kind: 'rect', ...size, radius: 10, fill: { color: CHOSEN, alpha: isChosen ? 1 : 0 } });
  return new Node({
    ...{ name: `operator_${operator}`, ...size },
    components: [ground, new Button({ click, pressScale: 1 })],
    children: [text(operator, { x: -width / 2 + 18, size: 21, align: 'left', color: COLOR.ink })],
  });
}
