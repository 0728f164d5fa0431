import { g } from '../../core/context';
import { Node, Sprite } from '../../engine';
import { COLOR, picture, text, title } from '../../kit';
import { RemotePicture } from '../../shell/pictures/RemotePicture';

const HEAD = 132;
const LONGEST_NAME = 220;

/** Who is signed in, on a lacquer panel; the buttons below it come from the window. */
export function playerCard(children: readonly Node[], place: { x: number; y: number }): Node {
  const { user } = g;
  const isMan = user.gender === 'm';
  const head = new RemotePicture(isMan ? 'people/default-m' : 'people/default-f', true);
  const version = g.launcher?.getCurrentFlistJson()?.descVersion;
  const y = 136;
  const card = picture('people/card', {
    name: 'player_card',
    ...place,
    children: [
      picture('table/ring', { name: 'ring', y, width: 154, height: 161 }),
      new Node({ name: 'head', y, width: HEAD, height: HEAD, components: [new Sprite(), head] }),
      picture(isMan ? 'people/mark-m' : 'people/mark-f', { name: 'gender', x: 58, y: y - 48 }),
      title(user.name, {
        ...{ name: 'label_name', y: 38, size: 26, color: COLOR.light, outline: COLOR.outline },
        maxWidth: LONGEST_NAME,
      }),
      text(`ID: ${user.uid}`, { name: 'label_id', y: 7, size: 20, color: COLOR.name }),
      text(version ? `Versi ${version}` : '', { name: 'label_version', y: -21, size: 18, color: COLOR.lost }),
      ...children,
    ],
  });
  head.show(user.bPic || user.mPic || user.sPic);
  return card.node;
}
