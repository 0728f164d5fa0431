import { Button, Node, Shape } from '../../engine';
import { COLOR, picture, text } from '../../kit';
import { operatorPicture } from '../../shell/pictures/operatorPicture';
import type { ChoiceLook } from './FoldingChoice';

export const ITEM_HEIGHT = 46;
const CHOSEN = 0xffe6a8;
const ICON = 34;
/** The first row has the arrow at its end. */
const ARROW = 46;

interface ChoiceItem extends ChoiceLook {
  isChosen: boolean;
  width: number;
  click: () => void;
}

/** One row of a list to choose from. */
export function choiceItem({ label, icon, mark, isChosen, width, click }: ChoiceItem): Node {
  const size = { width: width - 12, height: ITEM_HEIGHT - 8 };
  const ground = new Shape({ kind: 'rect', ...size, radius: 10, fill: { color: CHOSEN, alpha: isChosen ? 1 : 0 } });
  const left = -width / 2 + 18;
  const x = icon ? left + ICON + 10 : left;
  const words = text(label, { x, size: 21, align: 'left', color: COLOR.ink, maxWidth: width / 2 - ARROW - x });
  const place = { x: left + ICON / 2, width: ICON, height: ICON };
  const badge = icon ? [mark ? operatorPicture(mark, icon, place) : picture(icon, place)] : [];
  return new Node({
    ...{ name: `choice_${label}`, ...size },
    components: [ground, new Button({ click, pressScale: 1 })],
    children: [...badge, words],
  });
}
