import type { Node } from '../engine';
import { iconButton, picture } from '../kit';

/** Small as it looks, a finger finds it. */
const FINGER = 84;

/** On the entry of the hundred-player Korrin game, which leads straight to a table: to its rooms. */
export const hundredRoomsButton = (click: () => void): Node =>
  iconButton({
    name: 'hundred_table_list_btn',
    width: FINGER,
    height: FINGER,
    click,
    children: [picture('kit/round-amber'), picture('icon/menu')],
  }).node;
