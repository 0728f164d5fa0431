/*
 * Builds the flat panel for one other player: head on the left, name above the amount beside it.
 * The sign in the amount's text picks its colour: "+500" is gold, while "-500" or a bare "0" gets
 * the lost colour.
 */
import type { Node } from '../../engine';
import { COLOR, frame, text, title } from '../../kit';
import { playerHead } from '../../shell/pictures/playerHead';
import type { SeatedPlayer } from '../../table/seats/TableSeat';

const WIDTH = 200;

/** Somebody else, with what the hand has brought him. */
export function resultCard({ uid, gender, pic, userName }: SeatedPlayer, amount: string): Node {
  // Both lines run from -26 to 90 at most, within the panel's edge at 100.
  const words = { x: -26, align: 'left', maxWidth: 116 } as const;
  return frame('panel-flat', WIDTH, 72, {
    name: 'player_item',
    children: [
      playerHead({ gender, pic, size: 54, x: -62 }),
      text(userName || uid, { ...words, name: 'user_name', y: 13, size: 19, color: COLOR.light }),
      title(amount, {
        ...words,
        name: 'profit',
        y: -13,
        size: 25,
        color: amount.startsWith('+') ? COLOR.gold : COLOR.lost,
      }),
    ],
  }).node;
}
