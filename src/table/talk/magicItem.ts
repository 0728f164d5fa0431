import { g } from '../../core/context';
import { Button, Node, type NodeOptions } from '../../engine';
import { picture } from '../../kit';

const SIZE = 64;

/** A magic emoji to throw. Who looks on may only watch, except where everybody plays from the bank. */
export function magicItem(id: number, thrown: (id: number) => void, place: NodeOptions = {}): Node {
  const click = () => {
    if (g.isSelfSit || g.curScene === 'KorrinHundred') thrown(id);
    else g.tell('plimsy.sendMagicNotInSeat');
  };
  return new Node({
    name: 'MagicItem',
    width: SIZE + 8,
    height: SIZE + 8,
    ...place,
    components: [new Button({ click })],
    children: [picture(`magic/magic_icon_${id}`, { name: 'magic_icon' })],
  });
}
