import { Node, type NodeOptions, Sprite } from '../../engine';
import { picture } from '../../kit';
import { RemotePicture } from './RemotePicture';

const SIZE = 72;

export interface PlayerHeadOptions extends Pick<NodeOptions, 'name' | 'x' | 'y' | 'components'> {
  gender: string;
  /** Path of his own picture; without one he gets that of his gender. */
  pic?: string;
  size: number;
}

/** For who has no picture of his own. */
export const defaultHead = (gender: string): string => (gender === 'f' ? 'people/default-f' : 'people/default-m');

/** A player's head in its ring, as lists show it. */
export function playerHead({ gender, pic, size, ...place }: PlayerHeadOptions): Node {
  const portrait = new RemotePicture(defaultHead(gender), true);
  const head = new Node({ name: 'user_avatar', width: SIZE, height: SIZE, components: [new Sprite(), portrait] });
  portrait.show(pic);
  return new Node({
    name: 'avatar',
    width: SIZE,
    height: SIZE,
    ...place,
    scale: size / SIZE,
    children: [picture('table/ring'), head],
  });
}
