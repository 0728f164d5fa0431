import { Node } from '../../engine';
import { COLOR, picture, text } from '../../kit';

/** What an empty list says: a faint picture and a few kind words. */
export function nothingHere(icon: string, words: string): Node {
  return new Node({
    name: 'nothing',
    children: [
      picture(icon, { y: 40, width: 110, height: 110, opacity: 150 }),
      text(words, { y: -40, size: 22, color: COLOR.inkSoft }),
    ],
  });
}
