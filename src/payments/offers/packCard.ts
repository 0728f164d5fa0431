/*
 * Builds a centred row of cards from a list of goods, each with a name, a picture and a hidden or
 * visible gift mark. `packCards` works out the positions and `packCard` builds the single card.
 */
import { Node } from '../../engine';
import { COLOR, picture, title } from '../../kit';
import { RemotePicture } from '../../shell/pictures/RemotePicture';

/**
 * Cards are 134 wide, which leaves a gap of 11.
 */
const PITCH = 145;

interface PackGoods {
  name: string;
  icon: string;
  /**
   * Lists without this field are accepted too; their cards show no mark.
   */
  is_present?: boolean;
}

/** Everything that a pack holds, side by side; gifts carry a mark. */
export function packCards(goods: readonly PackGoods[]): Node[] {
  // Centred on 0: three goods stand at -145, 0 and 145, two at -72.5 and 72.5. An empty list gives
  // no cards.
  return goods.map((entry, i) => packCard(entry, (i - (goods.length - 1) / 2) * PITCH));
}

function packCard({ name, icon, is_present }: PackGoods, x: number): Node {
  const remote = new RemotePicture();
  const picked = picture('prize/gift', {
    name: 'icon',
    y: 20,
    width: 92,
    height: 92,
    fixedSize: true,
    components: [remote],
  });
  // The gift picture is also what the card starts with.
  remote.show(icon, 'prize/gift');
  const mark = picture('kit/pill-green', {
    name: 'gift_mark',
    x: 32,
    y: 76,
    rotation: 5,
    width: 88,
    height: 42,
    active: is_present === true,
    children: [title('Gratis', { size: 17, color: COLOR.white, outline: 0x0c4630, outlineWidth: 3 })],
  });
  return new Node({
    name: 'FirstFadaItem',
    x,
    width: 134,
    height: 172,
    children: [
      picture('offer/card'),
      picked,
      title(name, { y: -60, size: 24, color: COLOR.white, outline: 0x570a28, outlineWidth: 4, maxWidth: 112 }),
      mark,
    ],
  });
}
